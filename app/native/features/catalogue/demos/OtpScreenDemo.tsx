import {HeaderHeightContext} from '@react-navigation/elements';
import {NavigationContext} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {OTP_CHANNEL} from '#/domain/accountConstants';
import {OtpScreen} from '#/features/payments/components/OtpScreen';

const EMAIL = 'meera@example.com';

/** A whole screen inside a section. It needs a fixed height, and must not change the catalogue's header. */
export function OtpScreenDemo() {
  const [otp, setOtp] = useState('');
  return (
    <View style={[atomicStyles.edgeToEdge, {height: 600}]}>
      <NavigationContext value={undefined}>
        <HeaderHeightContext value={0}>
          <OtpScreen
            heading="Withdraw"
            showOtpChannel
            recommendedChannel={OTP_CHANNEL.EMAIL}
            numberForOtp="9000000000"
            emailForOtp={EMAIL}
            emailOrPhone={EMAIL}
            subtitleForVerification={`We have sent an OTP to ${EMAIL}`}
            error="Wrong OTP"
            otp={otp}
            setOTP={setOtp}
            sendOtpCall={() => {}}
            onContinue={() => {}}
          />
        </HeaderHeightContext>
      </NavigationContext>
    </View>
  );
}

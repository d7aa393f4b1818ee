import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvInputBox} from '#/components/primary/vantile/inputs/KvInputBox';
import {KvOtpInput} from '#/components/primary/vantile/inputs/KvOtpInput';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';

const clicked = () => KvAlert({title: 'clicked suffix'});

const email = {
  keyboardType: 'email-address',
  autoCapitalize: 'none',
  placeholder: 'Please enter your Email',
  suffixIcon: 'Change',
} as const;

export function InputsDemo() {
  const [text, setText] = useState('');
  return (
    <View>
      <KvInputBox
        {...email}
        label="Step Up"
        prefix="₹"
        suffixClick={clicked}
        suggestMsg={<Suggestion />}
        isError
        value={text}
        onChangeValue={setText}
      />
      <KvInputBox {...email} isDisabled value="" />
      <KvInputBox {...email} prefix="₹" suffixClick={clicked} value="" />
      <View style={atomicStyles.px30}>
        <KvOtpInput
          pinCount={5}
          confirmationCodeChangeHandler={() => KvAlert({title: 'otp working fine!!!'})}
        />
      </View>
    </View>
  );
}

const Suggestion = () => (
  <View style={[atomicStyles.flexRow, atomicStyles.mt8, atomicStyles.mx8]}>
    <KvSize15Weight440 color={TypographyColors.weak}>Suggested investment amount </KvSize15Weight440>
    <View style={atomicStyles.borderBottomGray700}>
      <KvSize15Weight520 color={TypographyColors.base}>₹ 92,500</KvSize15Weight520>
    </View>
  </View>
);

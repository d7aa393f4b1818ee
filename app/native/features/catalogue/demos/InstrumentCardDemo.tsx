import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {InstrumentCard} from '#/components/primary/vantile/cards/InstrumentCard';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

export const InstrumentCardDemo = () => (
  <View>
    <View style={atomicStyles.my10}>
      <InstrumentCard
        title="Keep track of your savings"
        description="Add your bank accounts, fixed deposits and government schemes to Kovantra."
        ctaTxt="Add Savings"
        ctaClick={() => KvAlert({title: 'add savings clicked'})}
        testID="add_savings"
      />
    </View>
    <View style={atomicStyles.my10}>
      <InstrumentCard
        isKovantra
        title="Start your journey to financial freedom"
        description="Get a Kovantra investment account and start investing in the best mutual funds."
        ctaTxt="Complete KYC"
        ctaClick={() => KvAlert({title: 'Complete KYC clicked'})}
        testID="kovantra_instrument"
      />
    </View>
  </View>
);

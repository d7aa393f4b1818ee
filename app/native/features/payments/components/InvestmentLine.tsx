import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {capitalizeWords} from '#/domain/utilities';

export type Investment = {investmentInstrument: string; investingAmount?: number; investorName: string};

/** What is being paid, and for whom. */
export function InvestmentLine({
  investmentInstrument,
  investingAmount,
  investorName,
  testID,
}: Investment & {testID: string}) {
  return (
    <View testID={testID} style={[atomicStyles.px8, atomicStyles.pb28]}>
      <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
        {investmentInstrument} of <SAmount>{investingAmount}</SAmount> for {capitalizeWords(investorName)}
      </KvSize15Weight440>
    </View>
  );
}

import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

export const EMI_QUESTION = 'How do I find my EMI amount?';

const PLACES = [
  [
    'Messages',
    'Check your SMS on the registered mobile number with the loan account for EMI deduction notification.',
  ],
  ['Account statement', 'Check your bank account statement for an EMI deduction entry.'],
  ['Credit report', 'Check your recent credit report for a list of all your EMIs.'],
];

export const EmiAmountModal = () => (
  <View style={[atomicStyles.px20, atomicStyles.pb28, atomicStyles.gap16]}>
    <View accessible role="heading">
      <KvSize20Weight600 isParagraph>{EMI_QUESTION}</KvSize20Weight600>
    </View>
    {PLACES.map(([title, text]) => (
      <View key={title} style={atomicStyles.gap4}>
        <KvSize16Weight520 color={TypographyColors.high_contrast}>{title}</KvSize16Weight520>
        <KvSize15Weight440 color={TypographyColors.weak} isParagraph>
          {text}
        </KvSize15Weight440>
      </View>
    ))}
  </View>
);

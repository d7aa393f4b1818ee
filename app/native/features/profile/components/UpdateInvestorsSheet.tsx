import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';

const TITLE = 'Update Investors’ Information';

const LINES = [
  'Follow these steps to update contact details for your investors:',
  '1. Tap on the investor whose details you’d like to update.',
  '2. Tap on their Kovantra account.',
  '3. Edit the contact details as needed.',
];

/** Tells a family how to carry a new contact over to each investor's folios. */
export const UpdateInvestorsSheet = (props: {open: boolean; onDismiss: () => void}) => (
  <KvBottomSheet {...props} label={TITLE}>
    <View style={[a.px20, a.pt12, a.pb32, a.gap12]}>
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>{TITLE}</KvSize20Weight600>
      </View>
      {LINES.map(line => (
        <KvSize15Weight440 key={line} isParagraph color={TypographyColors.weak}>
          {line}
        </KvSize15Weight440>
      ))}
    </View>
  </KvBottomSheet>
);

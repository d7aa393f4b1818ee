import {StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {deviceOS} from '#/platform/os';

type Props = {open: boolean; onDismiss: () => void; footer?: ButtonAction[]; testID?: string};

const TITLE = 'Mandatory Nominee Details Required';

/** Stops an order until the account's nominees are complete. */
export const NomineeRequiredModal = ({
  open,
  onDismiss,
  footer = [],
  testID = 'bottomsheet-nominee-info-modal',
}: Props) => (
  <KvBottomSheet
    open={open}
    onDismiss={onDismiss}
    testID={testID}
    label={TITLE}
    footer={{
      gap: deviceOS() === 'ios' ? 50 : 70,
      component: (
        <KvFooterButton alignment="column" customStyle={[a.bgWhite, a.px12]} buttonActions={footer} />
      ),
    }}
  >
    <View style={[styles.body, a.px20, a.pt12, a.pb24, a.gap8]}>
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>{TITLE}</KvSize20Weight600>
      </View>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        To comply with SEBI regulations, additional nominee details must be added before proceeding with your
        new investment.
      </KvSize15Weight440>
    </View>
  </KvBottomSheet>
);

// With the buttons below it, the sheet's content is some 220 high.
const styles = StyleSheet.create({body: {minHeight: 140}});

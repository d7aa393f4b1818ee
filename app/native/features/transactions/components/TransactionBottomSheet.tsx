import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import type {DialogButton, TransactionDialog} from '../dialogs';

type Props = {bottomSheetDetails: TransactionDialog; onPress: (button: DialogButton) => void};

/** The question before a transaction is cancelled, skipped or changed. */
export function TransactionBottomSheet({
  bottomSheetDetails: {heading, description, buttons},
  onPress,
}: Props) {
  if (!heading) return null;
  return (
    <View testID="bottom-sheet-details" style={atomicStyles.px12}>
      <SheetTitle title={heading}>{description}</SheetTitle>
      <View style={atomicStyles.gap12}>
        {buttons
          .filter(({hide}) => !hide)
          .map(button => (
            <KvButton
              key={button.label}
              testID={button.testID}
              variant={button.variant}
              disabled={button.disabled}
              onPress={() => onPress(button)}
            >
              {button.label}
            </KvButton>
          ))}
      </View>
    </View>
  );
}

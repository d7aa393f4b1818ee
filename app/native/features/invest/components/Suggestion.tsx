import {useState} from 'react';
import {View} from 'react-native';
import {RupeeNote} from '#/components/icons/RupeeNote';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {wizardEvents} from '../wizard/events';

type Props = {
  amount: number;
  /** "SIP" or "One Time". */
  typeName: string;
  /** The amount is what peers invest, or else a goal's SIP that was raised to the minimum. */
  reason: 'peers' | 'raised';
};

/** The line under the amount, with the sheet that explains it. */
export function Suggestion({amount, typeName, reason}: Props) {
  const [isOpen, setOpen] = useState(false);
  const isRaised = reason === 'raised';
  function explain() {
    setOpen(true);
    wizardEvents.suggestionExplained();
  }
  return (
    <View style={[atomicStyles.flexRow, atomicStyles.gap4, atomicStyles.mt12, atomicStyles.mx8]}>
      <KvSize15Weight440 color={TypographyColors.weak}>
        {isRaised ? (
          'Sip amount increased'
        ) : (
          <>
            Suggested <SAmount>{amount}</SAmount>.
          </>
        )}
      </KvSize15Weight440>
      <KvPressable role="button" testID="modal-know-why" hitSlop={12} onPress={explain}>
        <KvSize15Weight520 color={TypographyColors.primary}>
          {isRaised ? 'Know why?' : 'Why?'}
        </KvSize15Weight520>
      </KvPressable>
      <KvBottomSheet open={isOpen} onDismiss={() => setOpen(false)} testID="bottomsheet-amount-recommended">
        <View style={atomicStyles.px12}>
          <View style={atomicStyles.pa8}>
            <RupeeNote />
          </View>
          {isRaised ? (
            <SheetTitle title="Why has my SIP amount increased?">
              As the minimum amount required to start an SIP is ₹1,000, we have increased your SIP. A higher
              SIP will ensure that you not only meet the minimum investment requirement, but also reach your
              financial goals faster.
            </SheetTitle>
          ) : (
            <SheetTitle title="Why is this amount suggested?">
              Your peers have an average {typeName} investment of{' '}
              <SAmount testID="recommended_amount">{amount}</SAmount> .
            </SheetTitle>
          )}
        </View>
      </KvBottomSheet>
    </View>
  );
}

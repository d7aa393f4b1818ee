import {useState} from 'react';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useWealth} from '#/features/portfolio/hooks';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {TitledSheet} from './TitledSheet';

/** Explains what signing means. Open at first. */
export function AdviserNote() {
  const [isOpen, setIsOpen] = useState(true);
  const {current_value} = useWealth({managed_by: MANAGED_BY.KOVANTRA});
  const close = () => setIsOpen(false);
  return (
    <TitledSheet
      title="Please Note:"
      testID="bottom-sheet-esign-note"
      open={isOpen}
      onDismiss={close}
      button={{label: 'Continue', testID: 'button-proceed-to-esign', onPress: close}}
    >
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        • With your signature on the next page, you are opting for fee based advisory services provided by{' '}
        <KvSize15Weight520 isParagraph>
          SEBI registered investment advisor Halvern Financial Services
        </KvSize15Weight520>{' '}
        Pvt Ltd (a Kovantra Group company)
      </KvSize15Weight440>
      {current_value !== 0 && (
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          • You can continue to hold your existing regular mutual funds.There is no need to withdraw/switch
          and pay taxes.
        </KvSize15Weight440>
      )}
    </TitledSheet>
  );
}

import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {shortAmount} from '#/domain/amounts';
import {calculateMonthDiff} from '#/domain/dates';
import {ExplainerSheet} from '#/features/dashboards/insights/ExplainerSheet';
import type {SipAdvisoryDetails} from '../../records';

type Props = {
  isCalculatedBsOpen: boolean;
  setCalculatedBsOpen: (isOpen: boolean) => void;
  futureAmount: number;
  sipDetails: SipAdvisoryDetails;
  wealth: {current_value: number};
};

export function CalculationBreakupModal({
  isCalculatedBsOpen,
  setCalculatedBsOpen,
  futureAmount,
  sipDetails,
  wealth,
}: Props) {
  const close = () => setCalculatedBsOpen(false);
  const skipped = Math.max(calculateMonthDiff(sipDetails.last_sip_date) - 1, 0);
  const notes = [
    `Your last active SIP was ${shortAmount(sipDetails.last_sip_amount)}.`,
    `You have skipped SIP for ${skipped} months since then.`,
    'Growth is calculated using actual returns achieved by Kovantra investors in the corresponding time-period for active growth strategy.',
  ];
  return (
    <ExplainerSheet open={isCalculatedBsOpen} onDismiss={close} title="How is it calculated? ">
      <View style={[a.bgGray50, a.br16, a.pa16, a.gap16]}>
        <Row
          label={<KvSize15Weight440 isParagraph>Portfolio could have been</KvSize15Weight440>}
          amount={futureAmount}
        />
        <KvDividerHorizontal dividerColor={baseColors.gray_200} />
        <Row
          label={<Weak>Potential Growth if SIP was continued</Weak>}
          amount={sipDetails.current_value}
          color={TypographyColors.weak}
        />
        <Row
          label={<Weak>Current portfolio value</Weak>}
          amount={wealth.current_value}
          color={TypographyColors.weak}
        />
      </View>
      {notes.map(note => (
        <View key={note} style={[a.flexRow, a.gap8]}>
          <View style={a.mt7}>
            <Dot size={5} color={baseColors.gray_500} />
          </View>
          <Weak>{note}</Weak>
        </View>
      ))}
      <KvButton
        variant="tertiaryLight"
        testID="close-calculated-button"
        additionalStyles={a.mt8}
        onPress={close}
      >
        Got it!
      </KvButton>
    </ExplainerSheet>
  );
}

const Weak = ({children}: {children: string}) => (
  <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
    {children}
  </KvSize14Weight440>
);

const Row = ({label, amount, color}: {label: ReactNode; amount?: number | null; color?: string}) => (
  <View style={[a.flexRowVerticalCenter, a.gap16]}>
    <View style={a.flexOne}>{label}</View>
    <KvSize16Weight520 color={color}>{shortAmount(amount)}</KvSize16Weight520>
  </View>
);

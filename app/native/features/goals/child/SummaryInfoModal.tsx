import {View} from 'react-native';
import {EqualTooIcon} from '#/components/icons/EqualTooIcon';
import {MinusTimeline} from '#/components/icons/MinusTimeline';
import {SproutelPlan} from '#/components/icons/SproutelPlan';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {KvSize20Weight600} from '#/components/primary/vantile/typography';
import {unbroken} from '#/domain/amounts';
import {getBandName} from '#/features/planner/child/requests';
import {useAppSelector} from '#/state/store';
import {AmountSteps} from '../components/AmountSteps';
import {shortAmount, yearOf} from '../texts';
import {getBandFigures, getInputDetails, getSavingsToday, getSelectedBandType, hasBand} from './selectors';

type Props = {isOpen: boolean; isReplan: boolean; onDismiss: () => void; onContinue: () => void};

/** Shows how much of the goal the savings will cover, and how much is left. */
export function SummaryInfoModal({isOpen, isReplan, onDismiss, onContinue}: Props) {
  const bandName = getBandName(useAppSelector(getSelectedBandType));
  const {totalRequiredAmount: goal = 0, externalPortfolioamount: grown = 0} = useAppSelector(getBandFigures);
  const needsSip = useAppSelector(hasBand);
  const savedToday = useAppSelector(getSavingsToday);
  const {investmentEndDate} = useAppSelector(getInputDetails);
  const year = yearOf(investmentEndDate);
  const savings = {
    icon: <MinusTimeline />,
    amount: grown,
    text: `Your existing savings of ${unbroken(shortAmount(savedToday))} will grow by 8% p.a to ${unbroken(shortAmount(grown))} by ${year}`,
  };
  return (
    <KvBottomSheet open={isOpen} onDismiss={onDismiss} label="Need to plan for" testID="plan-breakdown">
      <View style={[a.px20, a.pt8, a.gap24]}>
        <KvSize20Weight600 isParagraph>Need to plan for</KvSize20Weight600>
        <AmountSteps
          steps={[
            {
              icon: <SproutelPlan width={44} height={44} />,
              amount: goal,
              text: `${bandName ?? ''} goal amount for ${year}`.trimStart(),
            },
            ...(grown > 0 ? [savings] : []),
            {
              icon: <EqualTooIcon />,
              amount: Math.max(0, goal - grown),
              text: 'This is how much more you need to achieve your goal',
            },
          ]}
        />
        <KvButton testID="see-goal-summary" disabled={goal <= grown || !needsSip} onPress={onContinue}>
          {isReplan ? 'See New Goal Summary' : 'See Goal Summary'}
        </KvButton>
      </View>
    </KvBottomSheet>
  );
}

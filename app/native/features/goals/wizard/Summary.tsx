import {View} from 'react-native';
import {AddPlusTimeline} from '#/components/icons/AddPlusTimeline';
import {EqualTooIcon} from '#/components/icons/EqualTooIcon';
import {MinusTimeline} from '#/components/icons/MinusTimeline';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvSize18Weight600} from '#/components/primary/vantile/typography';
import {unbroken} from '#/domain/amounts';
import {getGoalPlannerLabels, renderGoalNameWithPrefixOrSuffix} from '#/features/planner/goalLabels';
import {useAppSelector} from '#/state/store';
import {AmountSteps} from '../components/AmountSteps';
import {FigureRow} from '../components/FigureRow';
import {Fold} from '../components/Fold';
import {SipBanner} from '../components/SipBanner';
import {shortAmount} from '../texts';
import {yearAfter} from './rules';

type Props = {
  templateCode: string;
  isReplan: boolean;
  /** The rate of return that the summary was computed with, if known. */
  rate?: number;
  isBusy: boolean;
  onConfirm: () => void;
};

/** Shows the SIP that reaches the goal, and how it is computed. */
export function Summary({templateCode, isReplan, rate, isBusy, onConfirm}: Props) {
  const {goalSummaryDetails: summary, name, duration} = useAppSelector(state => state.goal);
  const {
    monthly_investment: sip,
    total_external_portfolio_amount_on_goal_date: grownSavings = 0,
    total_shortfall_amount: shortfall = 0,
    total_planned_investment_amount: invested = 0,
  } = summary;
  const year = yearAfter(duration);
  const labels = getGoalPlannerLabels(templateCode);
  const confirm = {
    label: isReplan ? 'Modify Goal' : 'Start your Journey',
    testID: 'goal-summary-continue',
    disabled: !sip,
    isLoading: isBusy,
    onPress: onConfirm,
  };
  return (
    <AppLayout
      title="Goal Summary"
      headerBackgroundColor={baseColors.white}
      contentContainerStyle={a.gap12}
      footerSection={<KvFooterButton buttonActions={[confirm]} />}
    >
      <View style={[a.edgeToEdge, a.bgWhite, a.px12, a.pb16, a.gap16]}>
        <View style={a.px8}>
          <Remark>
            {isReplan
              ? name
              : renderGoalNameWithPrefixOrSuffix(templateCode, labels, name?.trim() ?? '', true)}
          </Remark>
        </View>
        {sip === 0 ? (
          <SipBanner heading="You have achieved your Goal!">
            With your existing savings, you can achieve your goal amount by {year}. Aim for a higher target to
            start investing towards it.
          </SipBanner>
        ) : (
          <SipBanner heading="Recommended Investment" amount={sip} unit={' /\u00a0month'}>
            with a step up of 10% every year to reach your goal
          </SipBanner>
        )}
      </View>
      <View style={[a.bgWhite, a.cardContainer, a.gap16]}>
        <KvSize18Weight600 isParagraph>How much do I need?</KvSize18Weight600>
        <AmountSteps
          steps={[
            {
              icon: <AddPlusTimeline />,
              amount: summary.total_future_goal_amount,
              text: 'Is your goal amount',
            },
            {
              icon: <MinusTimeline />,
              amount: grownSavings,
              text: `Is the growth of your existing savings by ${year}.${grownSavings > 0 ? ' Growing at 8%' : ''}`,
            },
            {
              icon: <EqualTooIcon />,
              amount: shortfall,
              text: 'Is the additional amount you need to achieve this goal',
            },
          ]}
        />
      </View>
      <Fold title={`How do I achieve my goal of ${unbroken(shortAmount(shortfall))}?`}>
        <FigureRow label="Monthly SIP Amount">
          <SAmount>{sip}</SAmount>
        </FigureRow>
        <FigureRow label="Step Up">10% annually</FigureRow>
        <FigureRow label="Investment Duration">{duration} years</FigureRow>
      </Fold>
      <Fold title="How will my investments grow?">
        <FigureRow label={`Invested amount by ${year}`}>{shortAmount(invested)}</FigureRow>
        <FigureRow label={`Growth on invested amount${rate ? ` at ${(rate * 100).toFixed(2)}%` : ''}`}>
          {shortAmount(shortfall - invested)}
        </FigureRow>
      </Fold>
    </AppLayout>
  );
}

import {View} from 'react-native';
import {LumpsumChecklistIcon} from '#/components/icons/LumpsumChecklistIcon';
import {SIPChecklistIcon} from '#/components/icons/SIPChecklistIcon';
import {TargetChecklistIcon} from '#/components/icons/TargetChecklistIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {ExploreCheckList} from '#/features/portfolio/components/ExploreCheckList';
import {dispatch} from '#/state/store';

type Props = {onAddFinancials: () => void; onInvest: () => void};

/** Lists what is missing in a plan that was created in the chat. */
export const DraftCard = ({onAddFinancials, onInvest}: Props) => (
  <>
    <View accessible role="heading" style={[a.px8, a.mt32, a.mb16]}>
      <KvSize20Weight600 isParagraph>Complete your financial plan</KvSize20Weight600>
    </View>
    <View style={[a.bgdarkCharcoal, a.cardRadius]}>
      <View style={a.pa16}>
        <KvSize16Weight520 color={TypographyColors.white}>30% of your profile completed</KvSize16Weight520>
      </View>
      <ExploreCheckList
        isShrinked
        checkList={[
          {
            ownIcon: <TargetChecklistIcon />,
            title: 'Create your goals',
            description:
              'Plan for emergencies, vacations, and more, and get an actionable plan to achieve them all.',
            onClick: () => dispatch(financialPlanActions.setAddCustomGoalOption(true)),
          },
          {
            ownIcon: <LumpsumChecklistIcon />,
            title: 'Add your financials',
            description:
              'Share your income and existing savings to create a solid financial plan tailored to you.',
            onClick: onAddFinancials,
          },
          {
            ownIcon: <SIPChecklistIcon />,
            title: 'Start Investing',
            description: 'Start investing and see your goals come to life.',
            onClick: onInvest,
          },
        ]}
      />
    </View>
  </>
);

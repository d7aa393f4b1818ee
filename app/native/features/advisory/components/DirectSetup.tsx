import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useAppSelector} from '#/state/store';
import {useSteps} from '../hooks/useSteps';
import {useSubscriber} from '../hooks/useSubscriber';
import {getStepToResume, isPaid, isSipScheduledForTheInvestor, updateTimelineContent} from '../steps';
import {DirectPlanHeader} from './DirectPlanHeader';
import {RiaTimeline} from './RiaTimeline';

type Props = {memberId: string; testID: string; note?: string; shouldSkipAgreement?: boolean};

/** Shows how far a member's move to direct funds is, and leads to the next step. */
export function DirectSetup({memberId, testID, note, shouldSkipAgreement}: Props) {
  const {openStep} = useSteps();
  const {member, subscription} = useSubscriber(memberId);
  const hasSips = useAppSelector(state =>
    isSipScheduledForTheInvestor(state.transactions.allTransactions, memberId),
  );
  const timeline = updateTimelineContent({
    member,
    subscription: isPaid(subscription) ? subscription : {start_at: null},
    options: {shouldSkipSIPCheck: !hasSips},
  });
  const onPress = () => openStep(getStepToResume(member, subscription, {shouldSkipAgreement}), memberId);
  return (
    <AppLayout footerSection={<KvFooterButton buttonActions={[{label: 'Continue', testID, onPress}]} />}>
      <DirectPlanHeader />
      {!!note && (
        <View style={a.mb16}>
          <InputInfo message={note} isCentred />
        </View>
      )}
      <RiaTimeline timelineContent={timeline} />
    </AppLayout>
  );
}

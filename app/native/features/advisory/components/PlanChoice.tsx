import {useState} from 'react';
import {View} from 'react-native';
import {VoiceRecommended} from '#/components/icons/VoiceRecommended';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getUserLeadId} from '#/domain/members';
import {getCurrentAge} from '#/features/planner/plan/ages';
import {riaLeadCaptureApi} from '#/features/portfolio/api';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import type {Member} from '#/features/portfolio/user/userRecords';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {getState, useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {KOVANTRA_BENEFITS} from '../benefits';
import {PricingPlanTypes, SOMETHING_WENT_WRONG} from '../constants';
import {advisoryEvents, setPlanUserProperties} from '../events';
import {useRevertToRegular} from '../hooks/useRevertToRegular';
import {useSteps} from '../hooks/useSteps';
import {useSubscriber} from '../hooks/useSubscriber';
import {getPlanLabel, getPreselectedPlan} from '../plans';
import {directPlanBenefits, PRICING_PLANS} from '../pricingContent';
import {KovantraBenefitsList} from './KovantraBenefitsList';
import {PlanCard} from './PlanCard';
import {TitledSheet} from './TitledSheet';

/** The two plans side by side. The regular plan is chosen at once; for the direct plan we call the investor first. */
export function PlanChoice({memberId}: {memberId: string}) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const {goHome} = useSteps();
  const {member, subscription} = useSubscriber(memberId);
  const [picked, setPicked] = useState<string>();
  const [areBenefitsOpen, setBenefitsOpen] = useState(false);
  const [isThanksOpen, setThanksOpen] = useState(false);
  const current = getPlanLabel(subscription);
  const selected = picked ?? getPreselectedPlan(subscription);
  const isDirect = selected === PricingPlanTypes.direct;

  const revert = useRevertToRegular();
  const [askForCall, isAsking] = useOnePress(async isCurrent => {
    advisoryEvents.onLoad.riaExplainerPV();
    if (await sendLead(member)) return () => setThanksOpen(true);
    if (isCurrent()) toast({message: SOMETHING_WENT_WRONG});
  });

  function handleContinuePlan() {
    setPlanUserProperties(selected);
    if (isDirect) askForCall();
    else revert();
  }

  function understand() {
    setThanksOpen(false);
    fetchUserActionItems(dispatch, getUserLeadId());
    goHome();
  }

  const button = {
    label: isDirect ? 'Schedule a Call' : `Continue with ${selected} Plan`,
    testID: 'label-continue-with-plan',
    disabled: !isDirect && selected === current,
    isLoading: isAsking,
    onPress: handleContinuePlan,
  };

  return (
    <AppLayout hideScreenTitle footerSection={<KvFooterButton buttonActions={[button]} />}>
      <View style={[a.px8, a.pt14, a.pb20, a.gap12]}>
        <View accessible role="heading" style={a.mb4}>
          <KvSize25Weight600 isParagraph>
            Extra Benefits with
            <KvSize25Weight600 isParagraph color={TypographyColors.orange}>
              {' Kovantra'}
            </KvSize25Weight600>
          </KvSize25Weight600>
        </View>
        {directPlanBenefits.map(benefit => (
          <View key={benefit} style={[a.flexRow, a.gap12]}>
            <View style={a.pt3}>
              <VoiceRecommended fill={baseColors.gradient_color_start} />
            </View>
            <View style={a.flexOne}>
              <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
                {benefit}
              </KvSize15Weight440>
            </View>
          </View>
        ))}
        <KvPressable
          role="button"
          hitSlop={12}
          style={[a.alignSelfStart, a.mt8]}
          onPress={() => setBenefitsOpen(true)}
        >
          <KvSize16Weight520 color={TypographyColors.primary}>See all Benefits</KvSize16Weight520>
        </KvPressable>
      </View>
      <KvDividerHorizontal dividerColor={baseColors.gray_300} />
      <View role="radiogroup" aria-label="Select a plan" style={[a.bgWhite, a.br16, a.pa12, a.mt20, a.gap12]}>
        <View style={a.pa4}>
          <KvSize15Weight520 color={TypographyColors.bold}>Select a plan</KvSize15Weight520>
        </View>
        {PRICING_PLANS.map(plan => (
          <PlanCard
            key={plan.key}
            plan={plan}
            isSelected={plan.label === selected}
            isCurrent={plan.label === current}
            onPress={() => setPicked(plan.label)}
          />
        ))}
      </View>
      <TitledSheet
        title="Kovantra Benefits"
        testID="bottom-sheet-direct-plan-benefits"
        open={areBenefitsOpen}
        onDismiss={() => setBenefitsOpen(false)}
      >
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          Get all these extra benefits with all plans.
        </KvSize15Weight440>
        <View style={{marginHorizontal: -8}}>
          <KovantraBenefitsList kovantraBenefits={KOVANTRA_BENEFITS} />
        </View>
      </TitledSheet>
      <TitledSheet
        title="Thank you for your request"
        testID="bottom-sheet-show-switching-message"
        open={isThanksOpen}
        onDismiss={() => setThanksOpen(false)}
        button={{label: 'I Understand', testID: 'button-proceed-to-next-step', onPress: understand}}
      >
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          Our team will reach out to you within 48 hrs to help serve you better.
        </KvSize15Weight440>
      </TitledSheet>
    </AppLayout>
  );
}

function sendLead(member: Member | null) {
  const {userDetailsResponse, emailContact, mobileContact} = getState().user;
  return riaLeadCaptureApi({
    name: userDetailsResponse?.name,
    email: emailContact?.communication_id,
    phone: mobileContact?.communication_id,
    portfolio_size: aggregateWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value || '',
    age: getCurrentAge(member?.date_of_birth),
  }).then(
    () => true,
    () => false,
  );
}

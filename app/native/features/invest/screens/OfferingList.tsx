import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {useStepBack} from '#/components/useStepBack';
import {INVEST, WITHDRAW} from '#/domain/accountConstants';
import {MF_INVESTMENT_STEPS, ONETIME, SELECT_NEW_OFFERING_CTA_TEXT} from '#/domain/investConstants';
import {invalidateStore} from '#/features/funds/diySlice';
import {PlanLabel} from '#/features/offerings/components/PlanLabel';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {choosePlanEvents} from '#/features/offerings/events';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {usePlansAtOpening} from '#/features/offerings/hooks/usePlansAtOpening';
import type {InvestParams} from '#/features/offerings/nextRoutes';
import {getNewPlanList, sortByPlace} from '#/features/offerings/plans';
import {isPPG} from '#/features/offerings/principalProtection';
import {useWealth} from '#/features/portfolio/hooks';
import {userActions} from '#/features/portfolio/user/userSlice';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {withdrawActions} from '#/features/withdraw/slice';
import {logFirebaseEvent} from '#/services/analytics/events';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import {useRemoteValue} from '#/services/remoteConfig';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {investActions} from '../investMfSlice';
import {useDropOffSurveys} from '../useDropOffSurveys';
import {useShortInvestVariant} from '../useShortInvestVariant';

type Props = ScreenProps<'offering_list'>;

const EXPERIMENT = 'choose plan cta';

/** The plans that the investor holds, and the one to start. For another investor it begins anew. */
export const OfferingList = (props: Props) => <PlanChoice key={props.route.params?.investorId} {...props} />;

function PlanChoice({navigation, route}: Props) {
  const params = route.params ?? {};
  const {flow, title, investorId} = params;
  const isInvest = flow === INVEST;
  const dispatch = useAppDispatch();
  const enter = useInvestEntry();
  const isShort = !!useShortInvestVariant();
  const newPlanText = useRemoteValue(SELECT_NEW_OFFERING_CTA_TEXT, 'string');
  const {plans, templates} = usePlansAtOpening({withStructuredPlan: true});
  const [picked, setPicked] = useState<string>();

  const held = sortByPlace(plans, ({order}) => order);
  const toStart = isInvest ? getNewPlanList(plans, templates).newPlansDefaultList : [];
  const heldRows = held.map(plan => ({
    key: plan.code,
    label: <HeldPlan plan={plan} investorId={investorId} isInvest={isInvest} />,
  }));
  const newRows = sortByPlace(toStart, ({meta}) => meta?.display_order).map(({code, meta, ...template}) => ({
    // A plan that can be held twice stands in both lists.
    key: `new ${code}`,
    testID: code,
    templateCode: code,
    label: (
      <PlanLabel
        icon={OfferingDescription[code]?.icon}
        title={template.title || template.name}
        pill={held.length ? meta?.recommended_pill : undefined}
      >
        {meta?.plan_pitch}
      </PlanLabel>
    ),
  }));
  const key = picked ?? held[0]?.code;
  const heldPlan = held.find(({code}) => code === key);
  const newPlan = newRows.find(row => row.key === key);

  useOnMount(() => {
    const variant = newPlanText || 'control';
    logFirebaseEvent('choose_plan_pv', {experiment_name: EXPERIMENT, experiment_variant: variant});
    choosePlanEvents.onLoad.selectOfferings(INVEST, 'non goal plans', EXPERIMENT, variant);
    return () => {
      // If the invest wizard lies below, it goes on with its investment.
      if (!navigation.getState().routes.some(({name}) => name === 'invest_mf'))
        dispatch(investActions.invalidate());
    };
  });
  useDropOffSurveys();
  useStepBack({left: 'close', onBack: isShort ? leaveForHome : undefined, onDeviceBack: 'leave'});

  function startOver() {
    dispatch(investActions.invalidate());
    dispatch(invalidateStore());
    dispatch(userActions.invalidateCurrentInvestor());
  }

  function leaveForHome() {
    startOver();
    navigation.navigate('home');
  }

  const goOn = (chosen: InvestParams) => enter({...params, ...chosen});

  function viewRecommendations() {
    dispatch(investActions.setIsInvestDiy(false));
    if (isInvest) dispatch(investActions.setStep(MF_INVESTMENT_STEPS.INVESTMENT_DETAILS));
    if (newPlan) navigation.navigate('plan_intro', {templateCode: newPlan.templateCode});
    else if (heldPlan)
      goOn({
        offeringCode: heldPlan.code,
        offeringTemplate: heldPlan.template_code || heldPlan.code,
        ...(isPPG(heldPlan.code) && {instructionType: ONETIME, investSkipRecommendationScreen: true}),
      });
  }

  function chooseOwnFunds() {
    startOver();
    dispatch(investActions.setIsInvestDiy(true));
    investJourneyEvents.onClick.chooseOwnFunds({transact_intent: flow});
    goOn({isInvestDIY: true});
  }

  function withdrawFromFirst() {
    const [plan] = held;
    if (!plan) return;
    const {name, meta} = plan.template ?? {};
    dispatch(withdrawActions.setSelectedOffering({code: plan.code, name, meta}));
  }

  const buttons: ButtonAction[] = [
    {
      label: (newPlan && held.length > 0 && newPlanText) || 'View Kovantra Recommendations',
      testID: 'button-view-kovantra-recommendations',
      disabled: !key,
      hide: !isInvest && !isShort,
      onPress: viewRecommendations,
    },
    {
      label: 'I want to choose on my own',
      testID: 'button-i-want-to-choose-on-my-own',
      variant: 'tertiary',
      hide: !isInvest || isShort,
      onPress: chooseOwnFunds,
    },
    {
      label: 'I’d like to choose myself',
      testID: 'offering-button',
      variant: 'tertiary',
      hide: flow !== WITHDRAW || isShort,
      onPress: withdrawFromFirst,
    },
  ];

  return (
    <AppLayout
      screenHeading={typeof title === 'string' ? title : undefined}
      title="Choose a plan to invest in"
      footerSection={<KvFooterButton alignment="column" buttonActions={buttons} />}
    >
      {heldRows.length > 0 && (
        <View style={atomicStyles.pt16}>
          <KvRadioGroup
            headerText={isInvest ? 'Investment Plans' : ''}
            options={heldRows}
            selectedOption={{key}}
            onClickHandler={row => setPicked(row.key)}
          />
        </View>
      )}
      {newRows.length > 0 && (
        <View style={atomicStyles.pt16}>
          <KvRadioGroup
            headerText={held.length ? 'Start investing in' : ''}
            options={newRows}
            selectedOption={{key}}
            onClickHandler={row => setPicked(row.key)}
          />
        </View>
      )}
    </AppLayout>
  );
}

type HeldProps = {plan: OfferingDetails; investorId?: string; isInvest: boolean};

function HeldPlan({plan, investorId, isInvest}: HeldProps) {
  const {current_value} = useWealth({
    ...(investorId && {member_id: investorId}),
    offering: plan.code,
    product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
    managed_by: MANAGED_BY.KOVANTRA,
  });
  return (
    <PlanLabel icon={OfferingDescription[plan.template_code || plan.code]?.icon} title={plan.title}>
      {isInvest ? 'With Kovantra ' : 'Available withdrawable amount '}
      {isInvest && <SAmount isHumanizedAmount>{current_value}</SAmount>}
    </PlanLabel>
  );
}

import {CommonActions} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {pluralizeWord} from '#/domain/utilities';
import {PlanLabel} from '#/features/offerings/components/PlanLabel';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {isGoal} from '#/features/offerings/plans';
import {usePlanList} from '#/features/portfolio/hooks';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {guardPerson} from '#/state/guard';
import type {ScreenProps} from '#/state/routes';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {MoveInvestmentsEvents} from '../events';
import {
  checkForRunningSip,
  getAvailablePlansToMoveInvestments,
  mapInstrumentsToPayload,
} from '../moving/rules';
import {moveHoldings} from '../moving/slice';

const RELOAD = {udsFinance: true, udsAggregate: true, isMiniBulk: true};

/** Moves the holdings selected before into another of the family's plans. */
export function MoveInvestments({navigation, route}: ScreenProps<'move_investments'>) {
  const {offeringCode, goalStatus, navigatePage = 'home'} = route.params ?? {};
  const showToast = useSuccessToast();
  const plans = usePlanList({withDefaultOffering: true, withAlaCarteDefault: true});
  const {
    instruments,
    kovantraHoldings,
    externalInstruments,
    assetClass,
    subAssetClass,
    isWaiting,
    isHoldingMoved,
  } = useAppSelector(state => state.moveInvestment);
  const transactions = useAppSelector(state => state.transactions.allTransactions?.transactions);
  const isChecking = useAppSelector(state => state.transactions.isWaitingForTransactions);
  // Opened by a link there are no holdings in the store, or those that were moved last.
  const [hasHoldings] = useState(instruments.length > 0 && !isHoldingMoved);
  const [selectedKey, setSelectedKey] = useState<string>();
  useLoader(isChecking || isWaiting);

  const [ownHolding] = kovantraHoldings;
  useEffect(() => {
    if (ownHolding) dispatch(getTransactions({isHandledErrorStatusCodes: false}));
  }, [ownHolding]);

  const current = plans.find(({code}) => code === offeringCode);
  const plan_name = current?.title;
  const goal_status = current && isGoal(current) ? goalStatus : undefined;
  useEffect(() => {
    if (plan_name !== undefined) MoveInvestmentsEvents.onLoad.plansLoad({plan_name, goal_status});
  }, [plan_name, goal_status]);

  const isSipRunning = !!ownHolding && checkForRunningSip(transactions ?? [], ownHolding);
  const targets =
    offeringCode && hasHoldings
      ? getAvailablePlansToMoveInvestments(plans, assetClass, subAssetClass, offeringCode)
      : [];
  const options = targets.map(plan => ({
    key: plan.code,
    title: plan.title,
    label: getLabel(plan),
    disabled: isSipRunning,
  }));
  const selectedOption = options.find(({key, disabled}) => key === selectedKey && !disabled);

  const [move, isMoving] = useOnePress(async isCurrent => {
    if (!selectedOption) return;
    const isSamePerson = guardPerson();
    const request = mapInstrumentsToPayload(selectedOption.key, kovantraHoldings, externalInstruments);
    const outcome = await dispatch(moveHoldings(request));
    if (!moveHoldings.fulfilled.match(outcome) || !isSamePerson()) return;
    fetchUserDetails(dispatch, getState().user.leadID, RELOAD);
    if (plan_name) MoveInvestmentsEvents.onClick.planSelect({plan_name, target_plan: selectedOption.title});
    showToast('Investment moved');
    if (isCurrent()) navigation.dispatch(CommonActions.navigate(navigatePage));
  });

  if (!options.length)
    return (
      <AppLayout title="Move investments">
        <NoPlans />
      </AppLayout>
    );
  const button = {
    label: 'Move',
    testID: 'button-move-investment',
    disabled: !selectedOption || isChecking || isMoving || isHoldingMoved,
    onPress: move,
  };
  return (
    <AppLayout
      title="Choose a plan to move"
      contentContainerStyle={a.pt16}
      footerSection={
        <View style={a.gap12}>
          {isSipRunning && (
            <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
              {`Stop SIP on selected ${pluralizeWord('fund', instruments.length)} to move`}
            </KvSize15Weight440>
          )}
          <KvFooterButton buttonActions={[button]} />
        </View>
      }
    >
      <KvRadioGroup
        options={options}
        selectedOption={selectedOption}
        onClickHandler={({key}) => setSelectedKey(key)}
      />
    </AppLayout>
  );
}

const getLabel = ({title, template, template_code}: OfferingDetails) => (
  <PlanLabel icon={OfferingDescription[template_code ?? '']?.icon} title={title}>
    {template?.meta?.plan_pitch}
  </PlanLabel>
);

const NoPlans = () => (
  <View style={[a.flexOne, a.alignItemsCenter, a.justifyContentCenter, a.gap16, a.pa24]}>
    <Image source={imageAssets.addMoreFunds} alt="" />
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      No plans available to move the selected investments into.
    </KvSize15Weight440>
  </View>
);

import {CommonActions, StackActions, useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {KvSize14Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {DEEPLINK, INVEST, PORTFOLIO_AUDIT, TRACK} from '#/domain/accountConstants';
import {INVEST_FLOWS} from '#/domain/investConstants';
import {isSameData} from '#/domain/utilities';
import {invalidateStore} from '#/features/funds/diySlice';
import {getMemberResponse} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {signUpActions} from '#/features/registration/slice';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {type AccountChoice, getAccountChoices} from '../accountChoices';
import {AccountLabel} from '../components/AccountLabel';
import {SwitchToDirect} from '../components/SwitchToDirect';
import {chooseAccountEvents} from '../events';
import {getNextRoutes} from '../nextRoutes';

/** Asks through whose account the next step runs. Somebody who invests and has one usable account isn't asked. */
export function SelectProductAccount({navigation, route}: ScreenProps<'select_product_account'>) {
  const params = route.params ?? {};
  const {flow, from, source, title, nextStep, offeringCode} = params;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const profile = useAppSelector(state => state.user.userDetailsResponse);
  const choices = useAppSelector(() => getAccountChoices(params), isSameData);
  const [pickedId, setPickedId] = useState<string>();
  /** `ever`: an investor was handed to the next screen. `now`: that is just happening, and removes this screen. */
  const handedOn = useRef({ever: false, now: false});
  const shownProfile = useRef<unknown>(undefined);

  const [first] = choices;
  const isAlone = choices.length === 1;
  const wantedId = pickedId ?? params.productAccountId;
  // If the route names an investor, no other takes their place.
  const isForOne = !!(wantedId || params.investorId);
  const isFirstGiven = flow === INVEST ? first?.isOpen && !isForOne : flow === TRACK && isAlone;
  const picked = choices.find(({account, disabled}) => account.id === wantedId && !disabled);
  const selected = picked ?? (isFirstGiven ? first : undefined);

  const forgetInvestor = () => dispatch(userActions.invalidateCurrentInvestor());

  function goOnWith({account, member, isUnfinished}: AccountChoice, {replace = false} = {}) {
    handedOn.current.ever = true;
    dispatch(userActions.setSelectedProductAccount({...account}));
    const next = {...params, investorId: member.id, productAccountId: account.id};
    const name = getNextRoutes(next, flow);
    if (isUnfinished) {
      dispatch(signUpActions.setInitialRoute({name, params: next}));
      navigation.navigate('complete_registration', {
        memberId: member.id,
        registrationStatus: account.registration_status ?? undefined,
        flow: 'select_account',
      });
      return;
    }
    // Going back to a screen that is open removes this one too, and leaves no second copy.
    const isOpen = navigation.getState().routes.some(open => open.name === name);
    handedOn.current.now = true;
    navigation.dispatch(
      replace && !isOpen ? StackActions.replace(name, next) : CommonActions.navigate(name, next),
    );
    handedOn.current.now = false;
  }

  const [openMember, isOpening] = useOnePress(async (isCurrent, {member}: AccountChoice) => {
    dispatch(userActions.setActiveMember(member));
    await dispatch(getMemberResponse(member.id));
    setPickedId(undefined);
    if (!isCurrent()) return;
    const step = navigation.getState().routeNames.find(name => name === nextStep);
    navigation.dispatch(step ? CommonActions.navigate(step, {title}) : CommonActions.navigate('home'));
  });

  function handleFooterAction() {
    if (!selected) return;
    if (flow === TRACK || flow === PORTFOLIO_AUDIT) openMember(selected);
    else goOnWith(selected);
  }

  // Only in front: under the wizard, a profile that is loaded anew must not take its investor away.
  const show = useEffectEvent((shown: unknown) => {
    if (shownProfile.current === shown) return;
    shownProfile.current = shown;
    chooseAccountEvents.onLoad.selectAccount('Choose Account PV', {transact_intent: flow});
    forgetInvestor();
  });
  useEffect(() => {
    if (isFocused) show(profile);
  }, [isFocused, profile]);

  // Once only, or whoever comes back from the registration could never get past this screen.
  const skipChoice = useEffectEvent(() => {
    if (first && !handedOn.current.ever) goOnWith(first, {replace: true});
  });
  const isChoiceNeedless = isFocused && flow === INVEST && isAlone && !!first?.isOpen;
  useEffect(() => {
    if (isChoiceNeedless) skipChoice();
  }, [isChoiceNeedless]);

  useOnMount(() =>
    navigation.addListener('beforeRemove', () => {
      if (!handedOn.current.now && from !== INVEST_FLOWS.INVESTMENT_SUMMARY) forgetInvestor();
    }),
  );

  const isAfterNewGoal = from === INVEST_FLOWS.GOAL_CREATION;
  useStepBack({
    onBack: () => {
      dispatch(invalidateStore());
      navigation.goBack();
    },
    onDeviceBack: () => {
      forgetInvestor();
      // The goal has been created: go back past its planner and, unless a link opened that, past its introduction.
      const goalScreens = source === DEEPLINK ? 1 : 2;
      navigation.pop(1 + (isAfterNewGoal ? goalScreens : 0));
    },
    canSwipe: !isAfterNewGoal,
  });

  const options = choices.map(({account, member, disabled, reason}) => ({
    key: account.id,
    disabled,
    label: <AccountLabel member={member} accountId={account.id} flow={flow} offeringCode={offeringCode} />,
    subLabel: reason && <Hindrance reason={reason} />,
    control: <SwitchToDirect member={member} />,
  }));
  const next = {
    label: 'Continue',
    testID: 'button-continue',
    disabled: !selected || isOpening,
    onPress: handleFooterAction,
  };
  return (
    <AppLayout
      screenHeading={typeof title === 'string' ? title.charAt(0).toUpperCase() + title.slice(1) : undefined}
      title="Choose an investor"
      contentContainerStyle={atomicStyles.pt16}
      footerSection={<KvFooterButton buttonActions={[next]} />}
    >
      <KvRadioGroup
        options={options}
        selectedOption={{key: selected?.account.id}}
        onClickHandler={({key}) => setPickedId(key)}
      />
    </AppLayout>
  );
}

const Hindrance = ({reason}: {reason: string}) => (
  <View style={atomicStyles.gap12}>
    <KvDividerHorizontal />
    <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
      {reason}
    </KvSize14Weight440>
  </View>
);

import {useFocusEffect} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {HeaderButton} from '#/components/header';
import {pageMoved} from '#/components/pageMoves';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import type {SwipeHandle} from '#/components/primary/vantile/cards/BaseCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {fullAmount} from '#/domain/amounts';
import {useOnFocus, useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {brokerOf, exitOf} from '../account';
import {AmountCard} from '../components/AmountCard';
import {ExitList} from '../components/ExitList';
import {OpenAccount} from '../components/OpenAccount';
import {PlanSection} from '../components/PlanSection';
import {askToReset, restoreExits} from '../customisation';
import {auditEvents} from '../events';
import {exitFundsOf, plansOf} from '../figures';
import {reasonLabelsOf} from '../reasons';
import type {AuditExitFund} from '../records';
import {type ActiveAuditAccount, checkIfExitRecomendationModified, getActiveAuditAccount} from '../selectors';
import {updateRecommendedExit} from '../slice';

const LEAST_EXIT = 5000;

const options = {cancelable: true};

export const CustomiseExitRecommendation = () => (
  <OpenAccount>{account => <Choice account={account} />}</OpenAccount>
);

/** The investor swipes away the funds that they want to keep. */
function Choice({account}: {account: ActiveAuditAccount}) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const isModified = useAppSelector(checkIfExitRecomendationModified);
  const [isChanged, setIsChanged] = useState(false);
  const plans = plansOf(account);

  useOnFocus(() => void auditEvents.customiseExitRecommendation.onLoad('Custom Fund Selection PV'));

  function leave() {
    if (!isChanged) return navigation.goBack();
    KvAlert({
      title: 'Discard your changes?',
      message: 'Your changes have not been saved. Are you sure you want to cancel?',
      rejectText: 'No',
      acceptText: 'Yes',
      handleAccept: () => {
        restoreExits(account);
        navigation.goBack();
      },
      options,
    });
  }
  useFocusEffect(useDeviceBackHandler(leave));

  function remove(exitFund: AuditExitFund, row: SwipeHandle) {
    // Two cards may be sliding out at once, so ask the store how many are left.
    if (exitFundsOf(getActiveAuditAccount(getState()) ?? {}).length > 1) {
      setIsChanged(true);
      dispatch(updateRecommendedExit({broker: brokerOf(account), exitFund}));
      return;
    }
    row.close();
    KvAlert({
      title: 'At least one fund is required',
      message: 'To continue your review, you need to have at least one fund across all the plans.',
      acceptText: 'Understood',
      options,
    });
  }

  function confirm() {
    if (plans.every(plan => exitOf(plan) >= LEAST_EXIT)) return navigation.popTo('audit_recommended_exit');
    KvAlert({
      title: 'Minimum amount is required.',
      message: '₹\u20095,000 is the minimum amount required to continue.',
      acceptText: 'Got it',
      options,
    });
  }

  const headerLeft = () => (
    <OverRiddenBackButton
      testID="audit-customise-back-button"
      isCustomBackEnabled
      navigateToCustomBack={leave}
    />
  );
  const headerRight = () =>
    isModified && (
      <HeaderButton
        label="Reset"
        testID="audit-reset-button"
        onPress={() => askToReset(account, () => setIsChanged(true))}
      />
    );
  const label = `Confirm ${fullAmount(account.totalAmountForReview)}`;
  return (
    <AppLayout
      hideScreenTitle
      customNavigationOptions={{
        headerTitle: customiseHeaderTitle,
        headerLeft,
        headerRight,
        gestureEnabled: false,
      }}
      stickyElement={<View style={atomicStyles.divider} />}
      onScroll={pageMoved}
      onContentSizeChange={pageMoved}
      footerSection={
        <KvFooterButton
          buttonActions={[{label, testID: 'audit-customise-confirm-button', onPress: confirm}]}
        />
      }
    >
      {plans.map(plan => (
        <PlanSection key={plan.offering} name={plan.offeringName} sum={`Exit ${fullAmount(exitOf(plan))}`}>
          <ExitList
            funds={plan.exitFunds}
            renderCard={fund => (
              <AmountCard
                testID="recommended-exit-funds-swipe"
                fund={fund}
                action="Exiting"
                amount={fund.exitAmount}
                notes={notesOf(fund)}
                isSwipeEnabled
                showAnimation={fund === plans[0]?.exitFunds[0]}
                onCardRightSwipe={row => remove(fund, row)}
              />
            )}
          />
        </PlanSection>
      ))}
    </AppLayout>
  );
}

function notesOf({exitReasons, displayOption, folioNumber}: AuditExitFund) {
  const labels = reasonLabelsOf(exitReasons);
  return labels.length && displayOption.showFolioNumber ? [...labels, `Folio ${folioNumber}`] : labels;
}

const customiseHeaderTitle = () => (
  <View accessible role="heading" style={[atomicStyles.alignItemsCenter, atomicStyles.gap4]}>
    <KvSize16Weight520>Customise Funds</KvSize16Weight520>
    <KvSize14Weight440 color={TypographyColors.weak}>For Exit</KvSize14Weight440>
  </View>
);

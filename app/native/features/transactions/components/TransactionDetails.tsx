import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {DetailsCard} from '#/components/primary/vantile/cards/DetailsCard';
import {AvatarSizes, KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {INVESTMENT, SWITCH} from '#/domain/accountConstants';
import {IN_PROGRESS, SCHEDULED} from '#/domain/investConstants';
import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {isPPG} from '#/features/offerings/principalProtection';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import type {Member} from '#/features/portfolio/user/userRecords';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {dispatch, useAppSelector} from '#/state/store';
import {isIntent} from '../auditOrders';
import {BottomSheetType, PORTFOLIO_SCAN, SKIP_INSTALLMENT} from '../constants';
import type {DialogButton} from '../dialogs';
import {logSheetView} from '../events';
import {isStatusMode} from '../hooks/useTransaction';
import {type TransactionActions, useTransactionActions} from '../hooks/useTransactionActions';
import type {DetailsParams} from '../params';
import {findOtherPart} from '../staggering';
import {getTransactionTimelineDetails} from '../timeline';
import {transactionActions} from '../transactionsSlice';
import {isPayable, selectView, type TransactionView} from '../view';
import {getBottomSheetInfo, getOrderSummary, getSubHeading} from '../wording';
import {Banners} from './Banners';
import {FundsDetailSheet} from './FundsDetailSheet';
import {TransactionBottomSheet} from './TransactionBottomSheet';
import {TransactionTimeline} from './TransactionTimeline';

const STATUS_TITLE = 'Transaction Status';

/** A transaction with all that can be done with it or, right after its order, only how it stands. */
export function TransactionDetails({record, params}: {record: TransactionRecord; params: DetailsParams}) {
  const isStatus = isStatusMode(params);
  const view = useAppSelector(state => selectView(state, record));
  // Above the mandate's limit an order comes in two parts, and this is the first.
  const isPart = view.isStaggeredParentInstruction && typeof params.orderedAmount === 'number';
  const ordered = (isPart && params.orderedAmount) || view.totalAmount;
  const members = useAppSelector(getAllMembersSelector);
  const member = getMemberById(members, view.investorId) ?? getMemberById(members, params.investorId);
  const actions = useTransactionActions(record, view);
  const [areFundsOpen, setFundsOpen] = useState(false);
  // The sheet keeps its question while it slides away.
  const [sheet, setSheet] = useState({show: false, sheetType: BottomSheetType.NONE as BottomSheetType});
  const otherPart = useAppSelector(({transactions}) =>
    findOtherPart(record, transactions.allTransactions?.transactions ?? []),
  );
  const dialog = getBottomSheetInfo({
    ...view,
    type: sheet.sheetType,
    amount: view.totalAmount,
    otherPart,
  });
  // While the help desk's sheet is open the question is hidden, and shows again after it.
  const isContactOpen = useAppSelector(state => state.contactUs.isOpen);
  // The transaction may have been carried out while the question was open.
  const isAnswerable = sheet.sheetType === BottomSheetType.MODIFY ? view.canModify : view.canCancel;
  const closeSheet = () => setSheet(shown => ({...shown, show: false}));

  function ask(sheetType: BottomSheetType) {
    logSheetView(sheetType, view);
    setSheet({show: true, sheetType});
  }

  function answer({type}: DialogButton) {
    if (sheet.sheetType === BottomSheetType.AUDIT_CANCEL_EXPERIMENT) {
      dispatch(setContactUsModalOpen(true));
      return;
    }
    if (sheet.sheetType === BottomSheetType.MODIFY) actions.onModifyTransaction({isFromSheet: true});
    else actions.onCancelTransaction(type === SKIP_INSTALLMENT);
    closeSheet();
  }

  const buttons = footerButtons(view, isStatus, actions, () => ask(BottomSheetType.MODIFY));
  return (
    <AppLayout
      title={isStatus ? STATUS_TITLE : view.planName}
      footerSection={buttons.length ? <KvFooterButton alignment="column" buttonActions={buttons} /> : null}
    >
      <WithdrawSurvey />
      <View
        testID={isStatus ? 'text-transaction-status-name' : undefined}
        style={[atomicStyles.px8, atomicStyles.pb24]}
      >
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          {isStatus
            ? getOrderSummary(params, ordered, capitalizeWords(member?.display_name))
            : getSubHeading(view)}
        </KvSize15Weight440>
      </View>
      <View style={atomicStyles.gap12}>
        {!isStatus && <PlotlineWidget id="transaction_status_widget_1" />}
        <Banners record={record} view={view} params={params} actions={actions} />
        {!isStatus && <AmountCard view={view} member={member} onFunds={() => setFundsOpen(true)} />}
        <TransactionTimeline
          heading={isStatus ? undefined : STATUS_TITLE}
          timelines={getTransactionTimelineDetails(
            record.transaction_steps,
            view.displayStatus,
            view.transactionOn,
            view.orderDetails,
            view.isStaggeredParentInstruction || view.isStaggeredChildInstruction,
          )}
          bottomCta={() => setFundsOpen(true)}
          isFirstTimeInvest={isStatus && !!params.isFirstTimeInvest}
          displayStatus={view.displayStatus}
          transactionType={view.transactionType}
          transactionId={view.transactionId}
          transactionOffering={view.offering}
          transactionAmount={record.amount}
        />
        {isStatus && <PlotlineWidget id="transaction_success_widget_1" />}
        <WhatsNextAfterPPG view={view} />
        {!isStatus && view.canCancel && <CancelButton view={view} onPress={ask} />}
      </View>
      <FundsDetailSheet transaction={view} open={areFundsOpen} onDismiss={() => setFundsOpen(false)} />
      <KvBottomSheet
        open={sheet.show && isAnswerable && !isContactOpen}
        onDismiss={() => isContactOpen || closeSheet()}
        label={dialog.heading}
      >
        <TransactionBottomSheet bottomSheetDetails={dialog} onPress={answer} />
      </KvBottomSheet>
    </AppLayout>
  );
}

function footerButtons(
  view: TransactionView,
  isStatus: boolean,
  actions: TransactionActions,
  onModify: () => void,
) {
  const buttons: ButtonAction[] = [
    {
      label: 'Retry',
      testID: 'button-retry-transaction',
      hide: isStatus || !view.canRetry,
      onPress: actions.onRetry,
    },
    {
      label: 'Modify Transaction',
      testID: 'button-edit-transaction',
      hide: isStatus || !view.canModify || view.transactionType !== INVESTMENT,
      onPress: onModify,
    },
    {
      label: actions.payLabel,
      testID: 'button-transaction-pay-now',
      variant: 'tertiary',
      hide: !isPayable(view),
      isLoading: actions.isPaying,
      onPress: () => actions.sipViaPgHandler('Footer'),
    },
  ];
  return buttons.filter(({hide}) => !hide);
}

type AmountProps = {view: TransactionView; member: Member | null; onFunds: () => void};

function AmountCard({view, member, onFunds}: AmountProps) {
  const {transactionType, isRecurring, isIntentPortfolioScan, paymentLabel} = view;
  const rows = [
    {
      key: 'PORTFOLIO_INTENT',
      hide: !isIntentPortfolioScan,
      headingColumn: {name: 'This is part of your portfolio health actions.'},
    },
    {key: 'PAYMENT_LABEL', hide: !paymentLabel, headingColumn: {name: 'Payment Mode', value: paymentLabel}},
  ];
  return (
    <DetailsCard
      testID="card-transaction-details"
      cardType={transactionType === SWITCH && isRecurring ? 'STP' : transactionType}
      amount={view.totalAmount}
      bottomInfo={member?.display_name ?? ''}
      rightSection={
        <KvAvatar
          testID="card-transaction-avatar"
          size={AvatarSizes.size_44}
          displayName={member?.display_name ?? ''}
          imageSrc={member?.profile_image}
        />
      }
      collapsibleColumns={rows.filter(({hide}) => !hide)}
      numberOfFunds={view.numberOfFunds}
      bottomCta={onFunds}
    />
  );
}

function WhatsNextAfterPPG({view: {displayStatus, transactionType, offering}}: {view: TransactionView}) {
  const isToCome = displayStatus === IN_PROGRESS || displayStatus === SCHEDULED;
  if (!isToCome || transactionType !== INVESTMENT || !isPPG(offering)) return null;
  return (
    <View style={[atomicStyles.gap8, atomicStyles.px8, atomicStyles.py12]}>
      <KvSize16Weight520>What's next?</KvSize16Weight520>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        STP instruction will be placed once the investment instruction is successful.
      </KvSize15Weight440>
    </View>
  );
}

/** The investment of a portfolio scan can be cancelled only through the help desk, if a remote value says so. */
function CancelButton({view, onPress}: {view: TransactionView; onPress: (sheet: BottomSheetType) => void}) {
  const isSwitchedOn = useRemoteValue('can_cancel_audit_investment', 'boolean') || !IS_PRODUCTION;
  const isKept = isSwitchedOn && isIntent(view.intent, PORTFOLIO_SCAN) && view.transactionType === INVESTMENT;
  return (
    <View testID="CANCEL_SKIP_TRANSACTION" style={atomicStyles.mt12}>
      <KvButton
        variant="secondaryDanger"
        testID="button-cancel-transaction"
        onPress={() => onPress(isKept ? BottomSheetType.AUDIT_CANCEL_EXPERIMENT : BottomSheetType.CANCEL)}
      >
        {view.canSkip && !isKept ? 'Skip or Cancel Transaction' : 'Cancel Transaction'}
      </KvButton>
    </View>
  );
}

function WithdrawSurvey() {
  const isDue = useAppSelector(state => state.transactions.showWithdrawSurvey);
  const {Blitzllama} = blitzllamaApp();
  return (
    <Blitzllama
      trigger={engagementTriggers.WITHDRAWAL_INSTRUCTION_PLACED}
      showSurvey={isDue}
      closeSurvey={() => dispatch(transactionActions.setWithdrawSurvey(false))}
    />
  );
}

import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {View} from 'react-native';
import {Error as ErrorMark} from '#/components/icons/Error';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {PRODUCTS} from '#/domain/investConstants';
import {KvAccountSwitcher} from '#/features/portfolio/components/KvAccountSwitcher';
import type {ProductAccount} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {statementEvents} from '../events';
import type {StatementInputs} from '../statements/api';
import {CapitalGains} from '../statements/CapitalGains';
import {StatementContext} from '../statements/context';
import {FundHoldings} from '../statements/FundHoldings';
import {TaxStatements} from '../statements/TaxStatements';
import {TransactionHistory} from '../statements/TransactionHistory';
import {
  EMAIL_STATUS,
  type StatementsPage,
  StatementsPages,
  type StatementsState,
  sendEmailCapitalGains,
  sendEmailFundHoldings,
  sendEmailTaxStatements,
  sendEmailTransactionHistory,
  statementsActions,
} from '../statementsSlice';

const PAGES = {
  [StatementsPages.TRANSACTION_HISTORY_STATEMENT]: {
    Page: TransactionHistory,
    label: 'Get Statement in Email',
    hasData: (state: StatementsState) => state.transactionHistoryPresent,
    sendEmail: sendEmailTransactionHistory,
  },
  [StatementsPages.FUND_HOLDINGS_STATEMENT]: {
    Page: FundHoldings,
    label: 'Get Statement in Email',
    hasData: (state: StatementsState) => state.fundHoldingsPresent,
    sendEmail: sendEmailFundHoldings,
  },
  [StatementsPages.TAX_STATEMENT]: {
    Page: TaxStatements,
    label: 'Get Tax Statement',
    hasData: (state: StatementsState) => state.taxStatementYears.length > 0,
    sendEmail: sendEmailTaxStatements,
  },
  [StatementsPages.CAPITAL_GAINS]: {
    Page: CapitalGains,
    label: 'Get Capital Gains Statement',
    hasData: (state: StatementsState) => state.capitalGainsYears.length > 0,
    sendEmail: sendEmailCapitalGains,
  },
};

/** Has a statement sent by e-mail. Its caller has said which one, by `changePage`; a link hasn't. */
export function Statements() {
  const page = useAppSelector(state => state.statements.currentPage);
  const [openedWith] = useState(page || StatementsPages.TRANSACTION_HISTORY_STATEMENT);
  return <Hub page={openedWith} />;
}

/** Keeps this page's account chosen: a screen above may have chosen another one, or clears the choice as it closes. */
function useOwnAccount() {
  const isFocused = useIsFocused();
  const selectedId = useAppSelector(state => state.user.selectedProductAccount?.id);
  const own = useRef<ProductAccount>(null);
  const keepAccount = () => {
    own.current = getState().user.selectedProductAccount;
  };
  useOnMount(keepAccount);
  useEffect(() => {
    if (isFocused && own.current && own.current.id !== selectedId)
      dispatch(userActions.setSelectedProductAccount(own.current));
  }, [isFocused, selectedId]);
  return keepAccount;
}

function Hub({page}: {page: StatementsPage}) {
  const {Page, label, hasData, sendEmail} = PAGES[page];
  const navigation = useStackNavigation();
  const showToast = useToast();
  const showSuccess = useSuccessToast();
  const statements = useAppSelector(state => state.statements);
  const [payloadForEmail, setPayloadForEmail] = useState<StatementInputs>();
  const [accountChanges, setAccountChanges] = useState(0);
  const keepAccount = useOwnAccount();
  useLoader(statements.isLoading);
  useOnMount(() => {
    statementEvents.onLoad(page);
    return () => void dispatch(statementsActions.invalidate());
  });

  /** What was chosen for one investor may not exist for the next: the page begins anew. */
  function changeAccount() {
    keepAccount();
    dispatch(statementsActions.resetApiStatus());
    setPayloadForEmail(undefined);
    setAccountChanges(accountChanges + 1);
  }

  const [send, isSending] = useOnePress(async isCurrent => {
    const investor_id = getState().user.selectedProductAccount?.member_id;
    if (!investor_id) return;
    statementEvents.onClick(page);
    const result = await dispatch(sendEmail({...payloadForEmail, investor_id}));
    if (!isCurrent()) return;
    if (sendEmail.fulfilled.match(result)) {
      showSuccess('Email sent successfully');
      navigation.goBack();
    } else if (getState().statements.emailStatus === EMAIL_STATUS.FAILED) {
      showToast({
        message: 'No transactions found',
        icon: <ErrorMark fill={TypographyColors.solid_high_contrast} />,
      });
      dispatch(statementsActions.resetEmailStaus());
    }
  });

  const button = {
    label,
    testID: 'continue-button',
    disabled: !payloadForEmail,
    isLoading: isSending,
    onPress: () => send(),
  };
  return (
    <AppLayout title={page} footerSection={<KvFooterButton buttonActions={[button]} />}>
      {hasData(statements) && (
        <View style={[atomicStyles.px8, atomicStyles.pb8]}>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Please select the inputs to get the statement
          </KvSize15Weight440>
        </View>
      )}
      <View style={[atomicStyles.mt20, atomicStyles.mb24]}>
        <KvAccountSwitcher productType={PRODUCTS.MF} onAccountSelect={changeAccount} />
      </View>
      <StatementContext value={{setPayloadForEmail}}>
        <Page key={accountChanges} />
      </StatementContext>
    </AppLayout>
  );
}

import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {withLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {TRACK} from '#/domain/accountConstants';
import {NUMBER_2000} from '#/domain/numbers';
import {FUND_TYPES} from '#/domain/offeringConstants';
import {guardPerson} from '#/state/guard';
import {useOnFocus, useOnMount, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import {getNavigationRef} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {externalInvestmentEvents} from '../events';
import {externalInvestmentActions as actions, getStockProfiles} from '../externalInvestmentSlice';
import {brokerMessageHandler, isLoginInFront, prepareBrokerLogin, stockProfileKey} from '../importing/broker';
import {completeRegistration, InvestmentTypeList, StocksAddOption} from '../importing/texts';
import {useAddFunds} from '../importing/useAddFunds';

const {onLoad, onClick} = externalInvestmentEvents;

/** The first step of adding outside holdings: funds or stocks, and for stocks the source. */
export function ExternalInvestment({route: {params}}: ScreenProps<'select_investment' | 'add_stocks'>) {
  const hasMember = useAppSelector(({user}) => !!user.activeMember?.id);
  const mode = params?.type || (params?.title === TRACK && FUND_TYPES.STOCKS);
  if (hasMember && mode === FUND_TYPES.EXTERNAL_INVESTMENTS) return <InvestmentTypes />;
  if (hasMember && mode === FUND_TYPES.STOCKS)
    return <StockWays shouldRedirectToFp={isSet(params?.shouldRedirectToFp)} />;
  return <GoHome />;
}

function InvestmentTypes() {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const addFunds = useAddFunds();
  useOnMount(
    () => void onLoad.externalInvestmentLoad('Track Instrument Type PV', {instrument_type: 'Investment'}),
  );

  const [addStocks] = useOnePress(async isCurrent => {
    await withLoader(dispatch(getStockProfiles(stockProfileKey())));
    if (isCurrent()) navigation.navigate('add_stocks', {type: FUND_TYPES.STOCKS});
  });

  return (
    <Choice
      table={InvestmentTypeList}
      testID="card-external-investment"
      cards={[{onPress: addFunds}, {onPress: addStocks}]}
    />
  );
}

function StockWays({shouldRedirectToFp}: {shouldRedirectToFp: boolean}) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();
  const showToast = useSuccessToast();
  const isUnregistered = useAppSelector(
    ({user}) =>
      !user.activeMember?.masked_pan || (!!user.emailContact && !user.emailContact.communication_id),
  );

  const forgetLogin = () => void dispatch(actions.resetZerodhaURL());
  useOnFocus(forgetLogin);
  useOnMount(() => {
    onLoad.externalInvestmentLoad('Track Instrument Channel PV', {
      instrument_updated: 'stocks',
      email_provided: false,
    });
    return forgetLogin;
  });

  function leaveLogin(memberId: string) {
    if (!shouldRedirectToFp) return navigation.popTo('member_screen');
    // The toast already tells of it, so the member's page shouldn't.
    dispatch(actions.setLinkZerodhaSuccessValue({memberId, isDue: false}));
    showToast('Stocks added. Redirecting....');
    const isCurrent = guardPerson();
    setTimeout(() => {
      if (isCurrent() && isLoginInFront())
        getNavigationRef()?.navigate('financial_planner_tab', {isWealthUpdated: true});
    }, NUMBER_2000);
  }

  const [redirectZerodha] = useOnePress(async isCurrent => {
    onClick.externalInvestmentClickWithoutProps('Link Zerodha Click');
    const login = await withLoader(prepareBrokerLogin());
    if (!login || !isCurrent()) return;
    dispatch(actions.setZerodhaURL(login));
    const webviewUrl = getState().externalInvestment.zerodhaPathUrl ?? '';
    navigation.navigate('zerodha_login_view', {webviewUrl, onMessage: brokerMessageHandler(leaveLogin)});
  });

  function uploadStatement() {
    dispatch(actions.setCheckUpload(false));
    dispatch(actions.setUploadType('nsdl'));
    navigation.navigate('upload_nsdl');
  }

  return (
    <Choice
      table={StocksAddOption}
      testID="card-import-mf-stocks"
      cards={[
        {onPress: redirectZerodha, barredBy: isUnregistered ? completeRegistration : undefined},
        {onPress: uploadStatement},
      ]}
    />
  );
}

type ChoiceProps = {
  table: typeof InvestmentTypeList;
  testID: string;
  /** In the same order as the table's entries. */
  cards: {onPress: () => void; barredBy?: string}[];
};

const Choice = ({table, testID, cards}: ChoiceProps) => (
  <AppLayout
    screenHeading={table.headerText}
    title={table.subHeaderText}
    contentContainerStyle={atomicStyles.pt20}
  >
    {cards.map(({onPress, barredBy}, place) => (
      <View key={table.items[place]?.text} style={atomicStyles.mb12}>
        <BaseStackCard
          testID={`${testID}-${place}`}
          item={{
            ...table.items[place],
            endIcon: <ChevronRight />,
            isCardDisabled: !!barredBy,
            subLabel: barredBy,
          }}
          onClick={onPress}
        />
      </View>
    ))}
  </AppLayout>
);

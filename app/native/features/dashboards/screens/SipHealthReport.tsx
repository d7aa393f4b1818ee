import {useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvDoughnutChart} from '#/components/primary/vantile/charts/KvDoughnutChart';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountToString} from '#/domain/amounts';
import {
  CATEGORY,
  CATEGORY_SHEET_SUB_TEXT,
  CATEGORY_SHEET_TITLE,
  FIX_SIP,
  FUND,
  FUND_SHEET_SUB_TEXT,
  FUND_SHEET_TITLE,
  NON_INVESTABLE,
  NON_INVESTABLE_SHEET_SUB_TEXT,
  NON_INVESTABLE_SHEET_TITLE,
  UNHEALTHY,
} from '#/features/portfolio/insights/insightConstants';
import {findUnhealthyFunds} from '#/features/portfolio/insights/insights';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {openUrl} from '#/platform/links';
import {FUND_RECOMMENDATION_PAGE_URL} from '#/services/config';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {InsightEvents} from '../events';
import {ExplainerSheet} from '../insights/ExplainerSheet';
import {WHITE_HEADER} from '../insights/headers';
import {Caption, SMALL_RING} from '../insights/InsightCard';
import {InsightSection, Prose} from '../insights/InsightSection';
import {getSipSummary, SIP_FUND_CHECK, useSipDetails} from '../insights/sipSummary';
import {UnhealthyFunds} from '../insights/UnhealthyFunds';

const GROUPS = [
  {
    kind: NON_INVESTABLE,
    list: 'non_investable',
    heading: 'Ineligible funds or amounts',
    title: NON_INVESTABLE_SHEET_TITLE,
    text: NON_INVESTABLE_SHEET_SUB_TEXT,
  },
  {
    kind: CATEGORY,
    list: 'top_ranked_and_not_recommended',
    heading: 'Category not recommended',
    title: CATEGORY_SHEET_TITLE,
    text: CATEGORY_SHEET_SUB_TEXT,
  },
  {
    kind: FUND,
    list: 'not_recommended',
    heading: 'Funds not recommended',
    title: FUND_SHEET_TITLE,
    text: FUND_SHEET_SUB_TEXT,
  },
] as const;

/** Which of the SIPs' funds are no longer recommended, and why. */
export function SipHealthReport({navigation}: ScreenProps<'sip_health_report'>) {
  const dispatch = useAppDispatch();
  const {sipDetails, hasFailed, load} = useSipDetails();
  const list = useAppSelector(state => state.transactions.allTransactions);
  const [explained, setExplained] = useState('');
  useOnMount(() => InsightEvents.onLoad.insightsDetailViewPv('SIP Health'));
  useOnFocus(() => {
    if (!list) dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  });

  if (!sipDetails)
    return (
      <AppLayout hideScreenTitle {...WHITE_HEADER}>
        {hasFailed && <FailedLoad what="your SIPs" onRetry={load} />}
      </AppLayout>
    );

  const summary = getSipSummary(sipDetails);
  const found = findUnhealthyFunds(list?.transactions);
  const fix = {
    label: found.unhealthy_instructions_count > 1 ? `${FIX_SIP}s` : FIX_SIP,
    testID: 'card-cta',
    onPress: () =>
      navigation.navigate('transactions_screen', {
        refreshTransaction: true,
        doNotInitializeAllTransaction: true,
        sipHealthAdvisory: true,
      }),
  };
  return (
    <AppLayout
      hideScreenTitle
      {...WHITE_HEADER}
      contentContainerStyle={a.gap24}
      footerSection={
        summary.state === UNHEALTHY && <KvFooterButton alignment="column" buttonActions={[fix]} />
      }
    >
      <Summary {...summary} />
      {GROUPS.map(({kind, list, heading}) => (
        <UnhealthyFunds key={kind} heading={heading} orders={found[list]} onWhy={() => setExplained(kind)} />
      ))}
      <InsightSection title="What is SIP fund check?">
        <Prose>
          It is important to ensure that your SIPs are going into Kovantra Recommended funds for FY'25.
        </Prose>
        <Prose>
          These funds are scientifically selected by our proprietary algorithm and expert advisors to ensure
          that our clients' long-term wealth creation stays on track.As our Recommended fund list is refreshed
          every April, it's important to ensure that your new SIPs are alloted to funds recommended for the
          current financial year.
        </Prose>
      </InsightSection>
      {GROUPS.map(({kind, title, text}) => (
        <ExplainerSheet key={kind} title={title} open={explained === kind} onDismiss={() => setExplained('')}>
          {kind === CATEGORY ? (
            <Prose onPress={() => openUrl(FUND_RECOMMENDATION_PAGE_URL)}>
              {`${text} `}
              <KvSize15Weight440 isParagraph color={TypographyColors.primary}>
                Learn why?
              </KvSize15Weight440>
            </Prose>
          ) : (
            <Prose>{text}</Prose>
          )}
        </ExplainerSheet>
      ))}
    </AppLayout>
  );
}

const Summary = ({pill, amount, color, total, line, ring}: ReturnType<typeof getSipSummary>) => (
  <View testID="sip-health-report-header" style={[a.edgeToEdge, a.bgWhite, a.px20, a.pt14, a.pb28, a.gap24]}>
    <View style={[a.flexRowVerticalCenter, a.gap12]}>
      <View accessible role="heading" style={a.flexShrinkOne}>
        <KvSize25Weight600 isParagraph>{SIP_FUND_CHECK}</KvSize25Weight600>
      </View>
      {pill}
    </View>
    <View style={a.gap6}>
      <KvSize25Weight600 color={color}>
        {amount}
        <KvSize15Weight440 color={TypographyColors.weak}>
          {` /${amountToString(total, {precision: 2, withSpace: true})}`}
        </KvSize15Weight440>
      </KvSize25Weight600>
      <Caption>{line}</Caption>
    </View>
    <KvDoughnutChart {...SMALL_RING} {...ring} width={164} height={164} radius={82} innerRadius={62} />
  </View>
);

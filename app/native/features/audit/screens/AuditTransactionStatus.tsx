import {useFocusEffect} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {useDeviceBackHandler} from '#/components/useStepBack';
import {PERCENT_MULTIPLIER} from '#/domain/numbers';
import {joinWords} from '#/domain/utilities';
import {openExternalLink} from '#/services/analytics/urls';
import {AppConfig, CUSTOMER_CARE_PHONE_NUMBER} from '#/services/config';
import {useOnFocus, useStackNavigation} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {investorNameOf} from '../account';
import {AmountCard} from '../components/AmountCard';
import {AuditTransactionFailure, hasTriedEnough} from '../components/AuditTransactionFailure';
import {AuditTransactionStatusCard} from '../components/AuditTransactionStatusCard';
import {NoteSheet} from '../components/NoteSheet';
import {auditEvents} from '../events';
import {plansOf} from '../figures';
import {orderDayOf} from '../orders/payloads';
import type {RebalanceInfo} from '../records';
import {getPortfolioAuditSlice, pendingActionsCount} from '../selectors';

const STAGGERING_ARTICLE =
  '/blog/staggered-investments-how-we-help-you-invest-amounts-beyond-your-bank-mandate-limit/';
const WHY_FAILED = 'Why has this failed?';

/** The result of an order. The only way on is home. */
export function AuditTransactionStatus({route}: ScreenProps<'audit_success'>) {
  const isInternal = isSet(route.params?.internal);
  const order = useAppSelector(state => getPortfolioAuditSlice(state).lastOrder);
  return order && order.investorId === route.params?.memberId ? (
    <Status record={order} isInternal={isInternal} />
  ) : (
    <GoHome />
  );
}

type Props = {record: RebalanceInfo; isInternal: boolean};

function outcomeOf(succeeded: number, failed: number) {
  if (succeeded) return failed ? 'partial_success' : 'complete_success';
  return failed ? 'complete_failure' : '';
}

function Status({record, isInternal}: Props) {
  const navigation = useStackNavigation();
  const {successOfferings = [], failedOfferings = [], retryCount} = record;
  const name = useAppSelector(state => investorNameOf(state, record.investorId));
  const hasPending = useAppSelector(state => pendingActionsCount(state) > 0);
  const [succeeded, failed] = [successOfferings.length, failedOfferings.length];
  const needsSupport = !succeeded && hasTriedEnough(retryCount);

  useFocusEffect(useDeviceBackHandler(() => {}));
  useOnFocus(() => {
    auditEvents.auditTransactionStatus.onLoad('Portfolio Health Transaction Status PV', {
      failed_plans: failedOfferings,
      success_plans: successOfferings.map(({offeringCode}) => offeringCode),
      status_of_instruction_placed: outcomeOf(succeeded, failed),
      success_rate: succeeded && (succeeded / (succeeded + failed)) * PERCENT_MULTIPLIER,
      exit_amount: record.totalAmountForReview,
      managed_by: isInternal ? 'internal' : 'external',
      account_type: isInternal ? 'kovantra' : 'external',
    });
  });

  return (
    <AppLayout
      title="Transaction Status"
      footerSection={
        <KvFooterButton
          alignment="column"
          buttonActions={[
            {
              label: 'Contact Us',
              variant: 'tertiary',
              testID: 'contact-us',
              hide: !needsSupport,
              onPress: () => openExternalLink(`tel:${CUSTOMER_CARE_PHONE_NUMBER}`),
            },
            {
              label: hasPending ? 'See Other Recommendations' : 'View Portfolio Health',
              variant: succeeded || needsSupport ? 'primary' : 'tertiary',
              testID: 'see-other-recommendations',
              onPress: () => navigation.reset({index: 0, routes: [{name: 'home'}]}),
            },
          ]}
        />
      }
    >
      <View testID="text-audit-transaction-name" style={atomicStyles.px8}>
        <Remark>{`For ${name} under ${isInternal ? 'kovantra' : 'external'} investments.`}</Remark>
      </View>
      {succeeded ? (
        <Steps record={record} isInternal={isInternal} />
      ) : (
        <AuditTransactionFailure failedOfferings={failedOfferings} retryCount={retryCount} />
      )}
    </AppLayout>
  );
}

function Steps({record, isInternal}: Props) {
  const {successOfferings = [], failedOfferings = []} = record;
  const [isFailureOpen, setIsFailureOpen] = useState(false);
  const [isStaggeringOpen, setIsStaggeringOpen] = useState(false);
  const [today] = useState(() => new Date().toISOString());
  const failedPlans = failedOfferings.flatMap(
    code => plansOf(record).find(({offering}) => offering === code) ?? [],
  );

  const outcome = failedOfferings.length
    ? {
        subTitle: `Successful for ${successOfferings.length} plans. Failed for ${failedOfferings.length} plans.`,
        ctaLabel: WHY_FAILED,
        ctaHandler: () => setIsFailureOpen(true),
      }
    : {subTitle: 'Successful for all plans'};
  const staggering = successOfferings.some(({hasStaggeredInstruction}) => hasStaggeredInstruction) && {
    subTitle:
      'Since the reinvestment amount exceeds your mandate, your reinvest request will be split into 2 investments.',
    ctaLabel: 'Know more',
    ctaHandler: () => setIsStaggeringOpen(true),
  };
  const readOn = () => openExternalLink(AppConfig.ORRINDALE_DOMAIN + STAGGERING_ARTICLE);

  return (
    <>
      {!isInternal && (
        <AuditTransactionStatusCard
          {...outcome}
          heading="For Switch"
          showIcon
          title="Switch Request Placed"
          // What follows the switch may have been ordered days later.
          createdDate={record.switchDate ? orderDayOf(record.switchDate) : today}
          daysToComplete={2}
          expectedCompletionLabel="Expected Switch Completion"
        />
      )}
      <AuditTransactionStatusCard
        {...outcome}
        heading="For Exit"
        showIcon={isInternal}
        title="Withdraw Request Placed"
        createdDate={isInternal ? today : record.withdrawalDate}
        daysToComplete={2}
        expectedCompletionLabel="Expected Withdrawal Completion"
      />
      <AuditTransactionStatusCard
        {...(staggering || outcome)}
        heading="For Reinvestment"
        showIcon={false}
        title="Investment Request Placed"
        createdDate={record.reinvestmentDate}
        daysToComplete={3}
        expectedCompletionLabel="Expected Investment Completion"
      />
      <NoteSheet
        open={isStaggeringOpen}
        onDismiss={() => setIsStaggeringOpen(false)}
        title="What is staggering?"
        text="Staggered investments within Kovantra are a way of dividing your investment amount into multiple instructions that are spread over time. This helps you invest beyond your bank mandate limit without creating multiple folios and avoid order cancellation."
        footer={
          <KvFooterButton buttonActions={[{label: 'Know More', variant: 'tertiaryLight', onPress: readOn}]} />
        }
      />
      <NoteSheet
        open={isFailureOpen}
        onDismiss={() => setIsFailureOpen(false)}
        title={WHY_FAILED}
        text={`Due to a technical issue at our end, exit and reinvest transactions under ${joinWords(failedPlans.map(({offeringName}) => offeringName))} have failed. Note that transactions under all other plans are successfully placed. Please contact us for assistance.`}
      >
        {failedPlans.map(({offering, offeringName, exitFunds}) => (
          <View key={offering} style={atomicStyles.gap8}>
            <View style={atomicStyles.px8}>
              <KvSize16Weight520 isParagraph>{offeringName}</KvSize16Weight520>
            </View>
            {exitFunds
              .filter(({isSelected}) => isSelected)
              .map(fund => (
                <AmountCard
                  key={`${fund.folioNumber}-${fund.fundCode}`}
                  id="recommend-exit"
                  isLightBackground
                  fund={fund}
                  action="Exiting"
                  amount={fund.exitAmount}
                />
              ))}
          </View>
        ))}
      </NoteSheet>
    </>
  );
}

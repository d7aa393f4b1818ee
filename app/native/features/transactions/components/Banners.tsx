import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {DD_MMM_YYYY} from '#/domain/dates';
import {formatInIndia} from '#/domain/indianTime';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {useRead} from '#/state/store';
import {
  EXTEND_SIP_INFO,
  PAYNOW,
  RENEW_SIP,
  RETRY,
  SIP_SUCCESSFULLY_SCHEDULED,
  UPDATE_FUND_RECOMMENDATIONS,
} from '../constants';
import {planPropertiesOf, transactionEvents} from '../events';
import {isStatusMode} from '../hooks/useTransaction';
import type {TransactionActions} from '../hooks/useTransactionActions';
import type {DetailsParams} from '../params';
import {isPayable, isSipHealthly, showSIPFailureCard, type TransactionView} from '../view';

type Props = {
  record: TransactionRecord;
  view: TransactionView;
  params: DetailsParams;
  actions: TransactionActions;
};

type Banner = {
  type: string;
  testID: string;
  title: string;
  description: string;
  isShown: boolean;
  action: () => void;
  color?: string;
};

/** What a transaction needs of its investor. */
export function Banners({record, view, params, actions}: Props) {
  const hasOutdatedFunds = useRead(() => isSipHealthly(record));
  const banners: Banner[] = [
    {
      type: RETRY,
      testID: 'retry-banner',
      title: 'Your Investment failed',
      description: "Retry now and ensure you're on track.",
      isShown: view.canRetry,
      action: actions.onRetry,
    },
    {
      type: PAYNOW,
      testID: 'pay-now-banner',
      title: 'Payment Pending',
      description: `Pay now for your investment on ${formatInIndia(view.transactionOn, DD_MMM_YYYY) ?? ''}`,
      isShown: isPayable(view),
      action: () => actions.sipViaPgHandler('In Page'),
    },
    {
      type: RENEW_SIP,
      testID: 'renew-sip-banner',
      title: 'Extend your SIP',
      description: 'Your SIP is coming to an end. Extend SIP to stay on track with your wealth journey.',
      isShown: view.isSIPInstruction && params.status === EXTEND_SIP_INFO,
      action: () => actions.onModifyTransaction(),
    },
    {
      type: UPDATE_FUND_RECOMMENDATIONS,
      testID: 'update-rund-recommendations',
      title: 'Update fund recommendations',
      description: 'with the latest recommended funds',
      isShown: hasOutdatedFunds || (view.isSIPInstruction && !!params.fundRecoBanner),
      action: () => actions.onModifyTransaction({updateRecommendation: true}),
    },
    {
      type: SIP_SUCCESSFULLY_SCHEDULED,
      testID: 'failed-sip-pg-instruction',
      title: 'SIP successfully scheduled',
      description: 'Your payment attempt failed however we have scheduled your SIP.',
      isShown: showSIPFailureCard(record, isStatusMode(params), params),
      action: actions.redirectToScheduledSIPDetails,
      color: baseColors.orange_600,
    },
  ];

  function onBannerClick({action, type}: Banner) {
    action();
    transactionEvents.transactionDetailsScreen.onBannerClick('Banner Click', {
      banner_click_type: type,
      ...planPropertiesOf(record),
    });
  }

  return banners
    .filter(({isShown}) => isShown)
    .map(banner => <BannerCard key={banner.type} banner={banner} onPress={() => onBannerClick(banner)} />);
}

const BannerCard = ({banner, onPress}: {banner: Banner; onPress: () => void}) => (
  <KvPressable
    role="button"
    testID={banner.testID}
    onPress={onPress}
    style={[
      atomicStyles.flexRowVerticalCenter,
      atomicStyles.gap8,
      atomicStyles.pa16,
      atomicStyles.br12,
      atomicStyles.bgWhite,
    ]}
  >
    <View style={[atomicStyles.alignSelfStart, atomicStyles.pt2]}>
      <ErrorSolid width={18} height={18} fill={banner.color ?? baseColors.red_600} />
    </View>
    <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
      <KvSize16Weight520 isParagraph>{banner.title}</KvSize16Weight520>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {banner.description}
      </KvSize15Weight440>
    </View>
    <ChevronRight />
  </KvPressable>
);

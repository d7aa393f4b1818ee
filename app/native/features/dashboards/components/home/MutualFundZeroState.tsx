import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {screen} from '#/components/screen';
import {ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {isUSCanadaUser} from '#/domain/members';
import {ELSS} from '#/domain/offeringConstants';
import {TileCard} from '#/features/advisory/components/TileCard';
import {ExploreMutualFundsSection} from '#/features/fund-research/components/ExploreMutualFundsSection';
import {setGlobalSearchUserProperty} from '#/features/fund-research/events';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import {PlotlineWidget} from '#/services/analytics/widgets';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {useAppSelector} from '#/state/store';
import {setZeroStateExploreFundUserProperty, setZeroStateRecommendedFundUserProperty} from '../../events';
import {useCoveredHome} from '../../hooks/useHome';
import {useIsInvestEnabled, usePrimaryAccount} from '../../hooks/usePrimaryAccount';
import {useTransactionsShown} from '../../hooks/useTransactions';
import {AuditWealthEntryCard} from '../AuditWealthEntryCard';
import {FinancialPlanNudge} from '../FinancialPlanNudge';
import {PersonalisedRecommendationsCard} from '../PersonalisedRecommendationsCard';
import {TransactionSection} from '../TransactionSection';
import {WatchlistSection} from '../WatchlistSection';
import {FundSearch} from './FundSearch';
import {HomePage} from './HomePage';
import {MyFunds} from './MyFunds';
import {Surveys} from './Surveys';
import {ToDos} from './ToDos';

// Its wheel brings all of the animations' code, which a start would otherwise run before it shows home.
const SIPCalculator = screen(() => import('../SIPCalculator').then(module => module.SIPCalculator));

/** Home of a family without mutual funds. It leads to a first investment. */
export function MutualFundZeroState() {
  useCoveredHome();
  const {invest} = useInvest();
  const hasTransactions = useTransactionsShown(true);
  const isInvestEnabled = useIsInvestEnabled();
  // Taxpayers in the US and Canada can't use the audit.
  const isAbroad = useAppSelector(state => isUSCanadaUser(state.user.memberDetails?.id));
  const hasCalculator = useRemoteValue('exp_sip_calc', 'boolean') || !IS_PRODUCTION;

  useEffect(() => {
    setZeroStateExploreFundUserProperty();
    setZeroStateRecommendedFundUserProperty();
    setGlobalSearchUserProperty();
  }, []);

  return (
    <HomePage
      hero={
        <>
          <FundSearch />
          <Welcome />
        </>
      }
    >
      <ToDos />
      <PlotlineWidget id="mutual_funds_widget_3" />
      <FinancialPlanNudge />
      <PersonalisedRecommendationsCard />
      {hasTransactions && <TransactionSection />}
      {isInvestEnabled && <ExploreMutualFundsSection />}
      <View style={styles.rule} />
      <TileCard
        title={
          <KvSize16Weight520 isParagraph>
            {'Save up to ₹\u00a01,50,000 every year on taxes.'}
          </KvSize16Weight520>
        }
        description={
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            Explore best ELSS funds
          </KvSize15Weight440>
        }
        illustration={imageAssets.elssFunds}
        imageStyle={styles.taxPicture}
        ctaNavigation={() =>
          invest({recommended: RECOMMENDED_PREFILL, offeringCode: ELSS, offeringTemplate: ELSS})
        }
      />
      {!isAbroad && <AuditWealthEntryCard isZeroState />}
      {hasCalculator && <SIPCalculator />}
      <WatchlistSection />
      <MyFunds />
      <Surveys />
    </HomePage>
  );
}

const {activated, in_progress} = ProductAccountRegistrationStatus;

/** Greets the investor with the next step towards an investment. */
function Welcome() {
  const navigation = useNavigation();
  const {navigateToInvest} = useInvest();
  const {memberId, status, hasPan} = usePrimaryAccount();

  const register = () =>
    navigation.navigate('complete_registration', {
      memberId,
      registrationStatus: status,
      flow: 'mf_zero_state',
    });
  const [phrase, label, go] = !hasPan
    ? ['hero_no_action', 'Create Account', register]
    : status === activated || status === in_progress
      ? ['hero_r2i', 'Start Investing', navigateToInvest]
      : ['hero_initiated', 'Complete Signup', register];
  const greeting = useRemoteValue(phrase, 'string');
  return (
    <View style={styles.welcome}>
      <View accessible role="heading" style={styles.phrase}>
        <KvSize20Weight600 isParagraph textAlign="center" color={TypographyColors.white}>
          {greeting || 'Welcome to Kovantra'}
        </KvSize20Weight600>
      </View>
      <KvButton variant="tertiaryLight" testID="button-invest" onPress={go}>
        {label}
      </KvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  welcome: {gap: 24, paddingHorizontal: 12, paddingTop: 36, paddingBottom: 24},
  phrase: {width: 250, alignSelf: 'center'},
  rule: {height: 1, backgroundColor: baseColors.gray_300},
  taxPicture: {alignSelf: 'flex-end', maxWidth: 142, maxHeight: 88, marginRight: -16, marginBottom: -16},
});

import {View} from 'react-native';
import {Grid} from '#/components/icons/Grid';
import {PaymentGrayBg} from '#/components/icons/PaymentGrayBg';
import {PuzzlePiece} from '#/components/icons/PuzzlePiece';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getUserLeadId} from '#/domain/members';
import {shareText} from '#/platform/share';
import {attribution} from '#/platform/vendors/attribution';
import {setAppsFlyerOneLinkID} from '#/services/analytics/attribution';
import {logAmplitudeEvent} from '#/services/analytics/productAnalytics';
import {AppConfig, INVITE_LINK_TEMPLATE_ID, REFERRAL_LINK_HOST} from '#/services/config';
import {isImpersonated} from '#/services/impersonation';
import {guardPerson} from '#/state/guard';
import {useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector, useRead} from '#/state/store';
import {PageIntro} from '../components/PageIntro';
import {TrustCard} from '../components/TrustCard';
import {profileEvents} from '../events';
import {getTrustMarkers, setReferralLink} from '../referralSlice';

const BUTTON_TEXT = 'Refer a Friend';
const BUTTON_TEST_ID = 'button-refer';

const SHARE_TITLE = 'Receive the joy of good wealth management with Kovantra';
const SHARE_MESSAGE =
  "Kovantra, India's most trusted digital wealth manager, is helping me manage my wealth with critical insights, personalised portfolios and quarterly reviews. Get started today.";
const PLAIN_LINK = `${AppConfig.ORRINDALE_DOMAIN}/download-app?utm_source=referral&utm_medium=link&utm_campaign=user_referral`;

const BENEFITS = [
  [
    PaymentGrayBg,
    'icon-ease',
    'Personalised Recommendations',
    'Based on their risk profile, expert insights and unbiased fund selection.',
  ],
  [
    PuzzlePiece,
    'icon-personalised',
    'Periodic Reviews',
    'Quarterly portfolio reviews and timely course corrections.',
  ],
  [Grid, 'icon-periodic', 'Easy Management', 'Their entire family’s investments, in one place.'],
] as const;

async function createLink(leadId: string) {
  try {
    setAppsFlyerOneLinkID(INVITE_LINK_TEMPLATE_ID);
    return await attribution.inviteLink({
      channel: 'app',
      campaign: 'referral',
      brandDomain: REFERRAL_LINK_HOST,
      customerID: leadId,
      userParams: {deep_link_sub1: leadId, af_sub1: leadId},
    });
  } catch (error) {
    logAmplitudeEvent('Something Went Wrong Error', {
      error_message: 'AppsFlyer Referral Failure',
      error_log: error,
    });
    return PLAIN_LINK;
  }
}

export function Referral() {
  const {trustMarkers, referralLink, isReferralLoading, isTrustMarkerLoading} = useAppSelector(
    ({referral}) => referral,
  );
  // A manager gets no link, and so waits for none.
  const isManager = useRead(isImpersonated);
  const isLoading = isTrustMarkerLoading || (isReferralLoading && !isManager);

  useOnMount(() => {
    profileEvents.common.onLoad('Refer Kovantra PV');
    const isSamePerson = guardPerson();
    if (!isManager && !referralLink)
      createLink(getUserLeadId()).then(link => isSamePerson() && dispatch(setReferralLink(link)));
    dispatch(getTrustMarkers());
  });

  function share() {
    profileEvents.common.onClick('Refer A Friend Click');
    const options = {dialogTitle: SHARE_TITLE, subject: SHARE_TITLE};
    shareText(`${SHARE_MESSAGE}\n${referralLink}`, SHARE_TITLE, options).catch(() => {});
  }

  return (
    <AppLayout
      title="Refer a friend"
      headerBackgroundColor={baseColors.white}
      headerTransparent={false}
      noHeaderMargin
      footerSection={
        <KvFooterButton
          buttonActions={[
            {label: BUTTON_TEXT, testID: BUTTON_TEST_ID, disabled: isManager, isLoading, onPress: share},
          ]}
        />
      }
    >
      <View style={[a.bgWhite, a.px12, a.mb16, {marginHorizontal: -12}]}>
        <PageIntro>Gift your friends a boost of confidence - about their investments.</PageIntro>
      </View>
      {(isLoading || !!trustMarkers?.customers) && <TrustCard markers={trustMarkers} isLoading={isLoading} />}
      <View style={[a.bgWhite, a.cardRadius, a.pa16, a.gap24, a.mt16]}>
        {BENEFITS.map(([Icon, testID, title, description]) => (
          <View key={title} style={[a.flexRow, a.gap12]}>
            <View testID={testID}>
              <Icon width={44} height={44} />
            </View>
            <View style={[a.flexOne, a.gap4]}>
              <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
              <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize15Weight440>
            </View>
          </View>
        ))}
      </View>
    </AppLayout>
  );
}

/*
 * Explains the e-sign to the investor and opens the agreement. One handler, `signNow`, asks the
 * service for the agreements, lets `agreementToOpen` choose one and replaces this screen with a
 * web page for its address. The footer button runs it, and so does the mount if the investor came
 * from a webinar. Closing the screen leads home instead of to the step before.
 */
import {View} from 'react-native';
import {GreyCheck} from '#/components/icons/GreyCheck';
import {PanDetails} from '#/components/icons/PanDetails';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {KvTimeline} from '#/components/primary/vantile/timeline/KvTimeline';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {getAdvisoryAgreementDetails} from '#/features/portfolio/user/userActions';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {agreementToOpen} from '../agreements';
import {advisoryEvents, getSubscriptionSource, setPlanUserProperties} from '../events';
import {useLoaderText} from '../hooks/useLoaderTexts';
import {useSteps} from '../hooks/useSteps';
import {getPlanLabel} from '../plans';

/**
 * Built once at module load, as the steps depend on neither props nor state, so each render passes
 * the same array to the timeline.
 */
const STEPS = [
  {Icon: PanDetails, title: 'Enter Aadhaar & OTP', description: 'To establish and verify your identity'},
  {Icon: GreyCheck, title: 'E-sign', description: 'Review & sign the digital agreement'},
].map(({Icon, title, description}) => ({
  icon: <Icon width={44} height={44} />,
  content: (
    <View>
      <KvSize16Weight520 isParagraph>{title}</KvSize16Weight520>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {description}
      </KvSize15Weight440>
    </View>
  ),
}));

export function AdvisoryAgreement({navigation, route: {params}}: ScreenProps<'advisory_agreement'>) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const {goHome} = useSteps();
  const user = useAppSelector(state => state.user.userDetailsResponse);
  useStepBack({left: 'close', onBack: goHome});

  // `isCurrent` tells after the request whether this screen may still act, and `isAsking` controls
  // the loader's text below.
  const [signNow, isAsking] = useOnePress(async isCurrent => {
    // Sent before the checks, so a press is counted even if no agreement can be opened.
    advisoryEvents.onClick.riaAdvisoryAgreementSignClick();
    // The profile may not be loaded yet, and the request needs the user's id.
    if (!user?.id) return;
    const result = await dispatch(getAdvisoryAgreementDetails({id: user.id}));
    // Nothing may be shown or replaced once the investor has moved on, because `replace` would
    // then act on a flow they have left.
    if (!isCurrent() || !getAdvisoryAgreementDetails.fulfilled.match(result)) return;
    // The route's `member_id` is optional and is passed on as it is. Without a matching agreement
    // the investor stays here and can press again.
    const agreement = agreementToOpen(result.payload.data, params?.member_id);
    if (!agreement)
      return toast({message: 'Your agreement is not ready yet. Please try again later.', position: 'top'});
    const {url: uri, member_id} = agreement;
    // Replaces the screen instead of pushing a new one, so going back from the signing page
    // doesn't return here. The `member_id` passed on is the chosen agreement's, not the one from
    // the route.
    navigation.replace('landing_page', {uri, openInApp: true, onCloseGoRiaAgreementStatus: true, member_id});
  });
  useLoaderText(isAsking, 'Redirecting ...');

  // Works with the profile as it was at the first render. If that is missing, `getPlanLabel` gives
  // the direct plan's label, since an absent fee mode counts as direct. For a webinar the signing
  // starts without a press, after the page view has been sent, and it also sends the event for the
  // click.
  useOnMount(() => {
    const source = getSubscriptionSource();
    advisoryEvents.onLoad.riaAdvisoryAgreementPV(source);
    setPlanUserProperties(getPlanLabel(user?.subscription));
    if (source === 'webinar') signNow();
  });

  return (
    <AppLayout
      title="Advisory agreement e-sign"
      footerSection={
        <View style={a.gap16}>
          <KvSize14Weight440 textAlign="center" color={TypographyColors.weak}>
            You'll be redirected to SETU portal
          </KvSize14Weight440>
          <KvFooterButton
            buttonActions={[
              {label: 'E-Sign Now', testID: 'label-e-sign-advisory-agreement', onPress: signNow},
            ]}
          />
        </View>
      }
    >
      <View style={[a.px8, a.pb28]}>
        <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
          As per SEBI regulations, you need to e-sign an agreement to receive financial advice from an
          investor advisor like us.
        </KvSize15Weight440>
      </View>
      <View style={[a.bgWhite, a.cardContainer]}>
        <KvTimeline timelineContent={STEPS} borderWidth={0.5} />
      </View>
    </AppLayout>
  );
}

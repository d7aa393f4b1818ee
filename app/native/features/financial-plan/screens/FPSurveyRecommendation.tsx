import {LinearGradient} from 'expo-linear-gradient';
import {Image, StyleSheet, View} from 'react-native';
import {KovantraLogoWithoutVuvoreve} from '#/components/icons/KovantraLogoWithoutVuvoreve';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize14Weight460,
  KvSize14Weight520,
  KvSize15Weight520,
  KvSize18Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {amountToString} from '#/domain/amounts';
import {firstMember} from '#/domain/members';
import {Faqs} from '#/features/offerings/components/Faqs';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {useColumnSize} from '#/platform/column';
import {openExternalLink} from '#/services/analytics/urls';
import {BHARAT_SURE_REDIRECTION_URL} from '#/services/config';
import {setContactUsModalOpen} from '#/state/contactUsSlice';
import {useOnMount} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {insuranceSurveyEvents} from '../events';
import {useOpenPlan} from '../hooks/useOpenPlan';
import {useSkip} from '../hooks/useSkip';
import {RECOMMENDED_COVERAGE} from '../insurance/constants';
import {INSURANCE_FAQS} from '../insurance/faqs';
import {Laurel} from '../insurance/Laurel';
import {householdPremium} from '../insurance/premiums';
import {StarHeading} from '../insurance/StarHeading';
import {WhatDoYouGetWithPlan} from '../insurance/WhatDoYouGetWithPlan';
import {financialPlanStyles} from '../styles';

const HEADER = {headerTitle: 'Recommendation'};

/** The recommended group health insurance, with the premium for this household. */
export function FPSurveyRecommendation() {
  useStepBack({canSwipe: false});
  useSkip(useOpenPlan());
  useOnMount(() => insuranceSurveyEvents.onLoad.fpInsurnaceRecommendationPV());

  function buy() {
    insuranceSurveyEvents.onClick.fpInsurancePurchaseClick();
    openExternalLink(BHARAT_SURE_REDIRECTION_URL);
  }

  return (
    <AppLayout hideScreenTitle customNavigationOptions={HEADER}>
      <View style={[a.bgWhite, a.br12, a.overflowHidden, a.pa16, a.mt8]}>
        <LinearGradient colors={[baseColors.chromatic, baseColors.white]} style={styles.band} />
        <View style={styles.badge}>
          <Image source={imageAssets.starBadge} style={{width: 20, height: 20}} />
        </View>
        <Terms />
        <KvButton testID="marital-status-footer" onPress={buy}>
          Buy Insurance
        </KvButton>
        <Laurel>
          <KovantraLogoWithoutVuvoreve />
          <KvSize14Weight520 keepsSize color={TypographyColors.orange}>
            EXCLUSIVE
          </KvSize14Weight520>
          <KvSize14Weight520 keepsSize color={TypographyColors.orange}>
            GROUP INSURANCE
          </KvSize14Weight520>
        </Laurel>
        <View style={[a.bgRed50, a.br12, a.px12, a.py16, a.gap8]}>
          <StarHeading>What makes this a must-have</StarHeading>
          <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.base}>
            We've negotiated an exclusive deal, only for Kovantra customers.
          </KvSize14Weight440>
        </View>
        <Partners />
        <Contact />
      </View>
      <WhatDoYouGetWithPlan />
      <Faqs faq={INSURANCE_FAQS} sectionHeading="Got Questions?" />
    </AppLayout>
  );
}

function Terms() {
  const premium = useAppSelector(state =>
    householdPremium(getStoredAnswers(state), firstMember(state)?.date_of_birth),
  );
  const coverage = amountToString(RECOMMENDED_COVERAGE, {
    withSymbol: true,
    withSpace: true,
    truncateZeros: true,
    unitInWord: true,
  });
  return (
    <View style={[a.flexRow, a.flexWrap, a.justifyContentSpaceBetween, a.mt20, a.mb24, {rowGap: 12}]}>
      {premium !== undefined && (
        <>
          <View style={a.gap12}>
            <KvSize25Weight600>
              <SAmount testID="yearly-premium">{premium}</SAmount>
            </KvSize25Weight600>
            <KvSize14Weight460 color={TypographyColors.weak}>Yearly Premium</KvSize14Weight460>
          </View>
          <View style={[a.bgGray300, {width: 1}]} />
        </>
      )}
      <View style={[a.gap12, premium === undefined ? a.alignItemsStart : a.alignItemsEnd]}>
        <KvSize25Weight600>{coverage}</KvSize25Weight600>
        <View style={[a.pb2, a.borderBottomGray700]}>
          <KvSize14Weight460 color={TypographyColors.weak}>Total Coverage</KvSize14Weight460>
        </View>
      </View>
    </View>
  );
}

function Partners() {
  const logo = {width: useColumnSize().width / 4, height: 24};
  return (
    <View style={[a.alignItemsCenter, a.gap12, a.py24]}>
      <KvSize14Weight440 color={TypographyColors.weak}>In partnership with</KvSize14Weight440>
      <View style={[a.flexRow, a.gap16]}>
        <Image source={imageAssets.bharatSure} resizeMode="contain" style={logo} />
        <Image source={imageAssets.careHealth} resizeMode="contain" style={logo} />
      </View>
    </View>
  );
}

const Contact = () => (
  <View style={[a.flexRowVerticalCenter, a.gap12, a.borderTopGray, a.pt20]}>
    <View style={[a.flexOne, a.alignItemsStart]}>
      <KvSize18Weight600 isParagraph>Have Questions?</KvSize18Weight600>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        We're here to help just reach out!
      </KvSize14Weight440>
      <KvPressable role="button" style={a.py14} onPress={() => dispatch(setContactUsModalOpen(true))}>
        <KvSize15Weight520 color={TypographyColors.primary}>Reach out to us</KvSize15Weight520>
      </KvPressable>
    </View>
    <Image source={imageAssets.mobileHand} resizeMode="contain" style={financialPlanStyles.spot} />
  </View>
);

const styles = StyleSheet.create({
  band: {position: 'absolute', top: 0, left: 0, right: 0, height: 90},
  badge: {
    width: 32,
    height: 32,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.rusty_orange,
  },
});

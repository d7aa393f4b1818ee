import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {RecommendedStar} from '#/components/icons/RecommendedStar';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvRadioCardGroup} from '#/components/primary/vantile/choices/KvRadioCardGroup';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import {Faqs} from '#/features/offerings/components/Faqs';
import {WhySeparatePlan} from '#/features/offerings/intro/WhySeparatePlan';
import {
  PRICING_PLANS_FAQ,
  PRICING_PLANS_FAQ_EXISTING_CLIENTS,
  VIEW_ALL_FAQ_URL,
} from '#/features/offerings/pricingFaqs';
import {useWealth} from '#/features/portfolio/hooks';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {quietly} from '#/services/quietly';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {PricingPlanTypes, SOMETHING_WENT_WRONG} from '../constants';
import {advisoryEvents, setPlanUserProperties} from '../events';
import {useSubscriber} from '../hooks/useSubscriber';
import {
  getIsPricingPageAlternateActive,
  getPlanLabel,
  getPreselectedPlan,
  REGULAR_PLAN_REQUEST,
} from '../plans';
import {
  PRICING_PLANS,
  PRICING_PLANS_ADVANTAGES,
  PRICING_PLANS_BENEFITS,
  PROVIDER_COMPANY,
  VIEW_ALL_BENEFITS_URL,
} from '../pricingContent';
import {reloadAfterMove} from '../reload';
import {getStepToResume} from '../steps';
import {PricingTable} from './PricingTable';

type Props = {
  showPricingPageModal: boolean;
  setShowPricingPageModal: (isShown: boolean) => void;
  /** With `isModal`, called after the regular plan was chosen, instead of going home. */
  handleRegularContinue?: () => void;
  isModal?: boolean;
};

const CARDS = PRICING_PLANS.map(({key, label, subLabel, price}) => ({
  key,
  label,
  subLabel,
  price: Number(String(price).replaceAll(',', '')),
}));

/** The sheet in which a plan is chosen. It covers the screen that asks for the choice. */
export function PricingPageModal({
  showPricingPageModal,
  setShowPricingPageModal,
  handleRegularContinue,
  isModal = false,
}: Props) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const toast = useToast();
  const params = useRoute().params as {member_id?: string} | undefined;
  const {member, memberId, subscription} = useSubscriber(params?.member_id);
  const isClient = useWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value > 0;
  const [picked, setPicked] = useState<string>();
  const current = getPlanLabel(subscription);
  const selected = picked ?? getPreselectedPlan(subscription);
  const isDirect = selected === PricingPlanTypes.direct;
  const title = isClient ? 'Change your plan' : 'Choose a plan';
  const close = () => setShowPricingPageModal(false);

  // Draw the inner sheet only after this sheet's layer exists, or it would lie below it.
  const [hasLayer, setHasLayer] = useState(false);
  useOnMount(() => {
    setHasLayer(true);
    setPlanUserProperties();
    advisoryEvents.onLoad.riaSubscriptionSelectionPV();
  });

  const [handleContinuePlan, isLoading] = useOnePress(async isCurrent => {
    setPlanUserProperties(selected);
    if (isDirect) {
      const step = getStepToResume(member, subscription);
      if (step === 'pricing_payment_page') navigation.navigate(step, {plan: selected, member_id: memberId});
      else navigation.replace(step, {member_id: memberId});
      return;
    }
    const result = await dispatch(callUpdateRegistrationDetails(REGULAR_PLAN_REQUEST));
    if (!isCurrent()) return;
    if (!callUpdateRegistrationDetails.fulfilled.match(result)) return toast({message: SOMETHING_WENT_WRONG});
    // Leaving the direct plan gives the member a new id, so more has to be reloaded.
    quietly(() =>
      subscription?.fee_mode === FEE_MODE_ADVISORY ? reloadAfterMove() : dispatch(callUserDetails()),
    );
    if (!isModal) return navigation.navigate('home');
    close();
    handleRegularContinue?.();
  });

  const top = (
    <View style={[a.flexRowVerticalCenter, a.justifyContentSpaceBetween, a.px20, a.py12]}>
      <KvSize20Weight600 isParagraph>{title}</KvSize20Weight600>
      <KvPressable role="button" hitSlop={12} onPress={close}>
        <KvSize16Weight520 color={TypographyColors.primary}>Close</KvSize16Weight520>
      </KvPressable>
    </View>
  );

  const foot = (
    <View style={a.mx12}>
      <KvRadioCardGroup
        variant="tertiary"
        options={CARDS}
        selectedOption={CARDS.find(({label}) => label === selected)}
        onClickHandler={({label}) => setPicked(label)}
      />
      <View style={[a.justifyContentCenter, a.my4, {height: 42}]}>
        <KvSize14Weight440 isParagraph textAlign="center" color={TypographyColors.low_contrast}>
          {isDirect ? '6 months in advance or 349/month\n+GST' : 'We earn a commission from AMCs'}
        </KvSize14Weight440>
      </View>
      <KvFooterButton
        buttonActions={[
          {
            label: `Continue with ${selected} Plan`,
            testID: 'label-continue-with-plan',
            disabled: selected === current && subscription?.subscription_code !== null,
            isLoading,
            onPress: handleContinuePlan,
          },
        ]}
      />
    </View>
  );

  return (
    <KvBottomSheet
      open={showPricingPageModal && hasLayer}
      onDismiss={close}
      label={title}
      hasFullHeight
      hideIndicator
      header={top}
      footer={{component: foot}}
    >
      <View style={[a.px12, a.pb24]}>
        {isClient && (
          <View style={[a.flexRowVerticalCenter, a.gap8, a.px8, a.pb16]}>
            <RecommendedStar />
            <KvSize15Weight520>Current plan: {current}</KvSize15Weight520>
          </View>
        )}
        <PricingTable
          tableData={PRICING_PLANS_BENEFITS}
          viewAllBenefitsURL={VIEW_ALL_BENEFITS_URL}
          isRemoteConfigValue={getIsPricingPageAlternateActive()}
          isAmplitudeEvent
          selectedPlan={selected}
          defaultMaxRows={7}
        />
        <WhySeparatePlan whySeparatePlanData={PRICING_PLANS_ADVANTAGES} />
        <Faqs
          faq={isClient ? PRICING_PLANS_FAQ_EXISTING_CLIENTS : PRICING_PLANS_FAQ}
          offeringDetails={null}
          sectionHeading="Got Questions?"
          viewAllFAQsURL={VIEW_ALL_FAQ_URL}
        />
        <View style={a.mt32}>
          <KvSize12Weight400 isParagraph textAlign="center" color={TypographyColors.low_contrast}>
            {PROVIDER_COMPANY.join('\n')}
          </KvSize12Weight400>
        </View>
      </View>
    </KvBottomSheet>
  );
}

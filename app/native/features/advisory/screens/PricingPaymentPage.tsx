import {useRef, useState} from 'react';
import {View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {Bulb} from '#/components/icons/Bulb';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize12Weight400,
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStepBack} from '#/components/useStepBack';
import {FEE_MODE_DISTRIBUTION} from '#/domain/accountConstants';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {quietly} from '#/services/quietly';
import type {IsCurrent} from '#/state/guard';
import {useOnFocus, useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {ADVISORY_PAYMENT_PLANS, type PaymentPlan, PricingPlanTypes} from '../constants';
import {advisoryEvents, getSubscriptionSource, setPlanUserProperties} from '../events';
import {useRevertToRegular} from '../hooks/useRevertToRegular';
import {useSteps} from '../hooks/useSteps';
import {readSubscriber, useSubscriber} from '../hooks/useSubscriber';
import {getPlanType, getUpdatedChargebeeIntegration} from '../plans';
import {getChargebeeCheckoutURL} from '../riaSlice';
import {getStepToResume, isPaid} from '../steps';

const WITH_GST = 1.18;

export function PricingPaymentPage({navigation, route: {params}}: ScreenProps<'pricing_payment_page'>) {
  const dispatch = useAppDispatch();
  const guard = useGuard();
  const {goHome, openStep} = useSteps();
  const {member, memberId, members, subscription} = useSubscriber(params?.member_id);
  const [wasPaid] = useState(() => isPaid(subscription));
  const [pickedKey, setPickedKey] = useState<string>();
  const hasBeenAtCheckout = useRef(false);
  const source = getSubscriptionSource();
  const planType =
    subscription?.subscription_code === 'hni' ? PricingPlanTypes.hni : getPlanType('', members);
  const options = (ADVISORY_PAYMENT_PLANS[planType] ?? []).slice(0, source === 'webinar' ? undefined : -1);
  const selected = options.find(({keyName}) => keyName === pickedKey) ?? options[0];

  useStepBack(params?.isFromDeeplink === false ? {onDeviceBack: goHome} : {left: 'close', onBack: goHome});
  const handleRevertPlan = useRevertToRegular();

  /**
   * Checks whether the plan is paid already, so that nobody pays twice: a payment may reach the service late.
   * If it is, goes on to the next step. Resolves with undefined if the profile can't be loaded.
   */
  async function hasPaid(isCurrent: IsCurrent) {
    if (!callUserDetails.fulfilled.match(await dispatch(callUserDetails())) || !isCurrent()) return undefined;
    const now = readSubscriber(memberId);
    const isRunning = isPaid(now.subscription);
    if (isRunning)
      openStep(wasPaid ? getStepToResume(now.member, now.subscription) : 'pricing_payment_status', memberId);
    return isRunning;
  }

  const [handleContinuePlan, isLoading] = useOnePress(async isCurrent => {
    if (!selected) return;
    setPlanUserProperties(planType);
    advisoryEvents.onClick.riaFeePaymentContinueClick(selected.keyName.charAt(0));
    if ((await hasPaid(isCurrent)) !== false) return;
    const data = {...getUpdatedChargebeeIntegration(memberId), plan_id: selected.plan_id};
    const result = await dispatch(getChargebeeCheckoutURL({api_version: '1.0', data}));
    if (!isCurrent() || !getChargebeeCheckoutURL.fulfilled.match(result)) return;
    hasBeenAtCheckout.current = true;
    navigation.navigate('direct_payment_page', {uri: result.payload.data.attributes.url, openInApp: true});
  });

  useOnMount(() => {
    setPlanUserProperties(planType);
    advisoryEvents.onLoad.riaAdvisoryAccountStatusPV(source);
    if (source === 'webinar' && member) handleContinuePlan();
  });

  // The investor may have paid, and closed the checkout before it led back to the app.
  useOnFocus(() => {
    if (hasBeenAtCheckout.current) quietly(() => hasPaid(guard.begin()));
    hasBeenAtCheckout.current = false;
  });

  if (!member) return <GoHome />;

  return (
    <AppLayout
      title="Choose subscription duration"
      footerSection={
        <View style={a.gap16}>
          <KvSize15Weight440 textAlign="center" color={TypographyColors.base}>
            <SAmount>{Math.round((selected?.price ?? 0) * WITH_GST)}</SAmount> includes 18% GST
          </KvSize15Weight440>
          <KvFooterButton
            alignment="column"
            buttonActions={[
              {
                label: 'Continue',
                testID: 'label-price-confirm-and-continue',
                isLoading,
                onPress: handleContinuePlan,
              },
              {
                label: 'Switch back to regular',
                testID: 'button-switch-back-to-regular',
                variant: 'tertiary',
                hide: subscription?.fee_mode === FEE_MODE_DISTRIBUTION,
                isLoading,
                onPress: handleRevertPlan,
              },
            ]}
          />
        </View>
      }
    >
      <View style={[a.pt12, a.pb12]}>
        <KvRadioGroup
          options={getRadioData(options)}
          selectedOption={{key: selected?.keyName}}
          onClickHandler={({key}) => setPickedKey(key)}
        />
      </View>
      <KvDividerHorizontal dividerColor={baseColors.gray_300} />
      <View style={[a.flexRow, a.gap12, a.bgGray200, a.cardContainer, a.mt24]}>
        <Bulb width={25} height={25} />
        <View style={[a.flexOne, a.gap8]}>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            To activate your subscription, a maximum autopay request of ₹ 15k will be sent to you
          </KvSize14Weight440>
          <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
            No money will be deducted without your authorisation.
          </KvSize14Weight440>
        </View>
      </View>
    </AppLayout>
  );
}

const getRadioData = (options: PaymentPlan[]) =>
  options.map(({keyName, name, savings}) => ({
    key: keyName,
    label: (
      <View style={[a.flexRowVerticalCenter, a.gap8]}>
        {!!name && <KvSize16Weight520>{name}</KvSize16Weight520>}
        {!!savings && (
          <View style={[a.bgYellowishGreen, a.br14, a.px8, a.py5]}>
            <KvSize12Weight400 color={TypographyColors.white}>{savings} Discount</KvSize12Weight400>
          </View>
        )}
      </View>
    ),
  }));

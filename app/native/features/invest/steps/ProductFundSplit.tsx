import {useRef, useState} from 'react';
import {Image, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {FieldHeading} from '#/components/primary/vantile/inputs/FieldHeading';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvDividerPill} from '#/components/primary/vantile/layout/KvDividerPill';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import type {FundSchemeRecord, UserOrder} from '#/domain/instructionForm';
import {BROOKLING} from '#/domain/offeringConstants';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {FundCard} from '#/features/funds/components/FundCard';
import {NewFundTag} from '#/features/funds/components/NewFundTag';
import {getTotalAmount} from '#/features/offerings/amounts';
import {classNameOf, getDroppedFunds, getGroupedFunds} from '#/features/offerings/fundSplit';
import {isPPG} from '#/features/offerings/principalProtection';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {InvestedFund, openFactsheet} from '../components/InvestedFund';
import {ProductInfo} from '../components/ProductInfo';
import {StrategyRow} from '../components/StrategyRow';
import {useShortInvestVariant} from '../useShortInvestVariant';
import {wizardEvents} from '../wizard/events';
import {acceptRecommendation, customiseRecommendation, updateWithRecommendation} from '../wizard/moves';
import {useForm, useWizardParams, useWizardPlan} from '../wizard/selectors';
import {useWizardBack} from '../wizard/useWizardBack';

const LEAST_TO_SPLIT = 5000;

/** The second step: the funds that the service recommends for the amount. */
export function ProductFundSplit() {
  const dispatch = useAppDispatch();
  const form = useForm();
  const plan = useWizardPlan();
  const {isSipHealthlyFlow, updateRecommendation, unHealthyFunds, offeringTemplate} = useWizardParams();
  const isShort = !!useShortInvestVariant();
  const hasStrategies = useAppSelector(state => state.investMf.wizard.isAssetAllocationSupported);
  // The funds of an earlier amount, type or strategy aren't shown for this one.
  const isStale = useAppSelector(state => state.investMf.shouldRefreshFundSplit);
  const hasFailed = useAppSelector(state => state.investMf.hasFailed);
  const head = useRef<View>(null);

  useWizardBack();
  useOnMount(() => {
    dispatch(eventSurveyActions.setIsUserVisitedRecommendedPage(true));
    wizardEvents.splitShown();
  });
  if (!form) return null;

  const funds = isStale ? [] : form.recommendedFundSplit;
  const total = getTotalAmount(funds);
  const isUpdate = !!updateRecommendation || !!unHealthyFunds;
  const dropped = isSipHealthlyFlow && total ? getDroppedFunds(form.instructionForm.user_orders, funds) : [];
  const investLabel = `Invest ${amountWithComma(total || form.amount, {withSymbol: true, withSpace: true})}`;

  const footer = (
    <KvFooterButton
      alignment="column"
      buttonActions={[
        {
          label: 'Customise',
          testID: 'FUND_SPLIT_TERTIARY',
          variant: 'tertiary',
          hide: isShort || isSipHealthlyFlow || isPPG(form.fundType),
          disabled: !total,
          onPress: customiseRecommendation,
        },
        {
          label: isSipHealthlyFlow && !isShort ? 'Confirm & Continue' : investLabel,
          testID: 'FUND_SPLIT_PRIMARY',
          disabled: !total,
          onPress: acceptRecommendation,
        },
      ]}
    />
  );

  return (
    <AppLayout
      hideScreenTitle
      title={plan?.template?.name}
      titleContainerRef={head}
      titleContainerOffsetFromBottom={48}
      contentContainerStyle={atomicStyles.gap24}
      footerSection={footer}
    >
      <ProductInfo ref={head} form={form} amount={total || form.amount} isUpdate={isUpdate} />
      {isStale && hasFailed && (
        <FailedLoad what="your fund recommendations" onRetry={updateWithRecommendation} />
      )}
      {hasStrategies && offeringTemplate !== BROOKLING && <StrategyRow />}
      <View>
        {isUpdate && !isStale && <FieldHeading>New recommendation</FieldHeading>}
        <View style={atomicStyles.gap8}>
          {getGroupedFunds(funds).flatMap((group, groupPlace) =>
            group.funds.map((fund, place) => (
              <InvestedFund
                key={fund.id}
                id={`${groupPlace}-${place}`}
                testID="recommended-fund"
                fund={fund}
                bottomInfo={<Classes fund={fund} isNew={fund.sipHealthNewFund} />}
                onCardPress={() => openFactsheet(fund)}
              />
            )),
          )}
        </View>
        {!isStale && !total && <NoRecommendation />}
      </View>
      {dropped.length > 0 && <DroppedFunds orders={dropped} />}
    </AppLayout>
  );
}

const Classes = ({fund, isNew}: {fund: FundSchemeRecord; isNew?: boolean}) => (
  <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap12]}>
    <View style={atomicStyles.flexOne}>
      <KvSize14Weight440 color={TypographyColors.weak} truncate={1}>
        {[fund.asset_class, fund.sub_asset_class].map(classNameOf).filter(Boolean).join(' • ')}
      </KvSize14Weight440>
    </View>
    {isNew && <NewFundTag />}
  </View>
);

function DroppedFunds({orders}: {orders: UserOrder[]}) {
  const [isShown, setShown] = useState(false);
  return (
    <View style={atomicStyles.gap8}>
      <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.gap8, atomicStyles.mb8]}>
        <View style={atomicStyles.dividerGray400} />
        <KvDividerPill onPress={setShown}>See dropped funds</KvDividerPill>
        <View style={atomicStyles.dividerGray400} />
      </View>
      {isShown &&
        orders.map(({fund_scheme, fund_scheme_id}, place) => (
          <FundCard
            key={fund_scheme_id}
            id={`${place}-${fund_scheme_id}`}
            testID="dropped-fund"
            name={fund_scheme.name}
            nameColor={TypographyColors.low_contrast}
            logo={fund_scheme.logo_url}
            logoSize={36}
            bottomInfo={<Classes fund={fund_scheme} />}
          />
        ))}
    </View>
  );
}

const NoRecommendation = () => (
  <View style={[atomicStyles.alignItemsCenter, atomicStyles.gap12, atomicStyles.px20]}>
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      Oops! Fund recommendations are unavailable. Please try again with a minimum investment of{' '}
      <SAmount>{LEAST_TO_SPLIT}</SAmount>.
    </KvSize15Weight440>
    <Image source={imageAssets.paymentSentHandTest} resizeMode="contain" style={{width: 120, height: 120}} />
  </View>
);

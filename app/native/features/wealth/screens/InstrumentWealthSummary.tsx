import {useIsFocused, useNavigation} from '@react-navigation/native';
import {isValidElement, useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {ThreeDot} from '#/components/icons/ThreeDot';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {KvSize14Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {changeUndescoreToWord} from '#/domain/utilities';
import {investActions} from '#/features/invest/investMfSlice';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {usePlan, useWealthStatus} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {useIsAssisted} from '#/services/experiments';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {dispatch, useAppSelector} from '#/state/store';
import {WealthScreenEvents} from '../events';
import {ClassLine} from '../holdings/ClassLine';
import {HoldingLogo, useHoldingLogos} from '../holdings/HoldingLogo';
import {
  classOf,
  findHolding,
  getCurrentValue,
  getPrimaryText,
  type Holding,
  identityOf,
} from '../holdings/rows';
import {getActionRules} from '../instrument/actionRules';
import {getCardFilterData} from '../instrument/cardFields';
import {InstrumentLabelDetailsCard} from '../instrument/InstrumentLabelDetailsCard';
import {InstrumentLabelSummaryCard} from '../instrument/InstrumentLabelSummaryCard';
import {MoreActionForWithdraw} from '../instrument/MoreActionForWithdraw';
import {useInvestMore} from '../instrument/useInvestMore';
import {useRecordActions} from '../instrument/useRecordActions';

type Props = ScreenProps<'instrument_summary'>;

/** Shows the holding that was put into the store, with its current figures. */
export function InstrumentWealthSummary({navigation, route}: Props) {
  const picked = useAppSelector(state => state.externalInvestment.externalInvestmentData);
  const present = useAppSelector(state => findHolding(state, picked));
  const isPicked = !!picked.product_group;

  // The holding was sold or deleted in the meantime, so go back.
  const isGone = useIsFocused() && isPicked && !present;
  useEffect(() => {
    if (isGone) navigation.goBack();
  }, [isGone, navigation]);

  if (!isPicked) return <GoHome />;
  return <Summary key={identityOf(picked)} holding={present ?? picked} params={route.params} />;
}

const OWN_BACK = {headerLeft: () => <Back />};

function Back() {
  const navigation = useNavigation();
  function goBack() {
    dispatch(investActions.setIsInvestDiy(false));
    navigation.goBack();
  }
  return <OverRiddenBackButton isCustomBackEnabled navigateToCustomBack={goBack} />;
}

function Summary({holding, params}: {holding: Holding; params: Props['route']['params']}) {
  const {product_group, product} = holding;
  const headerCard = useRef<View>(null);
  const [hasMoreActions, setHasMoreActions] = useState(false);
  const plan = usePlan(holding.offering ?? undefined, {withExternal: true, withStructuredPlan: true});
  const productLabel = useAppSelector(state => state.uds.generalLabels.product?.[product ?? '']);
  const logos = useHoldingLogos();
  const isAdvisory = useAppSelector(state => state.user.isAdvisory);
  const isAssisted = useIsAssisted();
  const [, hasPlans] = useWealthStatus();
  const {invest, update, hideDelete, more, isAnyOptionsEligible} = getActionRules(holding, {
    isAdvisory,
    isAssisted,
    hasPlans,
  });
  const mayInvest = !invest.hide && !invest.disabled;
  const {investMore, seeFactsheet, investSheet} = useInvestMore(
    holding,
    params ?? {},
    mayInvest && params?.showFactSheet === true,
  );
  const {setMemberToUpdate, isOpeningForm, askToDelete, moveInvestment} = useRecordActions(holding);

  useOnMount(() => {
    WealthScreenEvents.onLoad.wealthLoadWithProps('Instrument Details PV', {product_group, product});
  });

  const title = getPrimaryText(holding, product_group);
  const isFund = product_group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS;
  const buttons = [
    {...invest, label: 'Invest More', testID: 'button-invest-more', onPress: investMore},
    {
      ...update,
      label: `Update ${classOf(product_group)}`,
      testID: 'button-nav-factsheet',
      isLoading: isOpeningForm,
      onPress: setMemberToUpdate,
    },
  ].filter(({hide}) => !hide);
  const footer = (buttons.length > 0 || isAnyOptionsEligible) && (
    <View style={[a.flexRow, a.gap12]}>
      <View style={a.flexOne}>
        <KvFooterButton
          alignment="column"
          buttonActions={buttons}
          customStyle={!buttons.length && styles.noButtons}
        />
      </View>
      {isAnyOptionsEligible && (
        <KvPressable
          role="button"
          aria-label="More Actions"
          testID="button-switch"
          style={styles.more}
          onPress={() => setHasMoreActions(true)}
        >
          <ThreeDot width={22} height={22} color={baseColors.black} />
        </KvPressable>
      )}
    </View>
  );
  return (
    <AppLayout
      title={changeUndescoreToWord(title)}
      isBrookling
      hideScreenTitle
      titleContainerRef={headerCard}
      titleContainerOffsetFromBottom={100}
      headerBackgroundColor={baseColors.white}
      customNavigationOptions={OWN_BACK}
      contentContainerStyle={a.gap16}
      footerSection={footer}
    >
      <View ref={headerCard} collapsable={false} style={styles.header}>
        <InstrumentLabelDetailsCard
          cardIcon={
            isValidElement(params?.logo) ? params.logo : <HoldingLogo holding={holding} logos={logos} />
          }
          title={title}
          description={!!(holding.asset_class || holding.sub_asset_class) && <ClassLine holding={holding} />}
          subTitle={plan && <PlanChip plan={plan} />}
        />
      </View>
      <InstrumentLabelSummaryCard
        source={holding.source}
        title={isFund && plan ? `In ${plan.title}` : ''}
        cardData={getCardFilterData(holding, product_group)}
        currentValue={getCurrentValue(holding, product_group)}
        ctaText="See Factsheet"
        ctaShow={isFund}
        ctaAction={seeFactsheet}
      />
      {!hideDelete && (
        <KvButton variant="secondaryDanger" testID="button-delete-investment" onPress={askToDelete}>
          {`Delete ${productLabel ?? changeUndescoreToWord(product || product_group)}`}
        </KvButton>
      )}
      {investSheet}
      <MoreActionForWithdraw
        {...more}
        hideTrack
        investmentData={holding}
        shouldShowBottomSheet={hasMoreActions}
        closeBottomSheet={() => setHasMoreActions(false)}
        moveInvestment={moveInvestment}
      />
    </AppLayout>
  );
}

function PlanChip({plan}: {plan: OfferingDetails}) {
  const Icon = OfferingDescription[plan.template_code ?? '']?.icon;
  return (
    <View style={styles.chip}>
      {Icon && <Icon width={16} height={16} />}
      <View style={a.flexShrinkOne}>
        <KvSize14Weight520 isParagraph color={TypographyColors.base}>{`In ${plan.title}`}</KvSize14Weight520>
      </View>
    </View>
  );
}

const MORE_SIZE = 44;

const styles = StyleSheet.create({
  // Extends to both edges, like the header above it.
  header: {marginHorizontal: -12},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    maxWidth: '100%',
    marginTop: 4,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 100,
    backgroundColor: baseColors.gray_50,
  },
  more: {
    width: MORE_SIZE,
    height: MORE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: baseColors.white,
  },
  noButtons: {marginTop: MORE_SIZE},
});

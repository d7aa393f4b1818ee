import {useHeaderHeight} from '@react-navigation/elements';
import {useLayoutEffect, useState} from 'react';
import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {getDefaultHeaderProps} from '#/components/primary/vantile/layout/getDefaultHeaderProps';
import {noTitle} from '#/components/primary/vantile/layout/headerTitles';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useNextTitle} from '#/components/primary/vantile/layout/useNextTitle';
import {ConfettiAnimation} from '#/components/primary/vantile/sheets/ConfettiAnimation';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {
  KvSize16Weight460,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {ANDROID_HEADER_HEIGHT, IOS_HEADER_HEIGHT} from '#/domain/accountConstants';
import {currencyFormatter} from '#/domain/amounts';
import {OfferingDescription} from '#/features/offerings/descriptions';
import {deviceOS} from '#/platform/os';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {HeaderTitle} from '../components/HeaderTitle';
import {MF_WITHDRAWAL_FLOW} from '../constants';
import {planProperties, withdrawEvents} from '../events';
import {recommendedWithdrawFundSplitJson} from '../recommendation';
import {withdrawActions} from '../slice';
import {useOpenSummary} from '../wizard/useOpenSummary';
import {DisplayFundsByAssetSubAssetClass} from './DisplayFundsByAssetSubAssetClass';
import {useLongTermTaken} from './hooks';
import {chosenLines, finalisedLines, handleWithdrawCustomise, totalOf} from './split';
import {TaxOptmisedBanner} from './TaxOptmisedBanner';
import {TaxToBeOptimisedWithdrawalChart} from './TaxToBeOptimisedWithdrawalChart';

const TOAST_OFFSET = 150;

/** The funds that the service recommends selling for the amount. */
export function WithdrawFundSplit() {
  const dispatch = useAppDispatch();
  const showToast = useToast();
  const plan = useAppSelector(({withdrawMf}) => withdrawMf.selectedOffering);
  const holdings = useAppSelector(({withdrawMf}) => withdrawMf.transactionWithdrawJsonResponse?.investments);
  const lines = useAppSelector(chosenLines);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [openSummary, isOpening] = useOpenSummary();
  const hasConfetti = useLongTermTaken({
    toastOffset: TOAST_OFFSET,
    onTaken: () => dispatch(withdrawActions.setTaxWithdrawalOptionSelected(true)),
  });

  const total = totalOf(lines);
  const amount = `₹ ${currencyFormatter(total)}`;
  const handleScroll = useScrolledHeader(plan?.title ?? '', `Withdrawing ${amount}`);
  useNextTitle(plan?.title);

  useLoader(useAppSelector(({withdrawMf}) => withdrawMf.isLoadingRecommendedWithdraw));
  useOnMount(() => {
    const {taxModalShown, isTaxOptimizedWithdrawFlowEnabled} = getState().withdrawMf;
    withdrawEvents.onLoad.fundRecommendationsPV({
      ...planProperties(plan),
      recommendation_taken: taxModalShown ? isTaxOptimizedWithdrawFlowEnabled : undefined,
      transact_intent: 'withdraw',
    });
    if (lines?.length) dispatch(withdrawActions.setWithdrawFlow(MF_WITHDRAWAL_FLOW.RECOMMENDED));
  });

  function handleFooterAction() {
    if (lines?.length) openSummary(finalisedLines(lines, holdings), total);
    else showToast({message: 'No funds were recommended for this amount', offset: TOAST_OFFSET});
  }

  const picture = OfferingDescription[plan?.template_code ?? '']?.illustration ?? 'kovantraEmergencyFund';
  return (
    <SContainerView notchAreabackground={baseColors.bg}>
      <ScrollView
        testID="scroll-fund-split-view"
        tabIndex={0}
        bounces={false}
        scrollEventThrottle={50}
        onScroll={({nativeEvent}) => handleScroll(nativeEvent.contentOffset.y)}
        contentContainerStyle={atomicStyles.pb24}
      >
        <View style={[atomicStyles.bgWhite, atomicStyles.pb20]}>
          <Image source={imageAssets[picture]} resizeMode="contain" style={styles.picture} />
          <View style={[atomicStyles.px12, atomicStyles.pt12]}>
            <View accessible role="heading" style={atomicStyles.mb8}>
              <KvSize25Weight600 isParagraph textAlign="center">
                {plan?.title}
              </KvSize25Weight600>
            </View>
            <KvSize16Weight460 textAlign="center" color={TypographyColors.weak}>
              Withdrawing {amount}
            </KvSize16Weight460>
            <TaxOptmisedBanner onBannerPress={() => setSheetOpen(true)} />
          </View>
        </View>
        <DisplayFundsByAssetSubAssetClass
          recommendedWithdrawSplit={recommendedWithdrawFundSplitJson(lines, holdings)}
          handleWithdrawCustomise={handleWithdrawCustomise}
        />
      </ScrollView>
      <KvFooterButton
        alignment="column"
        customStyle={atomicStyles.px12}
        buttonActions={[
          {
            label: 'Customise withdrawal funds',
            testID: 'button-withdraw-customise',
            variant: 'tertiary',
            onPress: () => handleWithdrawCustomise(),
          },
          {
            label: `Withdraw ${amount}`,
            testID: 'button-withdraw-fund-split-confirmation',
            isLoading: isOpening,
            onPress: handleFooterAction,
          },
        ]}
      />
      {hasConfetti && <ConfettiAnimation />}
      {isSheetOpen && (
        <TaxToBeOptimisedWithdrawalChart
          showTaxToBeOptimisedModal
          setShowTaxToBeOptimisedModal={setSheetOpen}
        />
      )}
    </SContainerView>
  );
}

/** Returns what follows the page's offset: once the page has moved up, the header names the plan and the amount. */
function useScrolledHeader(heading: string, subTitle: string) {
  const navigation = useStackNavigation();
  const threshold = useHeaderHeight() - (deviceOS() === 'ios' ? IOS_HEADER_HEIGHT : ANDROID_HEADER_HEIGHT);
  const [isScrolled, setScrolled] = useState(false);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: isScrolled ? () => <HeaderTitle heading={heading} subTitle={subTitle} /> : noTitle,
      headerRight: isScrolled ? getDefaultHeaderProps().headerRight : () => null,
      headerShadowVisible: isScrolled,
    });
  }, [navigation, isScrolled, heading, subTitle]);
  return (offset: number) => setScrolled(offset > Math.max(threshold, 0));
}

const styles = StyleSheet.create({picture: {width: '100%', height: 152}});

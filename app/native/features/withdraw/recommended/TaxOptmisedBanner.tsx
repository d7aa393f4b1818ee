import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {VoiceTaxOptimise} from '#/components/icons/VoiceTaxOptimise';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {withdrawStyles} from '#/components/primary/vantile/withdrawStyles';
import {currencyFormatter} from '#/domain/amounts';
import {useAppSelector} from '#/state/store';

/** Tells how the split stands with taxes; while a cheaper amount is on offer, it leads there. */
export function TaxOptmisedBanner({onBannerPress}: {onBannerPress: () => void}) {
  const wasOffered = useAppSelector(({withdrawMf}) => withdrawMf.taxModalShown);
  const isTaken = useAppSelector(({withdrawMf}) => withdrawMf.isTaxOptimizedWithdrawFlowEnabled);
  const longTermValue = useAppSelector(
    ({withdrawMf}) => withdrawMf.transactionWithdrawJsonResponse?.current_value_long_term,
  );
  if (longTermValue === 0) return null;

  const isOnOffer = wasOffered && !isTaken;
  const afterOffer = isTaken
    ? ['Reduced your costs', 'With Kovantra tax optimised withdrawal']
    : ['Reduce your costs', `By withdrawing ₹ ${currencyFormatter(longTermValue)}`];
  const [heading, description] = wasOffered
    ? afterOffer
    : ['Tax Optimised Withdrawal', 'Algorithmically chosen funds for tax efficiency'];
  return (
    <KvPressable
      testID="banner-tax-optimised"
      role={isOnOffer ? 'button' : undefined}
      disabled={!isOnOffer}
      onPress={onBannerPress}
      style={[
        withdrawStyles.bannerStyles,
        atomicStyles.flexRowVerticalCenter,
        atomicStyles.gap12,
        atomicStyles.mt20,
        atomicStyles.mb0,
      ]}
    >
      <VoiceTaxOptimise />
      <View style={[atomicStyles.flexOne, atomicStyles.gap4]}>
        <KvSize16Weight520>{heading}</KvSize16Weight520>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          {description}
        </KvSize14Weight440>
      </View>
      {isOnOffer && <ChevronRight />}
    </KvPressable>
  );
}

import {Image, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {humanizeAmount} from '#/domain/amounts';
import {VectorPicture} from '#/platform/vectorPicture';
import {IMAGE_HOST} from '#/services/config';
import {useLongTermPlan} from '../longTermPlan';
import {LockedCard} from './LockedCard';

const HOUSES = ['icici', 'ppfas', 'hdfc', 'aditya-birla', 'kotak'];
const OPTIONS = [
  {amount: 1000, houses: HOUSES.slice(0, 1)},
  {amount: 5000, houses: HOUSES},
  {amount: 10_000, houses: HOUSES},
];

/** Three suggestions for a first investment. Locked until the registration is far enough. */
export function PersonalisedRecommendationsCard() {
  const {isUnlocked, invest, register} = useLongTermPlan('presonalised_recommendation');
  if (!isUnlocked) return <Locked onPress={register} />;
  return (
    <View style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.gap16]}>
      <View style={atomicStyles.gap8}>
        <KvSize16Weight520 isParagraph>Personalised Recommended Funds</KvSize16Weight520>
        <KvSize15Weight440 isParagraph color={TypographyColors.base}>
          Kovantra suggests funds tailored to your investment amount.
        </KvSize15Weight440>
      </View>
      {OPTIONS.map(option => (
        <InvestCard key={option.amount} {...option} onInvest={() => invest(option.amount)} />
      ))}
    </View>
  );
}

const Locked = ({onPress}: {onPress: () => void}) => (
  <LockedCard
    title="Personalised Recommendations"
    description="Complete your risk profile to unlock personalised fund picks and discover investments that match your goals."
    button="Unlock Recommended Funds"
    onPress={onPress}
  >
    <Image source={imageAssets.zeroStatePersonalisedRecommendationsBg} style={styles.picture} />
  </LockedCard>
);

type CardProps = (typeof OPTIONS)[number] & {onInvest: () => void};

function InvestCard({amount, houses, onInvest}: CardProps) {
  const {value, unit} = humanizeAmount(amount, {precision: 0});
  return (
    <View style={[atomicStyles.borderGray, atomicStyles.cardContainer, atomicStyles.gap12]}>
      <KvSize16Weight520 isParagraph>{`Investing ₹ ${value}${unit}`}</KvSize16Weight520>
      <KvSize15Weight440 color={TypographyColors.weak}>
        {houses.length === 1 ? '1 recommended fund' : `${houses.length} recommended funds`}
      </KvSize15Weight440>
      <View style={[atomicStyles.flexRow, atomicStyles.gap8]}>
        {houses.map(house => (
          <View key={house} style={[atomicStyles.borderGray, styles.logo]}>
            <VectorPicture size={24} uri={`${IMAGE_HOST}/next-assets/images/svg/logo-${house}.svg`} />
          </View>
        ))}
      </View>
      <KvButton variant="tertiaryLight" onPress={onInvest}>
        Start Investing
      </KvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {width: '100%', height: 170},
  // Shrinks, because five logos are wider than the card on a narrow phone.
  logo: {
    width: 42,
    height: 42,
    flexShrink: 1,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize10Weight520,
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {useStackNavigation} from '#/state/hooks';
import type {RouteName} from '#/state/routes';

const CHECKLIST = ['Your goals', 'Your monthly income & expenses', 'Your investments'];

type Props = {
  closeModal: () => void;
  /** A route that needs no parameters. */
  routeToNavigate: RouteName;
  header: string;
  supportingStatement: string;
  /** Lists what to have at hand. */
  isSublist?: boolean;
};

/** A pause before a stretch of the financial plan's questions. */
export function Checkpoint({
  closeModal,
  routeToNavigate,
  header,
  supportingStatement,
  isSublist = false,
}: Props) {
  const navigation = useStackNavigation();
  function goOn() {
    navigation.navigate(routeToNavigate as never);
    closeModal();
  }
  return (
    <View style={[a.px20, a.pt8, a.gap12]}>
      <Image source={imageAssets.paymentSentHandTest} resizeMode="contain" style={{width: 112, height: 87}} />
      <View accessible role="heading">
        <KvSize20Weight600 isParagraph>{header}</KvSize20Weight600>
      </View>
      <KvSize15Weight440 isParagraph color={TypographyColors.base}>
        {supportingStatement}
      </KvSize15Weight440>
      {isSublist &&
        CHECKLIST.map(item => (
          <View key={item} style={[a.flexRowVerticalCenter, a.gap8]}>
            <KvSize10Weight520>●</KvSize10Weight520>
            <KvSize16Weight520 isParagraph>{item}</KvSize16Weight520>
          </View>
        ))}
      <KvButton testID="checkpoint-screen-cta" additionalStyles={a.mt12} onPress={goOn}>
        {isSublist ? 'Let’s get started' : 'Continue'}
      </KvButton>
    </View>
  );
}

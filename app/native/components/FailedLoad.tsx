import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';

/** Stands in the place of what couldn't be loaded, so that the investor keeps what was entered. */
export const FailedLoad = ({what, onRetry}: {what: string; onRetry: () => void}) => (
  <View role="alert" style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.pb4]}>
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      We couldn’t load {what}.
    </KvSize15Weight440>
    <KvButton variant="tertiary" onPress={onRetry}>
      Try again
    </KvButton>
  </View>
);

import {NavigationContext} from '@react-navigation/native';
import {use} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';

/** Stands in the place of what couldn't be loaded, so that the investor keeps what was entered. */
export function FailedLoad({what, onRetry}: {what: string; onRetry: () => void}) {
  const text = `We couldn’t load ${what}.`;
  // What failed behind another screen is read when the investor comes back.
  const isInFront = use(NavigationContext)?.isFocused() ?? true;
  useAnnouncement(isInFront ? text : '');
  return (
    <View role="alert" style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.pb4]}>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {text}
      </KvSize15Weight440>
      <KvButton variant="tertiary" onPress={onRetry}>
        Try again
      </KvButton>
    </View>
  );
}

import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvSize15Weight440, TypographyColors} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {useAppSelector} from '#/state/store';

/** Stands in the place of what couldn't be loaded, so that the investor keeps what was entered. */
export function FailedLoad({what, onRetry}: {what: string; onRetry: () => void}) {
  const text = `We couldn’t load ${what}.`;
  const [retried, setRetried] = useState<'pressed' | 'loading'>();
  const isLoading = useAppSelector(({loader}) => loader.isLoaderVisible);
  if (retried === 'pressed' && isLoading) setRetried('loading');
  if (retried === 'loading' && !isLoading) setRetried(undefined);
  // A further failure is told too, though the same text may have stood here all the time.
  useAnnouncement(retried === 'loading' ? '' : text);
  function retry() {
    setRetried('pressed');
    onRetry();
  }
  return (
    <View role="alert" style={[atomicStyles.bgWhite, atomicStyles.cardContainer, atomicStyles.pb4]}>
      <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
        {text}
      </KvSize15Weight440>
      <KvButton variant="tertiary" onPress={retry}>
        Try again
      </KvButton>
    </View>
  );
}

import type {RefObject} from 'react';
import {StyleSheet, type View} from 'react-native';
import {ShareIcon} from '#/components/icons/ShareIcon';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize14Weight520} from '#/components/primary/vantile/typography';
import {planEvents} from '#/features/offerings/planEvents';
import {captureView, sharePicture} from '#/platform/share';
import {useOnePress} from '#/state/useGuard';

async function share(page: RefObject<View | null>) {
  const picture = await captureView(page);
  planEvents.onClick.planViewSsSharedEvent('child plan view');
  await sharePicture(picture, 'Check out this screenshot!');
}

/** Shares a picture of the page. If the picture can't be taken, nothing happens. */
export function ShareButton({page}: {page: RefObject<View | null>}) {
  const [press] = useOnePress(() => share(page).catch(() => {}));
  return (
    <KvPressable role="button" style={styles.pill} onPress={() => press()}>
      <ShareIcon width={15} height={15} />
      <KvSize14Weight520> Share</KvSize14Weight520>
    </KvPressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    height: 36,
    marginRight: 16,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: baseColors.gray_50,
  },
});

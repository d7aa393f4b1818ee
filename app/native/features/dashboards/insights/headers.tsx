import {baseColors} from '#/components/primary/vantile/baseColors';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';

/** `AppLayout`'s settings for a page whose top is white, with a way back and to the help. */
export const WHITE_HEADER = {
  headerTransparent: false,
  headerBackgroundColor: baseColors.white,
  noHeaderMargin: true,
  customNavigationOptions: {headerLeft: () => <OverRiddenBackButton />, headerRight: () => <FaqButton />},
};

import {baseColors} from '#/components/primary/vantile/baseColors';
import {FaqButton} from '#/components/primary/vantile/buttons/FaqButton';
import {OverRiddenBackButton} from '#/components/primary/vantile/buttons/OverRiddenBackButton';

/** Settings for an `AppLayout` with a white header, a back button and a help button. */
export const WHITE_HEADER = {
  headerTransparent: false,
  headerBackgroundColor: baseColors.white,
  noHeaderMargin: true,
  customNavigationOptions: {headerLeft: () => <OverRiddenBackButton />, headerRight: () => <FaqButton />},
};

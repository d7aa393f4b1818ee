import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {NotificationBell as Bell} from '../components/NotificationBell';

/** The bell alone, for links that lead to it. */
export const NotificationBell = () => (
  <SContainerView notchAreabackground={baseColors.bg}>
    <Bell isDark />
  </SContainerView>
);

import {SContainerView} from '#/components/primary/vantile/SContainerView';
import {NotificationBell as Bell} from '../components/NotificationBell';

/** The bell alone, for links that lead to it. */
export const NotificationBell = () => (
  <SContainerView>
    <Bell isDark />
  </SContainerView>
);

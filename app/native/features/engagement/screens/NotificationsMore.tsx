import {baseColors} from '#/components/primary/vantile/baseColors';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {NotificationsMore as More} from '../components/NotificationsMore';

/** The inbox's options alone, for links that lead to them. */
export const NotificationsMore = () => (
  <SContainerView notchAreabackground={baseColors.bg}>
    <More />
  </SContainerView>
);

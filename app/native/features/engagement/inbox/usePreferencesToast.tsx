import {useEffect, useEffectEvent} from 'react';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {TOAST_MESSAGE_TIMEOUT} from '#/domain/numbers';
import {notificationPreferencesAction} from '#/features/profile/notificationPreferencesSlice';
import {useAppDispatch, useAppSelector} from '#/state/store';

/** Says that a preference was saved, on whichever screen that was. */
export function usePreferencesToast() {
  const dispatch = useAppDispatch();
  const showSuccess = useSuccessToast();
  const message = useAppSelector(state => state.notificationPreferences.notificationPreferencesToastMessage);
  const show = useEffectEvent(() => {
    showSuccess(message);
    // Runs even if the screen has been left by then.
    setTimeout(
      () => dispatch(notificationPreferencesAction.setNotificationPreferencesToastMessage('')),
      TOAST_MESSAGE_TIMEOUT,
    );
  });
  useEffect(() => {
    if (message) show();
  }, [message]);
}

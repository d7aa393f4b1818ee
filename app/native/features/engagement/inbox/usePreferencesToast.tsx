import {useEffect, useEffectEvent} from 'react';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {TOAST_MESSAGE_TIMEOUT} from '#/domain/numbers';
import {notificationPreferencesAction} from '#/features/profile/notificationPreferencesSlice';
import {useAppDispatch, useAppSelector} from '#/state/store';

/** Says that a preference was saved, on whichever screen that was. */
export function usePreferencesToast() {
  const dispatch = useAppDispatch();
  const showToast = useToast();
  const message = useAppSelector(state => state.notificationPreferences.notificationPreferencesToastMessage);
  const show = useEffectEvent(() => {
    showToast({message, icon: <CircleCheck stroke={baseColors.white} />});
    // Also when the screen has been left by then.
    setTimeout(
      () => dispatch(notificationPreferencesAction.setNotificationPreferencesToastMessage('')),
      TOAST_MESSAGE_TIMEOUT,
    );
  });
  useEffect(() => {
    if (message) show();
  }, [message]);
}

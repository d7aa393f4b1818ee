import {useDeviceInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {useToast} from '#/components/primary/vantile/sheets/useToast';

/** Clear of a footer with two buttons. */
const ABOVE_FOOTER = 140;

export function useMandateToast() {
  const showToast = useToast();
  const showDone = useSuccessToast();
  const offset = ABOVE_FOOTER + useDeviceInsets().bottom;
  return {
    showSuccess: (message: string) => showDone(message, {offset}),
    showFailure: (message: string) => showToast({message, offset}),
  };
}

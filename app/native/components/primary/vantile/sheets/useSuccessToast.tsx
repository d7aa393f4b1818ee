import {CircleCheck} from '#/components/icons/CircleCheck';
import {baseColors} from '../baseColors';
import {type ToastOptions, useToast} from './useToast';

/** Gives the function that shows a toast with the white check: something is done. */
export function useSuccessToast() {
  const showToast = useToast();
  return (message: string, place?: Pick<ToastOptions, 'position' | 'offset'>) =>
    showToast({message, icon: <CircleCheck stroke={baseColors.white} />, ...place});
}

import {useToast} from '#/components/primary/vantile/sheets/useToast';

/** Clear of a footer with two buttons. */
export const ABOVE_FOOTER = {offset: 150};

/** For a press that came to nothing: the screen stays as it is, and the same press tries again. */
export function useFailureToast() {
  const showToast = useToast();
  return (task: string) => void showToast({message: `Couldn’t ${task}. Try again.`, ...ABOVE_FOOTER});
}

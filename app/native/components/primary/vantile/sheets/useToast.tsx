import {createContext, type ReactNode, use, useState} from 'react';

export type ToastOptions = {
  message: string;
  icon?: ReactNode;
  /** The edge of the screen it stands at; the lower one without it. */
  position?: 'top' | 'bottom';
  /** The distance from that edge, or from what the phone keeps for itself there. */
  offset?: number;
};

// Apart, so that a toast redraws itself and not every screen that may show one.
export const ShownToast = createContext<ToastOptions>({message: ''});
const ShowToast = createContext<(options: ToastOptions) => void>(() => {});

export function ToastContextProvider({children}: {children: ReactNode}) {
  const [options, setToastOptons] = useState<ToastOptions>({message: ''});
  return (
    <ShowToast value={setToastOptons}>
      <ShownToast value={options}>{children}</ShownToast>
    </ShowToast>
  );
}

/** Gives the function that shows a toast in place of the one before; it goes by itself. */
export const useToast = () => use(ShowToast);

import {useStepBack} from '#/components/useStepBack';
import {useStackNavigation} from '#/state/hooks';
import {signupBackNavigation} from '../backNavigation';

type Options = {
  /** In place of leaving the screen. */
  onBack?: () => void;
  /** Only for the phone's back key, where it does something else than the header. */
  onDeviceBack?: () => void;
  /** A cross in place of the arrow. */
  isClose?: boolean;
};

/** The way back from a registration screen, in its header and on the phone's back key. */
export function useSignupBack({onBack, onDeviceBack, isClose = false}: Options = {}) {
  const navigation = useStackNavigation();
  useStepBack({
    onBack: onBack ?? (() => signupBackNavigation(navigation)),
    onDeviceBack,
    left: isClose ? 'close' : 'back',
  });
}

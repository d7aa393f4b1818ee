/*
 * Sends one request that puts the investor on the regular plan, then refreshes the stored data and
 * goes home. After a success the reload follows a pause and is awaited before the navigation;
 * after a failure a toast comes first, and a reload runs only if the answer wasn't a clear
 * refusal. Two checks work separately: `isSamePerson` decides about the toast and the reloads,
 * `isCurrent` only about going home.
 */
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {isRefusal} from '#/services/client';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {SETTLING_MS, SOMETHING_WENT_WRONG} from '../constants';
import {advisoryEvents} from '../events';
import {REGULAR_PLAN_REQUEST} from '../plans';
import {LOADING_MESSAGES_REVERT_BACK_TO_REGULAR} from '../pricingContent';
import {reloadAfterMove} from '../reload';
import {useLoaderTexts} from './useLoaderTexts';
import {useSteps} from './useSteps';

/** Returns a function that ends the advisory plan. The profile is reloaded even if the investor has left the screen. */
export function useRevertToRegular() {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const {goHome} = useSteps();
  const [revert, isSwitching] = useOnePress(async isCurrent => {
    // Taken before the first await, so it stands for the person who pressed. If someone else is
    // signed in when the answer arrives, neither the toast nor the reload reaches them.
    const isSamePerson = guardPerson();
    advisoryEvents.onClick.riaRevertToRegular('regular');
    const result = await dispatch(callUpdateRegistrationDetails(REGULAR_PLAN_REQUEST));
    if (callUpdateRegistrationDetails.fulfilled.match(result)) {
      await pause(SETTLING_MS);
      if (isSamePerson()) await quietly(() => reloadAfterMove());
    } else if (isSamePerson()) {
      toast({message: SOMETHING_WENT_WRONG});
      // Without a refusal the change may have been made.
      if (!isRefusal(result.payload?.status)) quietly(() => reloadAfterMove());
    }
    if (isCurrent()) goHome();
  });
  useLoaderTexts(isSwitching, LOADING_MESSAGES_REVERT_BACK_TO_REGULAR);
  return revert;
}

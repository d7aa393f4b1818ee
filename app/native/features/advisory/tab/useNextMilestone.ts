import {useEffect, useState} from 'react';
import {USER_PROPERTIES, USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {getUserDataType} from '#/domain/members';
import {useWealthData} from '#/features/portfolio/hooks';
import {updateUserProperties} from '#/features/portfolio/user/userActions';
import {computeWealthData} from '#/features/portfolio/wealth/wealthData';
import {isImpersonated} from '#/services/impersonation';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {nextMilestone} from './figures';

const CELEBRATION = 3000;

/** Saves the investor's next milestone. Returns true for a moment after the saved one has been reached. */
export function useNextMilestone() {
  const dispatch = useAppDispatch();
  const wealth = useWealthData().wealth.current_value;
  // Before the wealth has loaded it is 0, and its arrival would look like a milestone.
  const isKnown = useAppSelector(state => !!computeWealthData(state) && !!state.user.meJsonResponse);
  const stored = useAppSelector(({user}) => {
    const properties = getUserDataType(user.meJsonResponse?.user_data?.data, USER_PROPERTIES)?.data;
    return Number((properties?.milestone as {next_milestone?: unknown} | undefined)?.next_milestone) || 0;
  });
  const [isCelebrating, setIsCelebrating] = useState(false);

  useEffect(() => {
    if (!isKnown || (stored && wealth < stored)) return;
    const value = {next_milestone: nextMilestone(wealth)};
    // A relationship manager may not save it, and would get an alert just for looking at the tab.
    if (isImpersonated()) return;
    quietly(() => dispatch(updateUserProperties({property: USER_PROPERTIES_KEY.milestone, value})));
    if (stored) setIsCelebrating(true);
  }, [dispatch, isKnown, stored, wealth]);

  useEffect(() => {
    if (!isCelebrating) return;
    const timer = setTimeout(() => setIsCelebrating(false), CELEBRATION);
    return () => clearTimeout(timer);
  }, [isCelebrating]);
  return isCelebrating;
}

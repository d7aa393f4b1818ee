import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {getAdvisorySipDetails} from '../advisoryTabSlice';

/** Loads the SIP details again after a SIP was changed, started or stopped. The portfolio's figures don't show such a change. */
export function useFreshSipDetails() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const areOld = useAppSelector(state => state.advisoryTab.areSipDetailsOld);
  useEffect(() => {
    // Ask the store again: the screen itself may have just started loading them.
    if (isFocused && areOld && getState().advisoryTab.areSipDetailsOld) dispatch(getAdvisorySipDetails());
  }, [dispatch, isFocused, areOld]);
}

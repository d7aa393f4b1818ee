import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {getAdvisorySipDetails} from '../advisoryTabSlice';

/** A SIP that is fixed, begun or stopped changes no wealth: who comes back from that is told the SIPs as they are now. */
export function useFreshSipDetails() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const areOld = useAppSelector(state => state.advisoryTab.areSipDetailsOld);
  useEffect(() => {
    // The screen may have asked in this very moment.
    if (isFocused && areOld && getState().advisoryTab.areSipDetailsOld) dispatch(getAdvisorySipDetails());
  }, [dispatch, isFocused, areOld]);
}

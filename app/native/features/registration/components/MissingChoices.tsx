import {useEffect} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {quietly} from '#/services/quietly';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {callPickList} from '../slice';
import {LookupFailed} from './LookupFailed';

/**
 * Stands under choices from the service's lists. A form may open without them: they are then loaded, and asked for again if
 * they don't come.
 */
export function MissingChoices() {
  const isLost = useAppSelector(
    ({signUp}) => !signUp.filterPicklist.length && signUp.pickListLoad === 'failed',
  );
  useEffect(load, []);
  return (
    isLost && (
      <View style={atomicStyles.mb20}>
        <LookupFailed what="the choices" onRetry={load} />
      </View>
    )
  );
}

function load() {
  const {filterPicklist, pickListLoad} = getState().signUp;
  if (!filterPicklist.length && pickListLoad !== 'waits') quietly(() => dispatch(callPickList()));
}

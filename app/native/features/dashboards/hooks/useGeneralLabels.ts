import {useEffect, useState} from 'react';
import {catalogueCache} from '#/features/member-assets/catalogueCache';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {getState, useAppDispatch} from '#/state/store';

/**
 * Puts the names of product groups and asset classes into the store; tells whether that is done. They are only captions: when
 * no list can be had, the dashboards go on without one.
 */
export function useGeneralLabels() {
  const dispatch = useAppDispatch();
  const [isReady, setIsReady] = useState(() => Object.keys(getState().uds.generalLabels).length > 0);
  useEffect(() => {
    // They never change.
    if (isReady) return;
    let isLeft = false;
    catalogueCache
      .getItem('generalLabelList')
      .then(list => list?.data?.data?.items)
      .catch(() => undefined)
      .then(items => {
        if (isLeft) return;
        if (items) dispatch(usableDataServiceActions.setGeneralLabels(items));
        setIsReady(true);
      });
    return () => {
      isLeft = true;
    };
  }, [dispatch, isReady]);
  return isReady;
}

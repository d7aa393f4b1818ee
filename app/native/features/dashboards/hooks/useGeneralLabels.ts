import {useEffect, useState} from 'react';
import {catalogueCache} from '#/features/member-assets/catalogueCache';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

const areLabelsKnown = () => Object.keys(getState().uds.generalLabels).length > 0;

/** Loads the names of product groups and asset classes into the store. They never change. */
export async function loadGeneralLabels() {
  if (areLabelsKnown()) return;
  const isCurrent = guardPerson();
  const list = await catalogueCache.getItem('generalLabelList').catch(() => undefined);
  const items = list?.data?.data?.items;
  if (items && isCurrent()) dispatch(usableDataServiceActions.setGeneralLabels(items));
}

/** Returns whether the labels have loaded or failed. They are only captions, so the dashboards can do without them. */
export function useGeneralLabels() {
  const [isReady, setIsReady] = useState(areLabelsKnown);
  useEffect(() => {
    if (isReady) return;
    let isLeft = false;
    loadGeneralLabels().then(() => {
      if (!isLeft) setIsReady(true);
    });
    return () => {
      isLeft = true;
    };
  }, [isReady]);
  return isReady;
}

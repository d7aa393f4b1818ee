import {type ReactNode, useLayoutEffect, useState} from 'react';
import {Coverable} from '#/components/overlay/cover';
import {useLoader} from '#/components/overlay/useLoader';
import {screen} from '#/components/screen';
import {type FactsheetRequest, hideMFFactsheet, hostFactsheet} from '#/features/funds/factsheet';
import {useBackPress} from '#/platform/backPress';
import {useOnMount} from '#/state/hooks';
import {getNavigationRef, navigationRef} from '#/state/navigationRef';

const FactSheet = screen(() => import('./FactSheet').then(m => m.FactSheet));

/** Shows the factsheet that any screen has requested, above all screens. */
export function MutualFundFactsheet({children}: {children: ReactNode}) {
  const [{request, opening}, setShown] = useState<{request?: FactsheetRequest; opening: number}>({
    opening: 0,
  });
  useLayoutEffect(
    () => hostFactsheet(next => setShown(before => ({request: next, opening: before.opening + 1}))),
    [],
  );
  return (
    <>
      <Coverable isCovered={!!request}>{children}</Coverable>
      {request && <Opened key={opening} request={request} />}
    </>
  );
}

const routeInFront = () => getNavigationRef()?.getCurrentRoute()?.key;

function Opened({request}: {request: FactsheetRequest}) {
  const [isLoaded, setLoaded] = useState(false);
  useLoader(!isLoaded);
  useBackPress(() => {
    hideMFFactsheet();
    return true;
  });
  // Close the factsheet when another screen opens, such as an error page or the login, or it would cover that screen.
  useOnMount(() => {
    const below = routeInFront();
    return navigationRef.addListener('state', () => routeInFront() !== below && hideMFFactsheet());
  });
  return <FactSheet {...request} closeFactsheet={hideMFFactsheet} onLoaded={() => setLoaded(true)} />;
}

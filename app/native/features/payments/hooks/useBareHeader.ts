import {NavigationContext} from '@react-navigation/native';
import {use, useLayoutEffect} from 'react';
import {noTitle} from '#/components/primary/vantile/layout/headerTitles';

/** For a step without a title: the header would keep the title and the colour of the step before. */
export function useBareHeader(backgroundColor: string) {
  const navigation = use(NavigationContext);
  useLayoutEffect(() => {
    navigation?.setOptions({headerTitle: noTitle, headerStyle: {backgroundColor}});
  }, [navigation, backgroundColor]);
}

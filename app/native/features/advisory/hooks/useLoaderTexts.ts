import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {raiseLoader} from '#/components/overlay/useLoader';
import {LOADING_MESSAGE_MS} from '../pricingContent';

/** Shows the loader with a text while `isLoading` and the screen is in front. */
export function useLoaderText(isLoading: boolean, text = '') {
  const isShown = useIsFocused() && isLoading;
  useEffect(() => (isShown ? raiseLoader(text) : undefined), [isShown, text]);
}

/** Like `useLoaderText`, but shows several texts in turn, starting with the first each time. */
export function useLoaderTexts(isLoading: boolean, texts: readonly string[]) {
  const [turn, setTurn] = useState(0);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setInterval(() => setTurn(last => last + 1), LOADING_MESSAGE_MS);
    return () => {
      clearInterval(timer);
      setTurn(0);
    };
  }, [isLoading]);
  useLoaderText(isLoading, texts[turn % texts.length]);
}

import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {raiseLoader} from '#/components/overlay/useLoader';
import {LOADING_MESSAGE_MS} from '../pricingContent';

/** Covers the screen while it waits and is in front, with a text that may change meanwhile. */
export function useLoaderText(isLoading: boolean, text = '') {
  const isShown = useIsFocused() && isLoading;
  useEffect(() => (isShown ? raiseLoader(text) : undefined), [isShown, text]);
}

/** The same with several texts in turn, from the first at every wait. */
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

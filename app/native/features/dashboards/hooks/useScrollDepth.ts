import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import type {ScrollViewProps} from 'react-native';
import {pageMoved} from '#/components/pageMoves';
import {getIsAssistedServiceChannel} from '#/services/experiments';
import {MfZeroStateEvents} from '../events';

/** Measures how far down a page is scrolled, and tells on leaving it. Gives the page's handlers. */
export function useScrollDepth() {
  const isFocused = useIsFocused();
  const page = useRef({depth: 0, content: 1, height: 0});
  useEffect(() => {
    // The home of customers whom a relationship manager serves isn't measured.
    if (isFocused && !getIsAssistedServiceChannel())
      return () => MfZeroStateEvents.onScroll.mfScroll(Math.round(page.current.depth));
  }, [isFocused]);
  return {
    onContentSizeChange(_, height) {
      page.current.content = height;
      pageMoved();
    },
    onLayout({nativeEvent}) {
      page.current.height = nativeEvent.layout.height;
    },
    onScroll({nativeEvent}) {
      const {content, height} = page.current;
      const way = Math.max(content - height, 1);
      page.current.depth = Math.min((nativeEvent.contentOffset.y / way) * 100, 100);
      pageMoved();
    },
  } satisfies ScrollViewProps;
}

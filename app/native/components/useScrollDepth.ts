import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import type {ScrollViewProps} from 'react-native';
import {pageMoved} from './pageMoves';

/**
 * Measures how far down a page is scrolled, in whole percent, and reports it when the page is left. Gives the page's
 * handlers.
 */
export function useScrollDepth(onLeave: (depth: number) => void) {
  const isFocused = useIsFocused();
  const page = useRef({depth: 0, content: 1, height: 0});
  const leave = useEffectEvent(() => onLeave(Math.round(page.current.depth)));
  useEffect(() => {
    if (isFocused) return () => leave();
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

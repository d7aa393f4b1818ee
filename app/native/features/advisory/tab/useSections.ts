import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {Animated, Easing, type ScrollView, type View} from 'react-native';
import {isMotionReduced} from '#/platform/reducedMotion';

/** Finds the widget's name: "tax_advisory", "tax-advisory" and "taxAdvisory" all become "TaxAdvisory". */
export const toWidgetName = (sectionId: unknown) =>
  (String(sectionId ?? '').match(/[A-Z]+(?![a-z])|[A-Z]?[a-z]+|\d+/g) ?? [])
    .map(word => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join('');

/** Milliseconds to wait until the widgets above have their final height. */
const SETTLING = 500;

const glideTime = (offset: number) => (offset < 2000 ? 1500 : 2000);

type Options = {
  /** All widgets are drawn. */
  isDrawn: boolean;
  /** The widget that a link names. */
  requested: string;
  onServed: () => void;
};

/** Scrolls the tab to a widget, for a press on the section bar or for a link. */
export function useSections({isDrawn, requested, onServed}: Options) {
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const [places] = useState(() => new Map<string, View>());
  const [glide] = useState(() => new Animated.Value(0));
  const [pressed, setPressed] = useState<{name: string}>();

  // Measured only when needed, because a browser doesn't report that a view has moved down.
  const locate = useEffectEvent((name: string, go: (offset: number) => void) => {
    if (content.current) places.get(name)?.measureLayout(content.current, (_, offset) => go(offset));
  });

  const served = useEffectEvent(onServed);
  useEffect(() => {
    if (!requested || !isDrawn) return;
    const serve = (y: number) => {
      page.current?.scrollTo({y, animated: true});
      served();
    };
    const timer = setTimeout(() => locate(requested, serve), SETTLING);
    return () => clearTimeout(timer);
  }, [requested, isDrawn]);

  useEffect(() => {
    if (!pressed || !isDrawn) return;
    const listener = glide.addListener(({value}) => page.current?.scrollTo({y: value, animated: false}));
    locate(pressed.name, toValue => {
      glide.setValue(0);
      Animated.timing(glide, {
        toValue,
        duration: isMotionReduced() ? 0 : glideTime(toValue),
        easing: Easing.inOut(Easing.cubic),
        useNativeDriver: false,
      }).start(() => setPressed(latest => (latest === pressed ? undefined : latest)));
    });
    return () => {
      glide.removeListener(listener);
      glide.stopAnimation();
    };
  }, [pressed, isDrawn, glide]);

  return {
    page,
    content,
    onPlace(name: string, place: View | null) {
      if (place) places.set(name, place);
      else places.delete(name);
    },
    goTo: (name: string) => setPressed({name}),
    /** Stops the animation when somebody touches the page. */
    stop: () => setPressed(undefined),
  };
}

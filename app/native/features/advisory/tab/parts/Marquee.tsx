import {useEffect, useState} from 'react';
import {Animated, Easing, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize15Weight440} from '#/components/primary/vantile/typography';
import {useColumnSize} from '#/platform/column';
import {nativeDriver} from '#/platform/nativeDriver';
import {isMotionReduced} from '#/platform/reducedMotion';

const RUN = 20_000;

/** Texts that move past without end. */
export function Marquee({data, cardSpacing = 12}: {data: readonly string[]; cardSpacing?: number}) {
  const distance = (useColumnSize().width + cardSpacing) * data.length;
  const [translateX] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return;
    translateX.setValue(0);
    const drift = Animated.loop(
      Animated.timing(translateX, {
        toValue: -distance,
        duration: RUN,
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
        isInteraction: false,
      }),
    );
    drift.start();
    return () => drift.stop();
  }, [translateX, distance]);

  return (
    <View style={[a.flexRow, a.overflowHidden]}>
      <Animated.View style={[a.flexRow, a.flexZero, a.pl16, {gap: cardSpacing, transform: [{translateX}]}]}>
        {[...data, ...data, ...data].map((text, place) => (
          <View key={place} aria-hidden={place >= data.length} style={[a.bgGray50, a.br100, a.px16, a.py8]}>
            <KvSize15Weight440 isParagraph>{text}</KvSize15Weight440>
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

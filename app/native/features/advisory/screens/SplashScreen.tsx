import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {Animated, Image, View} from 'react-native';
import {GoHome} from '#/components/GoHome';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSize18Weight600, TypographyColors} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import {nativeDriver} from '#/platform/nativeDriver';
import {useOnMount} from '#/state/hooks';
import {isSet} from '#/state/linkTexts';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {splashScreenData} from '../pricingContent';
import {getSplashScreenData} from '../steps';

const WHITE_HEADER = {headerStyle: {backgroundColor: baseColors.white}};

/** Welcomes a new subscriber with some slides. */
export function SplashScreen({navigation, route: {params}}: ScreenProps<'splash_screen'>) {
  const isFocused = useIsFocused();
  const [place, setPlace] = useState(0);
  const [opacity] = useState(() => new Animated.Value(0));
  const slides = getSplashScreenData(splashScreenData, {
    isAumPresent: isSet(params?.isAumPresent),
    isSipScheduled: isSet(params?.isSipScheduled),
  });
  const slide = slides[place];
  const hasDirectAccount = useAppSelector(
    state => !!state.user.userDetailsResponse?.members?.some(({fee_mode}) => fee_mode === FEE_MODE_ADVISORY),
  );
  useOnMount(() => navigation.setOptions(WHITE_HEADER));

  const goOn = useEffectEvent((from: number) => {
    if (from < slides.length - 1) return setPlace(from + 1);
    const name =
      navigation.getState().routeNames.find(known => known === params?.next_route) ?? 'my_subscription';
    navigation.reset({routes: name === 'home' ? [{name}] : [{name: 'home'}, {name}]});
  });

  useEffect(() => {
    if (!isFocused) return;
    const fade = (toValue: number, delay: number) =>
      Animated.timing(opacity, {toValue, delay, duration: 300, useNativeDriver: nativeDriver});
    const show = Animated.sequence([fade(1, 600), fade(0, 1500)]);
    show.start(({finished}) => finished && goOn(place));
    return () => show.stop();
  }, [isFocused, place, opacity]);

  const live = useAnnouncement(hasDirectAccount ? slide?.text : '');
  if (!hasDirectAccount) return <GoHome />;
  return (
    <View style={[a.alignCenter, a.bgWhite, a.pa20]}>
      {slide && (
        <Animated.View {...live} style={[a.alignItemsCenter, a.gap12, {opacity}]}>
          <Image source={imageAssets[slide.image]} resizeMode="contain" style={{width: 200, height: 200}} />
          <KvSize18Weight600 isParagraph textAlign="center" color={TypographyColors.bold}>
            {slide.text}
          </KvSize18Weight600>
        </Animated.View>
      )}
    </View>
  );
}

import {useState} from 'react';
import {Image, ScrollView, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {mouseDrag} from '#/components/primary/vantile/mouseDrag';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {capitalizeWords} from '#/domain/utilities';
import {getTheVideoEventContextNew} from '#/features/planner/videos';
import {getRemoteValue} from '#/services/remoteConfig';
import {decodedAddress} from '#/services/webPages';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';
import {financialPlanStyles} from '../styles';
import {canHaveVideos, getCustomerName} from './figures';
import {SectionHeading} from './SectionHeading';

/** The plan's videos as stories. The first one is long, and may be shown on its own card. */
export function PlanVideos() {
  const navigation = useStackNavigation();
  const list = useAppSelector(state => state.user.videosList);
  const isSuitable = useAppSelector(canHaveVideos);
  const name = capitalizeWords(useAppSelector(getCustomerName));
  const [isLongApart] = useState(
    () => !!getRemoteValue('financial_plan_hide_long_video_in_portrait', 'boolean'),
  );
  if (!isSuitable || !list.length) return null;

  const all = list.map(video => ({...video, link: video.link ?? '', rank: video.rank ?? 0}));
  function play(link: string, click_context: string, index: number, videos: typeof all) {
    financialPlanEvents.onClick.financialVideoClick({click_context});
    navigation.navigate('video_landing_page', {uri: decodedAddress(link), index, videos, openInApp: true});
  }
  const longLink = isLongApart && all[0]?.link;

  return (
    <>
      <SectionHeading>Understanding Your Plan</SectionHeading>
      <ScrollView
        {...mouseDrag}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[a.edgeToEdge, a.flexZero]}
        contentContainerStyle={[a.px12, a.gap8]}
      >
        {all.map(({link, rank, thumbnailURL}, place) => {
          if (!link || (isLongApart && place === 0)) return null;
          const context = getTheVideoEventContextNew(rank);
          return (
            <KvPressable
              key={`${rank} ${link}`}
              role="button"
              aria-label={`Video: ${context}`}
              style={[a.cardRadius, a.overflowHidden, a.bgWhite]}
              onPress={() => play(link, context, place, all)}
            >
              {!!thumbnailURL && (
                <Image
                  source={{uri: thumbnailURL}}
                  resizeMode="contain"
                  style={financialPlanStyles.storyThumbnail}
                />
              )}
            </KvPressable>
          );
        })}
      </ScrollView>
      {!!longLink && (
        <View style={[a.flexRowVerticalCenter, a.gap12, a.bgWhite, a.cardContainer, a.mt12]}>
          <View style={[a.flexOne, a.gap6]}>
            <KvSize16Weight520 isParagraph>Detailed financial plan for {name}</KvSize16Weight520>
            <KvSize15Weight440 color={TypographyColors.weak}>Duration: 4 mins</KvSize15Weight440>
          </View>
          <KvPressable role="button" hitSlop={14} onPress={() => play(longLink, 'Summary', 0, [])}>
            <KvSize16Weight520 color={TypographyColors.primary}>Watch</KvSize16Weight520>
          </KvPressable>
        </View>
      )}
    </>
  );
}

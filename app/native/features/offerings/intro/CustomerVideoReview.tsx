import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {PlayButton} from '#/components/icons/PlayButton';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvAvatar} from '#/components/primary/vantile/KvAvatar';
import {mouseDrag} from '#/components/primary/vantile/mouseDrag';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {ARE_REVIEWS_SAMPLES, type VideoReview} from '#/features/planner/content/reviews';
import {openUrl} from '#/platform/links';
import {Section, whiteCard} from './Section';

type WrittenReview = {image: string; name: string; since: string; review: string};
type Props = {customerVideoReview?: VideoReview; ourCustomersReviews: readonly WrittenReview[]};

export const CustomerVideoReview = ({customerVideoReview, ourCustomersReviews}: Props) => (
  <Section heading="Our Customer Reviews">
    {ARE_REVIEWS_SAMPLES && (
      <View style={[a.px8, a.mb16]}>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          Samples for illustration. These are not real customers.
        </KvSize14Weight440>
      </View>
    )}
    {customerVideoReview && <Video {...customerVideoReview} />}
    <View style={[a.edgeToEdge, a.mt16]}>
      <ScrollView
        {...mouseDrag}
        horizontal
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[a.px12, a.gap12]}
      >
        {ourCustomersReviews.map(review => (
          <Review key={review.name} {...review} />
        ))}
      </ScrollView>
    </View>
  </Section>
);

const Video = ({image, video, description}: VideoReview) => (
  <View style={[a.bgWhite, a.cardRadius, a.overflowHidden]}>
    <KvPressable
      role="link"
      aria-label={description}
      testID="card-customer-video-review"
      onPress={() => openUrl(video)}
    >
      <Image source={{uri: image}} resizeMode="cover" style={[a.bgGray200, styles.thumbnail]} />
      <View style={styles.play}>
        <PlayButton />
      </View>
    </KvPressable>
    <View style={a.pa16}>
      <KvSize16Weight520 isParagraph>{description}</KvSize16Weight520>
    </View>
  </View>
);

const {bold} = TypographyColors;

const Review = ({image, name, since, review}: WrittenReview) => (
  <View style={[whiteCard, a.gap12, styles.review]}>
    <View style={[a.flexRowVerticalCenter, a.gap12]}>
      <KvAvatar size={40} imageSrc={{uri: image}} />
      <View style={a.gap6}>
        <KvSize16Weight520 color={bold}>{name}</KvSize16Weight520>
        <KvSize14Weight440 color={bold}>{ARE_REVIEWS_SAMPLES ? 'Sample review' : since}</KvSize14Weight440>
      </View>
    </View>
    <KvSize15Weight440 isParagraph color={bold}>
      {review}
    </KvSize15Weight440>
  </View>
);

const styles = StyleSheet.create({
  thumbnail: {width: '100%', height: 198},
  play: {position: 'absolute', left: '43%', top: '37.8%'},
  review: {width: 280, minHeight: 150},
});

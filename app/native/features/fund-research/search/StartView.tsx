import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {KvSize15Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import type {Feature} from '#/features/funds/records';
import {Faqs} from '#/features/offerings/components/Faqs';
import {PRICING_PLANS_FAQ, VIEW_ALL_FAQ_URL} from '#/features/offerings/pricingFaqs';
import {ExploreMutualFundsSection} from '../components/ExploreMutualFundsSection';
import {ListHeading} from '../components/ListHeading';
import {globalSearchEvents} from '../events';
import {lookOf} from './featureLooks';
import {openFeature} from './features';

const {fundSearchClick, faqSearchClick} = globalSearchEvents.onClick;

const PLACES = [0, 1, 2];

/** What the search shows before anything is typed. While the quick actions load, their space is kept free. */
export const StartView = ({quickActions}: {quickActions?: readonly Feature[]}) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    contentContainerStyle={styles.page}
  >
    {quickActions?.length !== 0 && (
      <View>
        <ListHeading>Quick actions</ListHeading>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={a.mxn12}
          contentContainerStyle={[a.px12, a.gap12]}
        >
          {quickActions
            ? quickActions.map(feature => <QuickAction key={feature.feature_name} feature={feature} />)
            : PLACES.map(place => <QuickActionPlaceholder key={place} />)}
        </ScrollView>
      </View>
    )}
    <ExploreMutualFundsSection
      variant="secondary"
      header={<ListHeading>Explore mutual funds</ListHeading>}
      logClickEvent={fundSearchClick}
    />
    <Faqs
      faq={PRICING_PLANS_FAQ}
      sectionHeading="FAQs"
      sectionHeadingSmall
      hideTopMargin
      viewAllFAQsURL={VIEW_ALL_FAQ_URL}
      logClickEvent={faqSearchClick}
    />
  </ScrollView>
);

const QuickAction = ({feature}: {feature: Feature}) => (
  <KvPressable
    role="button"
    style={[a.bgWhite, a.cardRadius, a.overflowHidden, styles.card]}
    onPress={() => openFeature(feature)}
  >
    <KvSize15Weight520 keepsSize color={TypographyColors.bold} truncate={3} isParagraph>
      {feature.feature_name}
    </KvSize15Weight520>
    <Image source={imageAssets[lookOf(feature.icon).picture]} resizeMode="cover" style={styles.picture} />
  </KvPressable>
);

const QuickActionPlaceholder = () => (
  <View style={[a.bgWhite, a.cardRadius, a.justifyContentSpaceBetween, styles.card]}>
    <Skeleton height={16} />
    <View style={a.alignSelfEnd}>
      <Skeleton height={52} width={82} radius={26} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: {gap: 32, paddingHorizontal: 12, paddingTop: 12, paddingBottom: 64},
  card: {width: 150, height: 150, padding: 16},
  // Fills its space, because some pictures have wide empty margins and would look smaller.
  picture: {position: 'absolute', right: 0, bottom: 8, width: 100, height: 65},
});

import {Image, ScrollView, StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {registrationStepper} from '#/features/registration/steps';
import {WEALTH_FLOW} from '#/features/transactions/constants';
import {usePayNow} from '#/features/transactions/hooks/usePayNow';
import {useColumnSize, useTextScale} from '#/platform/column';
import {openUrl} from '#/platform/links';
import {VectorPicture} from '#/platform/vectorPicture';
import {commonEvents} from '#/services/analytics/events';
import {useStackNavigation} from '#/state/hooks';
import {extractParamsAndPath} from '#/state/linkTexts';
import {getState} from '#/state/store';

const REGISTRATION = 'complete_registration';

type ActionCard = {
  title: string;
  description: string;
  /** A link into the app; empty on a card that pays for a transaction. */
  deeplink: string;
  image_link?: string | null;
  criticality?: string | null;
  transactionId?: string;
};

/** A card for each thing that the investor should do. */
export function UserActionItemsSection({userActionItems}: {userActionItems: ActionCard[]}) {
  const {width} = useColumnSize();
  // Not in the card: a second one that comes after the press lays out both anew.
  const [payNow] = usePayNow(WEALTH_FLOW);
  const items = userActionItems.filter(({criticality}) => criticality !== 'low');
  const [first] = items;
  if (!first) return null;
  if (items.length === 1)
    return (
      <View>
        <ActionItem item={first} payNow={payNow} />
      </View>
    );
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.row}
    >
      {items.map(item => (
        <View key={`${item.title} ${item.deeplink} ${item.transactionId}`} style={{width: width * 0.8}}>
          <ActionItem item={item} payNow={payNow} />
        </View>
      ))}
    </ScrollView>
  );
}

type ItemProps = {item: ActionCard; payNow: (transaction: TransactionRecord) => void};

function ActionItem({item, payNow}: ItemProps) {
  const navigation = useStackNavigation();
  const {title, description, deeplink, image_link, transactionId} = item;

  const textScale = useTextScale();

  function pay() {
    const transaction = getState().transactions.allTransactions?.transactions.find(
      ({id}) => id === transactionId,
    );
    if (transaction) payNow(transaction);
  }

  function openLink() {
    commonEvents.actionItem.onClick('Debug Log', {debug_key: 'action card link', debug_value: deeplink});
    if (extractParamsAndPath(deeplink).path === REGISTRATION)
      registrationStepper.init({currentRoute: REGISTRATION, currentNavigation: navigation});
    // If nothing can open the link, the card simply stays.
    openUrl(deeplink).catch(() => {});
  }

  return (
    <KvPressable
      role="button"
      testID="pressable-open-web-view"
      style={[atomicStyles.bgWhite, styles.card]}
      onPress={() => {
        if (deeplink) openLink();
        else pay();
      }}
    >
      <View style={[styles.words, {minWidth: TITLE_WIDTH * textScale}]}>
        <KvSize16Weight520 isParagraph truncate={1}>
          {title}
        </KvSize16Weight520>
        <KvSize15Weight440 isParagraph truncate={3} color={TypographyColors.weak}>
          {description}
        </KvSize15Weight440>
      </View>
      <Picture link={image_link} />
    </KvPressable>
  );
}

/** Phones need different components for photos and SVG drawings. */
const Picture = ({link}: {link?: string | null}) =>
  link && /\.svg(\?|$)/i.test(link) ? (
    <View style={styles.picture}>
      <VectorPicture uri={link} size="100%" />
    </View>
  ) : (
    <Image
      source={link ? {uri: link} : imageAssets.actionRequired}
      resizeMode="contain"
      style={styles.picture}
    />
  );

/** The width of "Outdated SIPs Found" in the title's font. */
const TITLE_WIDTH = 160;

const styles = StyleSheet.create({
  // Only as high as its cards, however much room the page has.
  list: {flexGrow: 0, marginHorizontal: -12},
  row: {paddingHorizontal: 12, gap: 12, alignItems: 'stretch'},
  // No padding here: the pictures have margins of their own.
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    paddingRight: 4,
    borderRadius: 14,
  },
  words: {flex: 1, gap: 8},
  // Shrinks on a narrow phone and with large letters, so that titles aren't cut off.
  picture: {width: 130, maxWidth: '42%', height: 100, flexShrink: 1},
});

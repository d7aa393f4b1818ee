import {StyleSheet, Text, View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
  textStyles,
} from '#/components/primary/vantile/typography';
import {useAnnouncement} from '#/components/primary/vantile/useAnnouncement';
import {pluralizeWord} from '#/domain/utilities';
import {getNavigationRef} from '#/state/navigationRef';
import {useAppSelector} from '#/state/store';

const TITLE = 'Fetching your Mutual Fund Investments';

/** The loader's text and countdown while funds are loaded from MF Central. */
export function FetchingFunds() {
  const seconds = useAppSelector(({loader}) => loader.timer);
  useAnnouncement(TITLE);
  return (
    <View testID="custom-loader-content" style={[atomicStyles.alignItemsCenter, {gap: 12}]}>
      <KvSize16Weight520 textAlign="center" isParagraph>
        {TITLE}
      </KvSize16Weight520>
      {/* Keeps a screen reader from announcing every second. */}
      <View aria-live="off">
        <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
          This can take up to{' '}
          <Text testID="timer-text" style={styles.seconds}>
            {seconds}
          </Text>{' '}
          {pluralizeWord('second', seconds)}
        </KvSize15Weight440>
      </View>
      <View style={[atomicStyles.mt20, atomicStyles.px20]}>
        <KvSize15Weight440 color={TypographyColors.weak} textAlign="center" isParagraph>
          You can continue exploring the app, your mutual funds will continue being fetched.
        </KvSize15Weight440>
      </View>
      <KvButton
        variant="tertiary"
        testID="explore-button"
        onPress={() => getNavigationRef()?.navigate('home')}
      >
        Explore Kovantra
      </KvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  seconds: {fontFamily: textStyles.KvSize15Weight520.fontFamily, color: TypographyColors.bold},
});

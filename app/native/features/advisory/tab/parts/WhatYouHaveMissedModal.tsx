import {ScrollView, StyleSheet, View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvSize15Weight440} from '#/components/primary/vantile/typography';
import {ExplainerSheet} from '#/features/dashboards/insights/ExplainerSheet';
import {deviceOS} from '#/platform/os';

const ROWS = [
  ['Portfolio Audit', 'Annual Step up'],
  ['Personalised Risk Profile', 'Levelling'],
  ['Financial Planning', 'Equity only strategy'],
  ['Updated Fund Recommendations'],
];

const IOS_ROWS = [
  ['Portfolio Audit', 'Updated Fund Recommendations', 'Equity only strategy'],
  ['Annual Step up', 'Personalised Risk Profile', 'Financial Planning', 'Levelling'],
];

type Props = {isCarouselBsOpen: boolean; setCarouselBsOpen: (isOpen: boolean) => void};

export function WhatYouHaveMissedModal({isCarouselBsOpen, setCarouselBsOpen}: Props) {
  const close = () => setCarouselBsOpen(false);
  return (
    <ExplainerSheet open={isCarouselBsOpen} onDismiss={close} title="You have missed">
      <View style={a.gap8}>
        {deviceOS() === 'ios'
          ? IOS_ROWS.map(row => (
              <ScrollView
                key={row[0]}
                horizontal
                showsHorizontalScrollIndicator={false}
                style={styles.edgeToEdge}
                contentContainerStyle={[a.gap8, a.px20]}
              >
                <Chips labels={row} />
              </ScrollView>
            ))
          : ROWS.map(row => (
              <View key={row[0]} style={[a.flexRow, a.flexWrap, styles.row]}>
                <Chips labels={row} />
              </View>
            ))}
      </View>
      <KvButton variant="tertiaryLight" additionalStyles={a.mt8} onPress={close}>
        Got it!
      </KvButton>
    </ExplainerSheet>
  );
}

const Chips = ({labels}: {labels: string[]}) =>
  labels.map(label => (
    <View key={label} style={[a.flexRowVerticalCenter, a.gap6, a.bgGray50, a.br11, a.pa6, a.pr8]}>
      <View style={styles.dot}>
        <Dot size={24} color={baseColors.bot_chat_prompt} />
      </View>
      <KvSize15Weight440>{label}</KvSize15Weight440>
    </View>
  ));

const styles = StyleSheet.create({
  edgeToEdge: {marginHorizontal: -20},
  row: {columnGap: 4, rowGap: 8},
  dot: {opacity: 0.6},
});

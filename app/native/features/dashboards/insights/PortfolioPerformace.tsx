import {useNavigation} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {TimeChart} from '#/components/primary/vantile/charts/TimeChart';
import {KvSize25Weight600, TypographyColors} from '#/components/primary/vantile/typography';
import {InsightEvents} from '../events';
import {Caption, InsightCard} from './InsightCard';
import {readJourney} from './journey';
import {useJourneyPoints} from './useJourney';

const TO_THE_EDGES = {top: 1, right: 0, bottom: 0, left: 0};

/** The number of decisions that shaped the portfolio, with the curve of its value. */
export function PortfolioPerformace() {
  const navigation = useNavigation();
  const {curve, decisions} = readJourney(useJourneyPoints().points);

  function open() {
    InsightEvents.onClick.cardClick('Customer Journey');
    navigation.navigate('portfolio_performance_reporting');
  }
  return (
    <InsightCard
      title="Your Kovantra Journey"
      picture={
        <View style={styles.chart}>
          <TimeChart
            label="The portfolio's value"
            series={[curve]}
            height={66}
            padding={TO_THE_EDGES}
            duration={0}
            startsAtZero
          />
        </View>
      }
      onPress={open}
    >
      <KvSize25Weight600 color={TypographyColors.primary}>{decisions}</KvSize25Weight600>
      <Caption>impactful decisions taken</Caption>
    </InsightCard>
  );
}

const styles = StyleSheet.create({chart: {width: 100}});

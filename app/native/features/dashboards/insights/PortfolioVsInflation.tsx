import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {Alert} from '#/components/icons/Alert';
import {Restriction} from '#/components/icons/Restriction';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvBarChart} from '#/components/primary/vantile/charts/KvBarChart';
import {
  KvSize14Weight440,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {InsightEvents} from '../events';
import {inflationBars} from './InflationChart';
import {Caption, InsightCard} from './InsightCard';
import {useInflationComparison} from './useJourney';

/** How far the portfolio is ahead of inflation, or why that isn't known. */
export function PortfolioVsInflation() {
  const navigation = useNavigation();
  const {isPortfolioOutperformedInflation: isAhead, isNotEnoughData, lead} = useInflationComparison();

  function open() {
    InsightEvents.onClick.cardClick('Inflation Comparison');
    navigation.navigate('portfolio_vs_inflation_page');
  }
  return (
    <InsightCard title="Your Kovantra portfolio vs inflation" picture={isAhead && <Emblem />} onPress={open}>
      {isAhead ? (
        <>
          <KvSize25Weight600 color={TypographyColors.gain}>{`+${lead}%`}</KvSize25Weight600>
          <Caption>ahead of inflation rate</Caption>
        </>
      ) : (
        <View style={[a.flexRowVerticalCenter, a.gap8]}>
          {isNotEnoughData ? <Restriction /> : <Alert />}
          <KvSize14Weight440 isParagraph color={TypographyColors.low_contrast}>
            {isNotEnoughData ? 'Not enough data available' : 'XIRR affected due to recent trends'}
          </KvSize14Weight440>
        </View>
      )}
    </InsightCard>
  );
}

/** A symbol that is the same for everybody; its bars don't show real figures. */
const Emblem = () => (
  <View aria-hidden>
    <KvBarChart
      graphicData={inflationBars(10, 7)}
      width={64}
      height={50}
      barWidth={25}
      cornerRadius={7.5}
      domainPadding={[16, 16]}
    />
  </View>
);

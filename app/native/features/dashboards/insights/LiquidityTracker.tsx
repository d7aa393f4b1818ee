import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {Skeleton} from '#/components/Skeleton';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import type {WealthData} from '#/features/portfolio/wealth/wealthData';
import {ExplainerSheet} from './ExplainerSheet';
import {Prose} from './InsightSection';
import {TIME_TO_CASH, TIME_TO_CASH_DESCRIPTION, useCashBuckets} from './liquidity';

/** How soon the family's wealth could be turned into cash. */
export function LiquidityTracker({aggregatedData}: {aggregatedData: WealthData['wealth']}) {
  const navigation = useNavigation();
  const [isExplained, setIsExplained] = useState(false);
  const {buckets, isWaiting, hasFailed, retry} = useCashBuckets(aggregatedData);
  const rows = buckets
    .filter(({amount}) => amount !== 0)
    .map(bucket => ({...bucket, amount: bucket.amount.toFixed(1)}));
  if (hasFailed) return <FailedLoad what="your time to cash" onRetry={retry} />;
  if (isWaiting)
    return <SummaryViewCard sectionHeading={TIME_TO_CASH} description={<Skeleton height={160} />} />;
  return (
    <View style={[a.cardRadius, a.bgWhite, a.pb4]}>
      <SummaryViewCard
        sectionHeading={TIME_TO_CASH}
        description={TIME_TO_CASH_DESCRIPTION}
        combinedListing={rows}
        isSingleItem
        hideArrow={false}
        handleChevronClick={() => navigation.navigate('time_to_cash_liquidity')}
        ctaTxt="Know More"
        ctaTestId="button-know-more"
        ctaClick={() => setIsExplained(true)}
      />
      <ExplainerSheet
        testID="bottomsheet-asset-allocation-info"
        title="What is time to cash?"
        open={isExplained}
        onDismiss={() => setIsExplained(false)}
      >
        <Prose>
          Time to cash is the period it takes to convert an investment into accessible cash after a withdrawal
          request.
        </Prose>
        <Prose>
          Understanding this helps you choose investments that align with your financial needs and liquidity
          preferences.
        </Prose>
      </ExplainerSheet>
    </View>
  );
}

import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {AllocationBar} from '#/components/primary/vantile/charts/AllocationBar';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {Skeleton} from '#/components/Skeleton';
import {TRACK} from '#/domain/accountConstants';
import {roundOffToTwo} from '#/domain/utilities';
import {useWealth} from '#/features/portfolio/hooks';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {InsightEvents} from '../events';
import {Breakdown} from '../insights/Breakdown';
import {WHITE_HEADER} from '../insights/headers';
import {Prose} from '../insights/InsightSection';
import {TIME_TO_CASH, TIME_TO_CASH_DESCRIPTION, useCashBuckets} from '../insights/liquidity';

/** How long it takes to turn each part of the family's wealth into cash, and what it consists of. */
export function TimeToCash({navigation}: ScreenProps<'time_to_cash_liquidity'>) {
  useOnMount(() => InsightEvents.onLoad.insightsDetailViewPv(TIME_TO_CASH));
  const {buckets, isWaiting, hasFailed, retry} = useCashBuckets(useWealth());
  const filled = buckets.filter(({amount}) => amount > 0);
  const total = filled.reduce((sum, {amount}) => sum + amount, 0);
  const bar = filled.map(({color, amount}) => ({color, percentage: roundOffToTwo(amount / total) * 100}));

  const addOthers = {
    label: 'Add other investments',
    variant: 'tertiary',
    testID: 'button-add-other-investments',
    onPress: () =>
      navigation.navigate('select_product_account', {flow: TRACK, nextStep: 'member_screen', title: 'Track'}),
  } as const;
  if (isWaiting || hasFailed)
    return (
      <AppLayout title={TIME_TO_CASH} {...WHITE_HEADER} contentContainerStyle={a.pt12}>
        {hasFailed ? <FailedLoad what="your time to cash" onRetry={retry} /> : <Skeleton height={280} />}
      </AppLayout>
    );
  return (
    <AppLayout
      title={TIME_TO_CASH}
      {...WHITE_HEADER}
      contentContainerStyle={a.gap24}
      footerSection={<KvFooterButton alignment="column" buttonActions={[addOthers]} />}
    >
      <View style={[a.edgeToEdge, a.bgWhite, a.px20, a.pt12, a.pb20, a.gap16]}>
        <AllocationBar data={bar.length ? bar : [{percentage: 100}]} blockHeight={10} />
        <Prose>{TIME_TO_CASH_DESCRIPTION}</Prose>
      </View>
      {buckets
        .filter(({amount, isAlwaysVisible}) => isAlwaysVisible || amount !== 0)
        .map(bucket => (
          <Breakdown key={bucket.title} testID="cash-bucket" {...bucket} />
        ))}
    </AppLayout>
  );
}

/*
 * Shows the wealth checklist as two headed sections, pending above completed. Both use the same
 * loader and differ only in the variant they hand to it, so the screen itself holds no data.
 */
import {useEffect} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {WealthChecklistDataLoader} from '../components/WealthChecklistDataLoader';
import {ExploreEvents} from '../events';
import type {ChecklistVariant} from '../wealthChecklist';

export function WealthChecklist() {
  // The empty list makes this run once after mounting. The function is passed as it is, so it is
  // called without its object as `this`, and React would take a function that it returns for the
  // clean-up.
  useEffect(ExploreEvents.wealthChecklist.onLoad, []);
  return (
    <AppLayout title="Wealth Checklist">
      <View style={atomicStyles.px8}>
        <KvSize15Weight440 color={TypographyColors.weak}>Actions to be done by you</KvSize15Weight440>
      </View>
      <Section heading="Pending" variant="todo" />
      <Section heading="Completed" variant="archived" />
    </AppLayout>
  );
}

const Section = ({heading, variant}: {heading: string; variant: ChecklistVariant}) => (
  <View style={[atomicStyles.mt32, atomicStyles.gap16]}>
    <View role="heading" style={atomicStyles.px8}>
      <KvSize18Weight600>{heading}</KvSize18Weight600>
    </View>
    <WealthChecklistDataLoader variant={variant} />
  </View>
);

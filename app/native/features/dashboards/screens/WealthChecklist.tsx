import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {
  KvSize15Weight440,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {ExploreEvents} from '#/features/portfolio/events';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {WealthChecklistDataLoader} from '../components/WealthChecklistDataLoader';
import {type ChecklistVariant, isChecklistKnown} from '../wealthChecklist';

export function WealthChecklist() {
  useEffect(ExploreEvents.wealthChecklist.onLoad, []);
  const isKnown = useAppSelector(isChecklistKnown);
  const [hasAsked, setHasAsked] = useState(false);

  async function ask() {
    setHasAsked(false);
    await fetchUserActionItems(dispatch, getState().user.leadID);
    setHasAsked(true);
  }
  useOnMount(() => {
    if (!Array.isArray(getState().user.userActionItems)) ask();
  });

  return (
    <AppLayout title="Wealth Checklist">
      <View style={atomicStyles.px8}>
        <KvSize15Weight440 color={TypographyColors.weak}>Actions to be done by you</KvSize15Weight440>
      </View>
      {hasAsked && !isKnown ? (
        <Failure onRetry={ask} />
      ) : (
        <>
          <Section heading="Pending" variant="todo" />
          <Section heading="Completed" variant="archived" />
        </>
      )}
    </AppLayout>
  );
}

const Failure = ({onRetry}: {onRetry: () => void}) => (
  <View style={[atomicStyles.mt32, atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.gap16]}>
    <KvSize15Weight440 isParagraph textAlign="center" color={TypographyColors.weak}>
      We couldn’t load your checklist.
    </KvSize15Weight440>
    <KvButton onPress={onRetry}>Try Again</KvButton>
  </View>
);

const Section = ({heading, variant}: {heading: string; variant: ChecklistVariant}) => (
  <View style={[atomicStyles.mt32, atomicStyles.gap16]}>
    <View accessible role="heading" style={atomicStyles.px8}>
      <KvSize18Weight600>{heading}</KvSize18Weight600>
    </View>
    <WealthChecklistDataLoader variant={variant} />
  </View>
);

import {useEffect} from 'react';
import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {SHRINKED_CHECKLIST_COUNT} from '#/domain/numbers';
import {ExploreCheckList} from '#/features/portfolio/components/ExploreCheckList';
import {ExploreEvents} from '#/features/portfolio/events';
import {isScheduledSip} from '#/features/portfolio/transactionRecords';
import type {ChecklistItem} from '#/features/portfolio/user/userRecords';
import {registrationStepper} from '#/features/registration/steps';
import {openUrl} from '#/platform/links';
import {useStackNavigation} from '#/state/hooks';
import {extractParamsAndPath} from '#/state/linkTexts';
import {useAppSelector} from '#/state/store';
import {
  type ChecklistVariant,
  isChecklistKnown,
  refreshChecklist,
  WEALTH_CHECKLIST_TABS,
} from '../wealthChecklist';

const REGISTRATION = 'complete_registration';

type Props = {
  variant: ChecklistVariant;
  /** Shows only the first few items, whether done or not. */
  isShrinked?: boolean;
};

/** The service's checklist for the investor: either what is still to do, or what is done. */
export function WealthChecklistDataLoader({variant, isShrinked = false}: Props) {
  const navigation = useStackNavigation();
  const checklist = useAppSelector(({user}) => user.userWealthCheckList);
  const actionItems = useAppSelector(({user}) => user.userActionItems);
  const isKnown = useAppSelector(isChecklistKnown);
  const hasScheduledSip = useAppSelector(
    ({transactions}) => !!transactions.allTransactions?.transactions?.some(isScheduledSip),
  );

  // New suggestions are used only while the list is empty, so that it doesn't change while somebody reads it.
  const awaited = checklist.length ? undefined : actionItems;
  useEffect(refreshChecklist, [awaited, hasScheduledSip]);

  function open({title, deeplink}: ChecklistItem) {
    ExploreEvents.common.onCheckListClick({checklist_item: title});
    const {path, params} = extractParamsAndPath(deeplink);
    if (path !== REGISTRATION) {
      // If no app can open the link, nothing happens.
      openUrl(deeplink).catch(() => {});
      return;
    }
    registrationStepper.init({currentRoute: REGISTRATION, currentNavigation: navigation});
    navigation.navigate(REGISTRATION, {
      memberId: params.member_id,
      actionRequired: params.action_required,
      flow: 'wealth_checklist_data_loader',
    });
  }

  const shown = isShrinked
    ? checklist.slice(0, SHRINKED_CHECKLIST_COUNT)
    : checklist.filter(({isCompleted}) => isCompleted === (variant === 'archived'));
  if (!shown.length) return isKnown ? <Nothing variant={variant} /> : <Waiting />;
  return (
    <ExploreCheckList
      showIndicator
      isShrinked={isShrinked}
      checkList={shown.map(item => ({...item, onClick: item.deeplink ? () => open(item) : undefined}))}
    />
  );
}

const Waiting = () => (
  <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite, atomicStyles.gap12]}>
    <Skeleton height={16} width="50%" />
    <Skeleton height={15} width="80%" />
  </View>
);

function Nothing({variant}: {variant: ChecklistVariant}) {
  if (variant === 'archived')
    return (
      <View style={[atomicStyles.cardContainer, atomicStyles.bgWhite]}>
        <KvSize15Weight440 textAlign="center" color={TypographyColors.weak} isParagraph>
          No completed actions to show
        </KvSize15Weight440>
      </View>
    );
  const {zeroStateTitle, zeroStateText} = WEALTH_CHECKLIST_TABS[0];
  return (
    <View style={[atomicStyles.alignItemsCenter, atomicStyles.gap12, atomicStyles.px32]}>
      <Image source={imageAssets.taxOptimisedCalendar} />
      <KvSize16Weight520 textAlign="center">{zeroStateTitle}</KvSize16Weight520>
      <KvSize15Weight440 textAlign="center" color={TypographyColors.weak} isParagraph>
        {zeroStateText}
      </KvSize15Weight440>
    </View>
  );
}

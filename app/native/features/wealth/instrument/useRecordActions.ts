import {useRef} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {getMemberDetailById} from '#/domain/members';
import {MIN_GOAL_ON_TRACK_SCORE} from '#/domain/numbers';
import {moveInvestmentsActions} from '#/features/external-assets/moving/slice';
import {deleteAsset, openAssetUpdate, preparePolicyForm} from '#/features/member-assets/assetActions';
import {confirmRemoval} from '#/features/member-assets/confirmRemoval';
import {reloadWealth} from '#/features/member-assets/reloadWealth';
import {userActions} from '#/features/portfolio/user/userSlice';
import {guardPerson} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {type Holding, isInsurance} from '../holdings/rows';
import {getInfo} from './cardFields';

function goalStatus() {
  const status = getState().wealth.goalTrackStatus;
  if (!Object.keys(status).length) return 'none';
  return Number(status.on_track_score) >= MIN_GOAL_ON_TRACK_SCORE ? 'on track' : 'off track';
}

/** Updates, deletes and moves a holding. Its member becomes the active one when the screen opens. */
export function useRecordActions(holding: Holding) {
  const navigation = useStackNavigation();
  const formData = useRef<() => Promise<unknown>>(undefined);

  useOnMount(() => {
    const member = getMemberDetailById(getState(), holding.member_id);
    if (member) dispatch(userActions.setActiveMember(member));
    if (isInsurance(holding.product_group)) formData.current = preparePolicyForm();
  });

  const [setMemberToUpdate, isOpeningForm] = useOnePress(async isCurrent => {
    await formData.current?.();
    if (isCurrent()) await openAssetUpdate(navigation, holding);
  });

  const [confirmDeleteInvestmentHandler] = useOnePress(async isCurrent => {
    const isSamePerson = guardPerson();
    if (!(await withLoader(deleteAsset(holding))) || !isSamePerson()) return;
    reloadWealth({isMiniBulk: true});
    if (isCurrent()) navigation.goBack();
  });

  async function askToDelete() {
    const question = getInfo(holding.product_group);
    if (question && (await confirmRemoval(question))) confirmDeleteInvestmentHandler();
  }

  function moveInvestment() {
    dispatch(moveInvestmentsActions.setDetailsForMoveInvestments([holding]));
    navigation.navigate('move_investments', {
      offeringCode: holding.offering ?? undefined,
      goalStatus: goalStatus(),
    });
  }

  return {setMemberToUpdate, isOpeningForm, askToDelete, moveInvestment};
}

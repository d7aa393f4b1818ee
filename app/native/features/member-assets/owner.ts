import {getMemberDetailById} from '#/domain/members';
import {userActions} from '#/features/portfolio/user/userSlice';
import {dispatch, getState} from '#/state/store';
import type {AssetKind} from './assetRows';

export type Owner = {
  leadID: string;
  member: {id: string; masked_pan?: string | null; date_of_birth?: string | null};
};

/** The member who gets a record that is saved now. */
export function currentOwner(): Owner {
  const {leadID, activeMember} = getState().user;
  return {leadID, member: {...activeMember, id: activeMember?.id ?? ''}};
}

/** The member for whom each open form was started. */
const owners = new Map<AssetKind, string>();

export const forgetOwner = (kind: AssetKind) => owners.delete(kind);

/** Selects the form's member again, if another was chosen on a page that a link has opened above the form. */
export function keepOwner(kind: AssetKind) {
  const activeId = getState().user.activeMember?.id;
  const owner = getMemberDetailById(getState(), owners.get(kind));
  if (owner && owner.id !== activeId) dispatch(userActions.setActiveMember(owner));
  else if (activeId) owners.set(kind, activeId);
}

import {getState} from '#/state/store';

export type Owner = {
  leadID: string;
  member: {id: string; masked_pan?: string | null; date_of_birth?: string | null};
};

/** Whom a record that is saved now belongs to. */
export function currentOwner(): Owner {
  const {leadID, activeMember} = getState().user;
  return {leadID, member: {...activeMember, id: activeMember?.id ?? ''}};
}

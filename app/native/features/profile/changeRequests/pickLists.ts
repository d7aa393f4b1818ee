import {PICKLIST_KIND} from '#/features/registration/constants';
import {formatPickList, getFilteredPickList} from '#/features/registration/readers';
import type {PickListGroup} from '#/features/registration/records';

export const getNomineeRelationship = (code?: string | null) =>
  getFilteredPickList(PICKLIST_KIND.NOMINEE_RELATIONSHIP)?.find(item => item.code === code)?.label;

export const getAddressProofsList = (filterPicklist: readonly PickListGroup[], kind: string) =>
  formatPickList(filterPicklist.find(group => group.kind === kind)?.value);

import type {ActionItem, ChecklistItem} from '#/features/portfolio/user/userRecords';
import {userActions} from '#/features/portfolio/user/userSlice';
import {dispatch, getState, type RootState} from '#/state/store';

export const WEALTH_CHECKLIST_TABS = [
  {
    key: 'todo',
    label: 'To-Do',
    eventName: 'To Do',
    zeroStateTitle: 'All actions completed',
    zeroStateText: 'You don’t have any checklist actions to do at the moment',
  },
  {
    key: 'archived',
    label: 'Archived',
    eventName: 'Archived',
    zeroStateTitle: 'No actions to show',
    zeroStateText: 'Your completed and expired actions will show up here',
  },
] as const;
export type ChecklistVariant = (typeof WEALTH_CHECKLIST_TABS)[number]['key'];

/** Whether the service has told what there is to do, or has failed to. */
export const areActionItemsKnown = ({user: {userActionItems}}: RootState) =>
  Array.isArray(userActionItems) || Object.keys(userActionItems).length > 0;

/** Whether a list has ever come. Without one, an empty checklist doesn't mean that everything is done. */
export const isChecklistKnown = ({user}: RootState) =>
  Array.isArray(user.userActionItems) || user.userWealthCheckList.length > 0;

/** What is still to do comes first. */
const buildChecklist = (actionItems: ActionItem[]): ChecklistItem[] =>
  actionItems
    .map(item => ({
      ...item,
      isCompleted: item.completed === true,
      onPriority: item.criticality !== 'low',
      icon: item.image_link,
      isClickable: !!item.deeplink,
    }))
    .sort((one, other) => Number(one.isCompleted) - Number(other.isCompleted));

/** Makes the list anew from what the service suggested last. */
export function refreshChecklist() {
  const {userActionItems, userWealthCheckList} = getState().user;
  // After a failed call an empty list would tell that everything is done.
  if (!Array.isArray(userActionItems)) return;
  const checklist = buildChecklist(userActionItems);
  if (JSON.stringify(checklist) !== JSON.stringify(userWealthCheckList))
    dispatch(userActions.setUserWealthChecklist(checklist));
}

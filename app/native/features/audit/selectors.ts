import {getAllMembersSelector} from '#/domain/members';
import type {RootState} from '#/state/store';

const infosOf = ({portfolioAudit: {internalRebalanceInfo, externalRebalanceInfo}}: RootState) => [
  ...Object.values(internalRebalanceInfo),
  ...Object.values(externalRebalanceInfo),
];

/** How much each member of the family is advised to take out of their funds, whatever came of the advice. */
export function getPendingActionSummary(state: RootState) {
  const family = new Set(getAllMembersSelector(state).map(({id}) => id));
  const amounts = new Map<string, number>();
  for (const {investorId, totalAmountForReview} of infosOf(state))
    if (family.has(investorId))
      amounts.set(investorId, (amounts.get(investorId) ?? 0) + totalAmountForReview);
  return [...amounts].map(([investorId, exitAmount]) => ({investorId, exitAmount}));
}

export function getAuditActionsSummary(state: RootState) {
  const open = infosOf(state).filter(({status}) => status !== 'complete');
  return {
    isAllActionsTaken: state.portfolioAudit.auditLock.allActionsTaken,
    hasPendingActions: open.length > 0,
    noOfPendingActions: open.length,
  };
}

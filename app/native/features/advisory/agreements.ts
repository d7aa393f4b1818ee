import {AgreementStatus} from '#/domain/accountConstants';
import type {AdvisoryAgreement} from '#/features/portfolio/api';

const isLive = ({status}: AdvisoryAgreement) => status !== AgreementStatus.expired;

/** The one that waits for a signature, else the one that has it. Without a member, anybody's. */
export function agreementToOpen(agreements: AdvisoryAgreement[], memberId?: string) {
  const own = agreements.filter(({member_id, url}) => url && (!memberId || member_id === memberId));
  return own.find(one => !one.signed_at && isLive(one)) ?? own.find(one => one.signed_at);
}

/** An expired agreement speaks for a member only if they have no other. */
export function agreementStatusOf(agreements: AdvisoryAgreement[], memberId: string) {
  const own = agreements.filter(({member_id}) => member_id === memberId);
  return (own.find(isLive) ?? own[0])?.status;
}

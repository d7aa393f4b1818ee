import {AgreementStatus} from '#/domain/accountConstants';
import type {AdvisoryAgreement} from '#/features/portfolio/api';

const isLive = ({status}: AdvisoryAgreement) => status !== AgreementStatus.expired;

/** The agreement that waits for a signature, or else a signed one. Without a member id, any member's. */
export function agreementToOpen(agreements: AdvisoryAgreement[], memberId?: string) {
  const own = agreements.filter(({member_id, url}) => url && (!memberId || member_id === memberId));
  return own.find(one => !one.signed_at && isLive(one)) ?? own.find(one => one.signed_at);
}

/** The status of a member's agreement. An expired one only counts if there is no other. */
export function agreementStatusOf(agreements: AdvisoryAgreement[], memberId: string) {
  const own = agreements.filter(({member_id}) => member_id === memberId);
  return (own.find(isLive) ?? own[0])?.status;
}

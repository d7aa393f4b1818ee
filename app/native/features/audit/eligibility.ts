/*
 * Decides from feature flags who can't have an audit, and from their mutual funds whether the
 * others give it anything to look at. The second function builds on the first, so both agree on
 * who is left out.
 */
import type {Member} from '#/features/portfolio/user/userRecords';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {FEATURE_NAMES, getFeatureFlagValue} from '#/services/featureFlags';
import type {RootState} from '#/state/store';

/**
 * Neither function below checks this, so callers have to wait for it themselves.
 */
export const isFeatureFlagsFetched = (state: RootState) => state.featureFlags.isFetched;

export type IneligibleMember = ReturnType<typeof getIneligibleMembers>[number];

type Listed = Member & {origin_company?: string | null};

/** The members who have an account but no audit, each with the reason. */
export const getIneligibleMembers = (members: readonly Listed[]) =>
  members.flatMap(member => {
    const {id, display_name, profile_image, origin_company} = member;
    const refusal = member.product_accounts
      ?.map(account => getFeatureFlagValue(FEATURE_NAMES.PORTFOLIO_AUDIT, id, account.id))
      .find(({isEnabled}) => !isEnabled);
    // One refused account is enough, and the first one gives the reason: for enabled, refused 'A',
    // refused 'B' it is 'A'. Members without accounts have no refusal and aren't listed.
    if (!refusal) return [];
    return [
      {
        id,
        name: display_name,
        profileImage: profile_image,
        originCompany: origin_company,
        reason: refusal.reason,
      },
    ];
  });

/** Whether the audit has any mutual funds to look at. */
export function isEligibleMembersHasCurrentValue(
  memberDetails: readonly Listed[],
  members: readonly {id: string}[],
) {
  // Refused members are skipped before their wealth is added up, and the first other member with a
  // value above 0 settles the answer.
  const ineligible = new Set(getIneligibleMembers(memberDetails).map(({id}) => id));
  return members.some(
    ({id}) =>
      !ineligible.has(id) &&
      aggregateWealth({member_id: id, product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS}).current_value >
        0,
  );
}

import type {AllocationStrategy, BasketAllocation} from '#/domain/allocation';
import {at, type Body, call, cannedIn} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {BenchmarkPoint} from './allocation';

const canned = cannedIn(() => import('#/mocks/advisory'));

type PlanOfInvestor = {offeringTemplate: string; currentInvestorId?: string | null};

/** An empty record while the investor has chosen none. */
type Saved = Body<AllocationStrategy | Record<string, never> | null>;

/** `duration` is a goal's horizon in years. */
export const fetchAssetAllocations = ({
  offeringTemplate,
  currentInvestorId,
  duration,
}: PlanOfInvestor & {duration?: number | null}) =>
  call.get<Body<AllocationStrategy[] | null>>(ApiEndpoints.getAssetAllocation, {
    query: {offering_template_code: offeringTemplate, investor_uuid: currentInvestorId, duration},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('assetAllocationStrategiesMock'),
  });

/** A choice is kept under the plan's own code: that is what `offeringTemplate` holds here. */
export const fetchSelectedAssetAllocations = ({offeringTemplate, currentInvestorId}: PlanOfInvestor) =>
  call.get<Saved>(at(ApiEndpoints.assetAllocation, offeringTemplate), {
    query: {offering_code: offeringTemplate, investor_uuid: currentInvestorId},
    canned: canned('selectedAssetAllocationMock'),
  });

type BenchmarkQuestion = {amount: number; offeringCode: string; strategyCode: string};

export const getInflationBenchMark = ({amount, offeringCode, strategyCode}: BenchmarkQuestion) =>
  call.get<Body<{benchmark_inflation?: BenchmarkPoint[] | null} | null>>(ApiEndpoints.benchmarkInflation, {
    query: {amount, offering_template_code: offeringCode, asset_allocation_code: strategyCode},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('benchmarkInflationMock'),
  });

export type AllocationToSave = {code: string} & (
  | {baskets_allocation?: BasketAllocation[] | null}
  | {asset_allocation: {custom_allocation: AllocationStrategy['asset_allocation']; code: string}}
);

/** The caller shows a failure. */
export const setUserAssetAllocation = (
  allocation: AllocationToSave,
  investorId: string | null,
  offeringCode: string,
) =>
  call.put<Saved>(at(ApiEndpoints.assetAllocation, offeringCode), {
    body: {...allocation, investor_uuid: investorId},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('selectedAssetAllocationMock'),
  });

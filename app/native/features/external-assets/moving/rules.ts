import {EVERY_MONTH, IN_PROGRESS, SCHEDULED} from '#/domain/investConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {classCode} from '#/features/portfolio/wealth/classCodes';
import {getOfferingDetails, type OfferingDetails} from '#/features/portfolio/wealth/plans';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import type {MoveRequest} from './slice';

/** Whether a plan takes this class. A plan without a list takes all. */
const accepts = (classes: readonly string[] | null | undefined, wanted: string | undefined) =>
  !classes || classes.some(name => classCode(name).toLowerCase() === wanted);

/** The other plans that take holdings of these classes. */
export const getAvailablePlansToMoveInvestments = (
  plans: readonly OfferingDetails[],
  assetClass: string | undefined,
  subAssetClass: string | undefined,
  currentPlan: string,
) =>
  plans.filter(
    ({code, template}) =>
      code !== currentPlan &&
      accepts(template?.meta?.asset_class, assetClass) &&
      accepts(template?.meta?.sub_asset_class, subAssetClass),
  );

/** Whether an SIP or another order is still under way in the holding's fund and folio. */
export const checkForRunningSip = (transactions: readonly TransactionRecord[], holding: HoldingRow) =>
  transactions.some(
    ({instruction, instruction_type, display_status}) =>
      (instruction_type === EVERY_MONTH || display_status === IN_PROGRESS || display_status === SCHEDULED) &&
      instruction?.user_orders?.some(
        ({folio_number, fund_scheme}) =>
          folio_number === holding.instrument_account_number && fund_scheme?.code === holding.instrument_id,
      ),
  );

export const mapInstrumentsToPayload = (
  to: string,
  kovantraHoldings: readonly HoldingRow[],
  externalInstruments: readonly HoldingRow[],
): MoveRequest => ({
  investorId: kovantraHoldings.at(-1)?.member_id ?? '',
  kovantraHoldings: kovantraHoldings.map(({offering, instrument_account_number, instrument_id}) => ({
    from: offering ?? '',
    to,
    folio_number: instrument_account_number ?? '',
    fund_scheme_code: instrument_id ?? '',
  })),
  externalInstruments: externalInstruments.map(
    ({instrument_id, member_id, instrument_account_number, source}) => ({
      instrument_id: instrument_id ?? '',
      investor_id: member_id ?? '',
      instrument_account_number: instrument_account_number ?? null,
      offering_code: to,
      offering_template_code: getOfferingDetails({offeringCode: to})?.template_code ?? '',
      source: source ?? '',
      kind: 'OfferingTag',
    }),
  ),
});

import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {DIRECT} from '#/domain/offeringConstants';
import {PROJECT_GENESIS} from '#/services/experiments';
import {isSet} from '#/state/linkTexts';
import type {CatalogueParams} from '../params';

const {SWITCH, STP} = WITHDRAW_INTENT_TYPE;

/** The transfer for which a target fund is being chosen; undefined if the catalogue was opened for something else. */
export const transferOf = ({switchOrStpParams: transfer}: CatalogueParams) =>
  transfer?.intent === SWITCH || transfer?.intent === STP ? transfer : undefined;

/** For a transfer, the code of the fund house to which the choice is limited. */
export const lockedHouseOf = (params: CatalogueParams) => transferOf(params)?.amc_code;

export const asksForOwnChoice = ({source, isInvestDIY}: CatalogueParams) =>
  source === DIRECT || source === PROJECT_GENESIS || isSet(isInvestDIY);

/** What the events call the purpose. */
export const intentOf = (params: CatalogueParams) =>
  isSet(params.isModifyFlow) ? 'modify' : (transferOf(params)?.intent.toLowerCase() ?? 'invest');

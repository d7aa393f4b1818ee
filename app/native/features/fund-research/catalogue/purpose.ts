import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {DIRECT} from '#/domain/offeringConstants';
import {PROJECT_GENESIS} from '#/services/experiments';
import {isSet} from '#/state/linkTexts';
import type {CatalogueParams} from '../params';

const {SWITCH, STP} = WITHDRAW_INTENT_TYPE;

/** The transfer for which a target is being chosen, if that is why the catalogue is open. */
export const transferOf = ({switchOrStpParams: transfer}: CatalogueParams) =>
  transfer?.intent === SWITCH || transfer?.intent === STP ? transfer : undefined;

/** The code of the one fund house whose funds may be chosen. */
export const lockedHouseOf = (params: CatalogueParams) => transferOf(params)?.amc_code;

export const asksForOwnChoice = ({source, isInvestDIY}: CatalogueParams) =>
  source === DIRECT || source === PROJECT_GENESIS || isSet(isInvestDIY);

/** As the events name it. */
export const intentOf = (params: CatalogueParams) =>
  isSet(params.isModifyFlow) ? 'modify' : (transferOf(params)?.intent.toLowerCase() ?? 'invest');

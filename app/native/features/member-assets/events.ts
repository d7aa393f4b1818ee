import {eventLogger} from '#/services/analytics/eventLogger';

const send = eventLogger();
const withoutProperties = (eventName: string) => send(eventName);

export const memberDetailsEvents = {onLoad: {memberDetailsLoad: send, logEvent: withoutProperties}};

export const fixedDepositEvents = {onLoad: {fixedDepositLoad: send}};
export const govtSchemeEvents = {onLoad: {govtSchemeLoad: send}};
export const insuranceEvents = {onLoad: {insuranceLoad: send}};
export const liabilityEvents = {onLoad: {liabilityLoad: send}};
export const realEstateEvents = {onLoad: {realEstateLoad: send}};

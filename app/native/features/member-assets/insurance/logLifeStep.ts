import {insuranceEvents} from '../events';

export const logLifeStep = (insurance_step: 'Insurance Details' | 'Premium Details', provider?: string) =>
  insuranceEvents.onLoad.insuranceLoad('Update Manual Tracking PV', {
    instrument_type: 'Insurance',
    instrument_updated: 'Life Insurance',
    insurance_step,
    provider,
  });

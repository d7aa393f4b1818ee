import type {Broker} from '../constants';

export const ACCOUNT_NAMES: Record<Broker, string> = {
  internal: 'Kovantra Investments',
  external: 'External Investments',
};

import type {Broker} from '../constants';

export const ACCOUNT_NAMES: Record<Broker, string> = {
  internal: 'Kovantra Investments',
  external: 'External Investments',
};

export const REPORT_INTRO = 'Know how your existing mutual fund investments are doing.';

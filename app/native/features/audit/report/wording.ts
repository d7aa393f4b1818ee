import {amountToString} from '#/domain/amounts';
import type {Broker} from '../constants';

export const shortAmount = (rupees: number | string | null | undefined) =>
  amountToString(rupees, {withSymbol: true, withSpace: true});

export const ACCOUNT_NAMES: Record<Broker, string> = {
  internal: 'Kovantra Investments',
  external: 'External Investments',
};

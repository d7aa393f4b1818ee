import {device, record} from '../recorder';

type Value = string | number | boolean;

let defaults: Record<string, Value> = {};
const text = (key: string) => String(device.remoteValues[key] ?? defaults[key] ?? '');

/** Switches that the service sets for all phones. Unset ones read as "", 0 and false. */
export const remoteValues = {
  async setDefaults(values: Record<string, Value>): Promise<void> {
    defaults = values;
  },
  /** How long fetched values serve before they are fetched again, in milliseconds. */
  async setInterval(_milliseconds: number): Promise<void> {},
  async fetchAndActivate(): Promise<void> {
    record('remoteValues', 'fetchAndActivate');
  },
  text: (key: string): string => text(key),
  number: (key: string): number => Number(text(key)) || 0,
  boolean: (key: string): boolean => ['true', '1', 'yes', 'on'].includes(text(key).toLowerCase()),
};

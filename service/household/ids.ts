import {createHash, randomUUID} from 'node:crypto';

const digest = (name: string) => createHash('sha256').update(name).digest();

/** Always the same for the same name, so that answers agree without being remembered. */
export function idFor(name: string) {
  const hex = digest(name).toString('hex');
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    `8${hex.slice(17, 20)}`,
    hex.slice(20, 32),
  ].join('-');
}

/** A whole number below a limit, always the same for the same name. */
export const numberFor = (name: string, below: number) => digest(name).readUInt32BE() % below;

export const newId = () => randomUUID();

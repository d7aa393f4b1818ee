/*
 * Offers the choices about children and the yes or no answers; the key '3' isn't a count of kids.
 */
import type {Option} from '#/features/planner/records';

const option = (key: string, label: string): Option => ({key, label, sublabel: ''});

export const KIDS_OPTIONS = [
  option('2', 'Two kids'),
  option('1', 'One kid'),
  option('0', 'No kids'),
  option('3', 'My kids are already in college'),
];

export const YES = option('1', 'Yes');
export const NO = option('0', 'No');

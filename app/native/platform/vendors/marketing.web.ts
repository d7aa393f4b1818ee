import {recorded} from '../recorder';
import type {Marketing} from './vendors';

export const marketing = recorded<Marketing>('marketing');

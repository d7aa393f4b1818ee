import {recorded} from '../recorder';
import type {ProductAnalytics} from './vendors';

export const productAnalytics = recorded<ProductAnalytics>('productAnalytics');

import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const portfolios = new Hono<Visit>();

import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const oms = new Hono<Visit>();

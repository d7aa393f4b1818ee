import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const instruments = new Hono<Visit>();

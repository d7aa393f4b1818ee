/*
 * Exports a Hono router typed with `Visit`; it declares no routes here.
 */
import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const automation = new Hono<Visit>();

import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const userAccounts = new Hono<Visit>();

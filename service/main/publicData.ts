import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const publicData = new Hono<Visit>();

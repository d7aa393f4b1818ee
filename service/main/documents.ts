import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const documents = new Hono<Visit>();

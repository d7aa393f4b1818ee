/*
 * Creates a single Hono router, shared by importers, with context typed by Visit.
 */
import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const userAccountsWebhook = new Hono<Visit>();

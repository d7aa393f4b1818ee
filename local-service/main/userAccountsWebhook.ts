import {Hono} from 'hono';
import {householdFor} from '../household/household';
import type {Visit} from '../visitor';
import {writeRegistration} from './userAccounts';

/** What a relationship manager writes for a customer. */
export const userAccountsWebhook = new Hono<Visit>().put('/v1/registrations/:lead', c =>
  writeRegistration(c, householdFor(c.var.visitor, c.req.param('lead'))),
);

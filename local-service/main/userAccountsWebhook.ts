import {Hono} from 'hono';
import {householdFor} from '../household/household';
import type {Visit} from '../visitor';
import {writeRegistration} from './userAccounts';

/** Lets a relationship manager fill in a customer's registration. */
export const userAccountsWebhook = new Hono<Visit>().put('/v1/registrations/:lead', c =>
  writeRegistration(c, householdFor(c.var.visitor, c.req.param('lead'))),
);

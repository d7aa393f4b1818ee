import {call} from './call';
import {HTTP_ERROR_STATUS_CODE} from './client';
import {ApiEndpoints} from './endpoints';

type Attributes = {description: string; investor_id?: string};

export const ticketRequest = (attributes: Attributes) => ({
  api_version: '1.0',
  data: {kind: 'ticket', attributes},
});

type TicketRequest = ReturnType<typeof ticketRequest>;

/** A question for the advisers, who answer outside the app. */
export const createFreshdeskTicket = (body: TicketRequest) =>
  call.post(ApiEndpoints.createFreshdeskTicket, {body});

/**
 * Tells the help desk that a transfer's documents are there. The calling screen reports a failure itself, and keeps the
 * documents.
 */
export const createArnFreshdeskTicket = (body: TicketRequest) =>
  call.post(ApiEndpoints.createARNFreshdeskTicket, {
    body,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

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

/** Tells the desk that the documents of a transfer are there. Its screen tells of a failure, and keeps them. */
export const createArnFreshdeskTicket = (body: TicketRequest) =>
  call.post(ApiEndpoints.createARNFreshdeskTicket, {
    body,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });

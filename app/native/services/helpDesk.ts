import {call} from './call';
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

/** Tells the desk that the documents of a transfer are there. */
export const createArnFreshdeskTicket = (body: TicketRequest) =>
  call.post(ApiEndpoints.createARNFreshdeskTicket, {body});

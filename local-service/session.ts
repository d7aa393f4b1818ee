import {createHmac, randomBytes} from 'node:crypto';
import type {Context} from 'hono';
import {HTTPException} from 'hono/http-exception';
import {perVisitor, type Visit, type Visitor} from './visitor';

/** A login's tokens: one for calls, one to get the next pair, and one that logs in again after the app was closed. */
export const TOKEN_KINDS = ['access_token', 'refresh_token', 'long_lived_token'] as const;
export type TokenKind = (typeof TOKEN_KINDS)[number];

type Claims = {lid: string; kind: TokenKind; no: number; challenge?: string};

// Tokens stay valid until the service restarts, even after a reset. `npm run dev` keeps one secret while it runs.
const secret = process.env.TOKEN_SECRET || randomBytes(32);
let issued = 0;

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

/** Tokens with a number up to this one have expired, for each kind. */
const lastExpired = perVisitor(
  (): Record<TokenKind, number> => ({
    access_token: 0,
    refresh_token: 0,
    long_lived_token: 0,
  }),
);

export const expire = (visitor: Visitor, kinds: readonly TokenKind[]) => {
  for (const kind of kinds) lastExpired(visitor)[kind] = issued;
};

export function issue(kind: TokenKind, lid: string, challenge?: string) {
  const claims: Claims = {lid, kind, no: ++issued, challenge};
  const text = `${encode({alg: 'HS256', typ: 'JWT'})}.${encode(claims)}`;
  return `${text}.${sign(text)}`;
}

/** A token's content, if the token is genuine, hasn't expired and belongs to an existing account. */
export function claimsOf(visitor: Visitor, kind: TokenKind, token?: string | null): Claims | undefined {
  const [header, payload = '', signature] = (token ?? '').split('.');
  if (signature !== sign(`${header}.${payload}`)) return undefined;
  const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString());
  const counts = claims.kind === kind && claims.no > lastExpired(visitor)[kind];
  return counts && visitor.people.some(({leads}) => leads.includes(claims.lid)) ? claims : undefined;
}

/** The account that a call is made for. Without a valid token the call is answered with 401. */
export function leadOf(c: Context<Visit>): string {
  const token = c.req.header('Authorization')?.replace('Bearer ', '');
  const claims = claimsOf(c.var.visitor, 'access_token', token);
  if (claims) return claims.lid;
  throw new HTTPException(401, {res: c.json({errors: [{message: 'Session expired. Please login.'}]}, 401)});
}

import type { HttpBindings } from '@hono/node-server';
import type { Context, Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { findLanguage } from '../../src/core/translation/knownLanguages.ts';
import type { Account, World } from './world.ts';

export interface SandboxEnv {
  Bindings: HttpBindings;
  Variables: { world: World; user: Account | undefined };
}
export type SandboxApp = Hono<SandboxEnv>;

/** The signed-in user of a request; without one the reply tells the client to sign out. */
export function userOf(c: Context<SandboxEnv>): Account {
  const user = c.get('user');
  if (!user) refuse(401, { error: 'Sign in first', error_type: 'invalid_token', error_code: null });
  return user;
}

/** Ends a request with an error body. */
export function refuse(status: number, body: object): never {
  throw new HTTPException(status as 400, { res: Response.json(body, { status }) });
}

/** The rows without the one that is to go. */
export function removeFrom<T>(rows: readonly T[], isRemoved: (row: T) => boolean): T[] {
  const others = rows.filter((row) => !isRemoved(row));
  return others.length < rows.length ? others : refuse(404, { error: 'There is nothing to remove' });
}

/** Who asks, signed in or not, and in which language the answer is worded. */
export interface Viewer {
  world: World;
  userId?: number;
  locale: string;
}

export function viewerOf(c: Context<SandboxEnv>): Viewer {
  // A first visit has a language, and no locale yet.
  const asked = c.req.header('X-Locale-Code') ?? c.req.header('X-Language-Code') ?? '';
  return { world: c.get('world'), userId: c.get('user')?.id, locale: readLocale(asked) };
}
export const readLocale = (code = '') => findLanguage(code)?.locale ?? 'en-GB';

/**
 * Of the sandbox's own texts there are two versions. Dates, numbers, names of languages and what the client's table says
 * (`textFor`) come in each language.
 */
export const wordFor = ({ locale }: Viewer, english: string, dutch: string) => (locale === 'nl-NL' ? dutch : english);

/*
 * Issues, renews and checks the sessions in `resort.access`. A session pairs one access token with
 * one refresh token; exchanging removes the pair and opens a new one for the same player.
 */
import { randomUUID } from 'node:crypto';
import { now } from '../clock.ts';
import { resort } from '../resort.ts';
import { Refusal } from './operation.ts';

/**
 * In seconds, as clients are told it; `expiresAt` is in milliseconds.
 */
const LIFETIME = 3600;

export function openSession(playerId: string) {
  const tokens: Record<'accessToken' | 'refreshToken', string> = {
    accessToken: randomUUID(),
    refreshToken: randomUUID(),
  };
  resort.access.sessions.push({ playerId, ...tokens, expiresAt: now() + LIFETIME * 1000 });
  return { ...tokens, expiresIn: LIFETIME };
}

/** A refresh token is good once; the user token that came with it ends with it. */
export function exchangeSession(refreshToken: string) {
  const { sessions } = resort.access;
  const place = sessions.findIndex((session) => session.refreshToken === refreshToken);
  // `expiresAt` is not consulted here, so a session can be renewed after its access token has run
  // out.
  if (place < 0) throw new Refusal('The refresh token has expired.', 'EXPIRED');
  const [{ playerId }] = sessions.splice(place, 1);
  return openSession(playerId);
}

export function playerOf(authorization = '') {
  const session = resort.access.sessions.find(({ accessToken }) => authorization === `Bearer ${accessToken}`);
  // The expiry is read from the sandbox clock, not from the machine's.
  if (!session || session.expiresAt < now()) throw new Refusal('Not Authorised!', 'UNAUTHENTICATED');
  return session.playerId;
}

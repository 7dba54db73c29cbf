import { equal, ok } from 'node:assert/strict';
import type { Answer, Received } from '../../sandbox/frame.ts';
import { CARD_NUMBER, PASSWORD } from './chapters.ts';
import type { Chapter } from './guest.ts';

export const isIntake = (path: string) => /^\/(log|engagement)\//.test(path);
/** Takes a request's path or its name. */
export const isPayment = (request: string) => /\/gateway\/payment\/.*\/(pay|salespurchase)$/.test(request);
export const movesMoneyOrKeys = (name: string) =>
  isPayment(name) || /\/invite$|POST \S*\/check(in|out)\/|\/digitalkeys\/\S*token|createAssaKey/.test(name);
/** The requests during which the second table interrupts: those, and the ones that ask whether it may be done. */
export const isInterrupted = (name: string) =>
  movesMoneyOrKeys(name) || /\/checkin\/\S*validation|PUT \S*parking/i.test(name);

/**
 * Whether a failure here can tell something new: of the steps that a road shares with an earlier one, only the payment
 * does. All check-ins end through the same routine.
 */
export const isNews = ({ ownSteps }: Chapter, step: string, request?: string) =>
  !ownSteps || ownSteps.includes(step) || (request ? isPayment(request) : step === 'pays');

/** The app's own files, pictures, and what only a browser needs. */
const FILES = /^\/(assets|_expo|sandbox)\/|^\/(cookie-store)?$|\.(html|ico|png|jpg|svg|wasm)$/;

/** A name for a request that is distinct within a chapter and the same from run to run. Null for static files. */
export function nameOf({ method, path, body }: Received): string | null {
  if (FILES.test(path)) return null;
  const operation = /"query":"\s*(?:query|mutation) (\w+)|grant_type=(\w+)/.exec(body);
  const slug = /"slug":"([^"]+)"/.exec(body)?.[1];
  return [
    method,
    path.replace(/\d{6,}/g, '{id}').replace(/^(\/content-system).*/, '$1'),
    operation?.[1] ?? operation?.[2],
    slug,
  ]
    .filter(Boolean)
    .join(' ');
}

const SECRET_NAME =
  /token|secret|password|authorization|verifier|^code$|invitationCode|accessBlock|^key(Ids?)?$|(api|subscription|session|payment|param)-?keys?$/i;

/** The strings in fields with a secret's name, at any depth. */
function secretsIn(value: unknown, name = ''): string[] {
  if (typeof value === 'string') return SECRET_NAME.test(name) ? [value.replace(/^Bearer /, '')] : [];
  if (Array.isArray(value)) return value.flatMap((one) => secretsIn(one, name));
  return Object.entries(value ?? {}).flatMap(([key, one]) => secretsIn(one, key));
}

function fieldsOf(body: Answer['body']): unknown {
  if (typeof body !== 'string' || body.startsWith('<')) return null;
  try {
    return JSON.parse(body);
  } catch {
    return Object.fromEntries(new URLSearchParams(body));
  }
}

/** Observes all traffic between the app and the services. */
export function createWitness() {
  const secrets = new Set([PASSWORD, CARD_NUMBER, CARD_NUMBER.replaceAll(' ', '')]);
  const intake: string[] = [];
  let charges = 0;
  let cardsSentAfterCharge = 0;

  return {
    see(request: Received, answer: Answer | null) {
      const { path, query, headers, body } = request;
      if (isIntake(path)) return void intake.push(body);
      const exchanged = [query, headers, fieldsOf(body), answer && fieldsOf(answer.body)];
      // Shorter strings are room codes and error codes.
      for (const secret of secretsIn(exchanged)) if (secret.length >= 16) secrets.add(secret);
      if (!isPayment(path) || !(Number(JSON.parse(body).amount) > 0)) return;
      if (charges) cardsSentAfterCharge++;
      else if (String(answer?.body).includes('"success"')) charges++;
    },

    testify() {
      equal(cardsSentAfterCharge, 0, 'The app asked for the money again after the card had been charged');
      for (const secret of secrets) {
        const forms = [secret, encodeURIComponent(secret)];
        const record = intake.find((one) => forms.some((form) => one.includes(form)));
        ok(!record, `"${secret}" stands in ${record}`);
      }
    },
  };
}

// Names are compared in lower case without "_" and "-": `accessToken` and `access_token` are one name.
const SECRET =
  /token|secret|authori[sz]ation|subscriptionkey|apikey|encrypt|cookie|credential|assertion|verifier|session(key|id)|paymentkey|accessgrantid|accessblock/;
/** Passwords, personal data, card data and letters: masked completely, without the last characters. */
const PRIVATE =
  /password|passcode|e?mail(address)?$|(first|middle|last|sur|user|profile|card)name$|phone|mobilenumber$|birth|^dob$|passport|licen[cs]e|^address(line)?\d?$|^card(number|data)$|^(cvv|cvc)2?$|^securitycode$|^exp(iry|iration)?date$|^pin(code)?$|^rawstring$|^iframe$|^messagetext$/;
/** Harmless as an object's field (an error has a `code`), but secret in a URL. */
const SECRET_IN_ADDRESS = /^(code|key|sig|signature|input|latlng)$/;

type Kind = 'secret' | 'private' | null;

function kindOf(name: string, isInAddress = false): Kind {
  const plain = name.toLowerCase().replace(/[^a-z\d]/g, '');
  if (PRIVATE.test(plain)) return 'private';
  return SECRET.test(plain) || (isInAddress && SECRET_IN_ADDRESS.test(plain)) ? 'secret' : null;
}

/** A long secret keeps its last four characters, so that log entries of the same token can be matched. */
const hideText = (text: string, kind: Kind) =>
  text && `****${kind === 'secret' && text.length > 8 ? text.slice(-4) : ''}`;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

function hide(value: unknown, kind: Kind): unknown {
  if (typeof value === 'string') return hideText(value, kind);
  if (typeof value === 'number') return '****';
  return isObject(value) ? mapMembers(value, (member) => hide(member, kind)) : value;
}

function mapMembers(value: object, change: (member: unknown, name: string) => unknown): unknown {
  if (Array.isArray(value)) return value.map((member) => change(member, ''));
  // An error's `message` is not enumerable, so a spread would lose it.
  const members = Object.entries(value instanceof Error ? { ...value, message: value.message } : value);
  return Object.fromEntries(members.map(([name, member]) => [name, change(member, name)]));
}

/**
 * Returns a copy with secrets and personal data masked by field name: at any depth, and inside JSON strings, URLs and
 * form bodies.
 */
export function maskSecrets(value: unknown): unknown {
  if (typeof value === 'string') return maskText(value);
  if (!isObject(value)) return value;
  if ('toJSON' in value && typeof value.toJSON === 'function') return maskSecrets(value.toJSON());
  return mapMembers(value, (member, name) => {
    const kind = kindOf(name);
    return kind ? hide(member, kind) : maskSecrets(member);
  });
}

/** `maskSecrets` for a string: a URL, a form body, JSON, or a message that contains one of them. */
export function maskText(text: string): string {
  const start = text.search(/[{[]/);
  const end = Math.max(text.lastIndexOf('}'), text.lastIndexOf(']')) + 1;
  if (start >= 0 && end > start) {
    try {
      const masked = JSON.stringify(maskSecrets(JSON.parse(text.slice(start, end))));
      return maskPairs(text.slice(0, start)) + masked + maskPairs(text.slice(end));
    } catch {
      // Brackets of another kind, or JSON that was cut off.
    }
  }
  return maskPairs(text);
}

function maskPairs(text: string): string {
  return text
    .replace(/\bBearer\s+\S+/gi, 'Bearer ****')
    .replace(/"([\w-]+)\\*"\s*:\s*\\*"?([^"\\]+)/g, (pair, name, value) => {
      const kind = kindOf(name);
      return kind ? pair.slice(0, -value.length) + hideText(value, kind) : pair;
    })
    .replace(/(^|[?&#;\s])([^?&#;=\s]+)=([^&#;\s]+)/g, (_pair, before, name, value) => {
      const kind = kindOf(decoded(name), !/\s/.test(before));
      return `${before}${name}=${kind ? hideText(value, kind) : maskValue(value)}`;
    });
}

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A query value may itself be a URL, or JSON. */
function maskValue(value: string): string {
  const text = decoded(value);
  const masked = maskText(text);
  if (masked === text) return value;
  return text === value ? masked : encodeURIComponent(masked);
}

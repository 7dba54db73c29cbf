import { type HttpRequest, sendHttp } from '../http';

export type GraphQLError = { message: string; path?: (string | number)[]; code?: string };

/** With errors, `data` may be there in part. */
export type GraphQLAnswer<Data> = { data?: Data | null; errors?: GraphQLError[] };

/** A response arrived but is unusable. It may still carry GraphQL errors. */
export class TransportError extends Error {
  errors: GraphQLError[];

  constructor(message: string, errors: GraphQLError[] = []) {
    super(message);
    this.errors = errors;
  }
}

/** Posts one operation. Rejects on a network failure, an error status or a response that is not JSON. */
export async function sendGraphQL<Data>(
  url: string,
  request: Pick<HttpRequest, 'headers' | 'body'>,
  longestWait?: number,
) {
  const response = await sendHttp({ method: 'POST', url, ...request }, { longestWait });
  const answer = readAnswer<Data>(response.body);
  if (response.status >= 300) throw new TransportError(`Answer ${response.status}`, answer?.errors);
  if (!answer) throw new TransportError('The answer is no JSON');
  return answer;
}

function readAnswer<Data>(text: string): GraphQLAnswer<Data> | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

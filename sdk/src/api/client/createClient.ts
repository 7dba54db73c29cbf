import { type DocumentNode, type OperationDefinitionNode, print } from '@0no-co/graphql.web';
import { sendGraphQL as customFetch, type GraphQLError, TransportError } from '../../../../platform/graphql';
import { LONGEST_READ } from '../../../../platform/http';
import { LOG } from '../logger';

type Variables = Record<string, unknown>;
export type Operation = { operationName: string; variables: Variables; query: string };

/** The backend may leave out any root field, or answer it with null. */
type Roots<Data> = { [Root in keyof Data]?: Data[Root] | null };

/** Resolves with the response's `data`. Nothing is cached: every call reaches the backend. */
type Send = <Data>(document: DocumentNode, variables?: Variables) => Promise<Roots<Data>>;
export type Client = { query: Send; mutate: Send };

export type RequestContext = { uri: string; headers: Record<string, string> };

/** It holds nothing of the request: variables may be tokens, and failures get logged. */
export class ClientError extends Error {
  graphQLErrors: GraphQLError[];
  /** Absent when the request succeeded but the response has GraphQL errors. */
  networkError?: unknown;

  constructor(graphQLErrors: GraphQLError[], networkError?: unknown) {
    super(graphQLErrors[0]?.message ?? (networkError as Error | undefined)?.message);
    this.graphQLErrors = graphQLErrors;
    this.networkError = networkError;
  }
}

export function jsonRequest(operation: Operation, headers: RequestContext['headers']) {
  return { headers: { ...headers, 'content-type': 'application/json' }, body: JSON.stringify(operation) };
}

export function clientOver(
  transport: (operation: Operation) => ReturnType<typeof customFetch<object>>,
  onFailure?: (failure: ClientError, operationName: string) => void,
): Client {
  async function send<Data>(document: DocumentNode, variables: Variables = {}) {
    const operationName = (document.definitions[0] as OperationDefinitionNode).name?.value ?? '';
    let failure: ClientError;
    try {
      const { data, errors } = await transport({ operationName, variables, query: print(document) });
      if (errors?.length) failure = new ClientError(errors);
      else if (data) return data as Roots<Data>;
      else throw new TransportError('The answer holds no data');
    } catch (error) {
      failure = new ClientError(error instanceof TransportError ? error.errors : [], error);
    }
    onFailure?.(failure, operationName);
    throw failure;
  }
  return { query: send, mutate: send };
}

function logFailure({ graphQLErrors, networkError }: ClientError, operationName: string) {
  if (graphQLErrors.length) LOG.error({ graphQLErrors, operationName }, '[GraphQL error]');
  if (networkError) LOG.error({ operationName }, `[Network error]: ${networkError}`);
}

/** A client that gets each request's URL and headers from `contextOf`, and logs failures. */
export function createClient(contextOf: (operation: Operation) => Promise<RequestContext>): Client {
  return clientOver(async (operation) => {
    const { uri, headers } = await contextOf(operation);
    const isRead = operation.query.startsWith('query');
    return customFetch(uri, jsonRequest(operation, headers), isRead ? LONGEST_READ : undefined);
  }, logFailure);
}

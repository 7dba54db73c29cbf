import { type DocumentNode, parse } from '@0no-co/graphql.web';
import { operationTexts } from './operationTexts';

const documents = new Map(
  Object.values(operationTexts).map((text) => [text, parse(text, { noLocation: true })]),
);

/** The document for exactly this query string; an empty object if it is not one of the SDK's operations. */
export const gql = (text: string): DocumentNode | Record<string, never> => documents.get(text) ?? {};

/** `gql` for a text of `operationTexts`. */
export const documentOf = (text: string) => gql(text) as DocumentNode;

import { type DocumentNode, parse } from '@0no-co/graphql.web';
import { operationTexts } from './operationTexts';

const documents = new Map(
  Object.values(operationTexts).map((text) => [text, parse(text, { noLocation: true })]),
);

/** The document of exactly this text; an empty record for a text that is no operation of the SDK. */
export const gql = (text: string): DocumentNode | Record<string, never> => documents.get(text) ?? {};

/** `gql` for a text of `operationTexts`. */
export const documentOf = (text: string) => gql(text) as DocumentNode;

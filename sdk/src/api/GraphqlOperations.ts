import type { DocumentNode } from '@0no-co/graphql.web';
import { documentOf } from './schema/gql';
import { operationTexts } from './schema/operationTexts';

const GraphqlOperations = Object.freeze(
  Object.fromEntries(Object.entries(operationTexts).map(([name, text]) => [name, documentOf(text)])),
) as Readonly<Record<keyof typeof operationTexts, DocumentNode>>;

export default GraphqlOperations;

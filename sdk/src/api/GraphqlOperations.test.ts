import { type OperationDefinitionNode, print, type VariableDefinitionNode } from '@0no-co/graphql.web';
import GraphqlOperations from './GraphqlOperations';
import * as GraphqlTypes from './schema/GraphqlTypes';
import { gql } from './schema/gql';
import { operationTexts } from './schema/operationTexts';

const tokens = (text: string) => text.match(/[\w$]+|[^\s,]/g);

it.each(Object.keys(operationTexts) as (keyof typeof operationTexts)[])(
  '%s is sent as written, uses the variables that it declares, and is a document of the schema',
  (name) => {
    const document = GraphqlOperations[name];
    const {
      variableDefinitions = [],
      selectionSet,
      name: operation,
    } = document.definitions[0] as OperationDefinitionNode;
    expect(tokens(print(document))).toEqual(tokens(operationTexts[name]));
    expect(new Set(print(selectionSet).match(/(?<=\$)\w+/g))).toEqual(
      new Set(variableDefinitions.map(({ variable }: VariableDefinitionNode) => variable.name.value)),
    );
    const exported = Object.entries(GraphqlTypes).find(([, value]) => value === document);
    expect(exported?.[0].toLowerCase()).toBe(`${operation?.value}Document`.toLowerCase());
  },
);

it('finds a document by its exact text only', () => {
  expect(gql(operationTexts.REFRESH_USER_TOKEN)).toBe(GraphqlTypes.ExchangeRefreshTokenDocument);
  expect(gql(`${operationTexts.REFRESH_USER_TOKEN} `)).toEqual({});
});

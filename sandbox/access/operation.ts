/*
 * Reads a GraphQL request without a schema: the root field says what is asked, its arguments say
 * for what, and the selection trims the answer. A missing variable is refused before anything is
 * read from the field.
 */
import {
  type FieldNode,
  type OperationDefinitionNode,
  parse,
  valueFromASTUntyped,
} from '@0no-co/graphql.web';

/** A GraphQL error in the response, with the backend's code. */
export class Refusal extends Error {
  code: string;

  constructor(message: string, code: string) {
    super(message);
    this.code = code;
  }
}

/**
 * The operation's one root field: its name, its arguments, and `cut`, which reduces an object to the selected fields.
 */
export function readOperation(query: string, variables: Record<string, unknown>) {
  const [operation] = parse(query, { noLocation: true }).definitions as OperationDefinitionNode[];
  // A variable that is absent counts as null, while 0, false and an empty text pass.
  for (const { variable, type } of operation.variableDefinitions ?? []) {
    if (type.kind === 'NonNullType' && (variables[variable.name.value] ?? null) === null)
      throw new Refusal(
        `Variable "$${variable.name.value}" of required type was not provided.`,
        'BAD_USER_INPUT',
      );
  }
  const root = operation.selectionSet.selections[0] as FieldNode;
  // Variables are already filled in: `id: $a` with a = "x" gives ["id", "x"].
  const given = root.arguments?.map(({ name, value }) => [name.value, valueFromASTUntyped(value, variables)]);
  return {
    name: root.name.value,
    given: Object.fromEntries(given ?? []),
    cut: (whole: unknown) => cut(root, whole),
  };
}

function cut(field: FieldNode, whole: unknown): unknown {
  // A missing value becomes null, since JSON would drop an undefined one. A field without a
  // selection is returned whole.
  if (whole === undefined || whole === null || !field.selectionSet) return whole ?? null;
  if (Array.isArray(whole)) return whole.map((one) => cut(field, one));
  const parts = field.selectionSet.selections as FieldNode[];
  // Selecting `{ id }` from {id: 1, name: "A"} leaves {id: 1}.
  return Object.fromEntries(
    parts.map((part) => [part.name.value, cut(part, whole[part.name.value as never])]),
  );
}

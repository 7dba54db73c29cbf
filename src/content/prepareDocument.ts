/*
 * Parses a GraphQL document, completes it and prints it again. During one walk over the tree, the
 * operation yields its name and variables while the selection sets are extended. Results are kept
 * by the full document text, so each distinct text is parsed once.
 */
import { type FieldNode, Kind, parse, print, type SelectionNode, visit } from '@0no-co/graphql.web';

type Prepared = { text: string; operationName?: string; declared: string[] };

const prepared = new Map<string, Prepared>();

const typeName = { kind: Kind.FIELD, name: { kind: Kind.NAME, value: '__typename' } } as FieldNode;
const isTypeName = (selection: SelectionNode) =>
  'name' in selection && selection.name?.value === '__typename';

/** The query as it is sent, with `__typename` selected on every object, and the variables that it declares. */
export function prepareDocument(document: string): Prepared {
  const known = prepared.get(document);
  if (known) return known;
  let operationName: string | undefined;
  const declared: string[] = [];
  const complete = visit(parse(document, { noLocation: true }), {
    OperationDefinition(node) {
      operationName = node.name?.value;
      for (const { variable } of node.variableDefinitions ?? []) declared.push(variable.name.value);
    },
    SelectionSet(node, _key, parent) {
      // The root stays without `__typename`; the client settles it separately.
      const isRoot = parent && 'kind' in parent && parent.kind === Kind.OPERATION_DEFINITION;
      // Returning undefined leaves the node unchanged, so a set that already selects `__typename`
      // doesn't get it twice.
      if (isRoot || node.selections.some(isTypeName)) return undefined;
      return { ...node, selections: [...node.selections, typeName] };
    },
  });
  const result = { text: print(complete), operationName, declared };
  prepared.set(document, result);
  return result;
}

/*
 * Answers a GraphQL query from entries held in memory, without a schema. `answerQuery` checks the
 * variables, then `select`, `read` and `cut` call each other down the tree of the query, and
 * `merge` joins what is selected twice. Fields whose names end in "Collection" are filtered
 * through `matches` and shortened on the way.
 */
import { parse, type ValueNode, valueFromASTUntyped } from '@0no-co/graphql.web';
import type { Entry } from './entries.ts';

type Name = { value: string };
type Selections = { selections: (Field | Fragment)[] };
type Field = {
  kind: 'Field';
  name: Name;
  alias?: Name;
  arguments?: { name: Name; value: ValueNode }[];
  selectionSet?: Selections;
};
type Fragment = { kind: 'InlineFragment'; typeCondition: { name: Name }; selectionSet: Selections };
type Operation = {
  variableDefinitions?: { variable: { name: Name }; type: { kind: string } }[];
  selectionSet: Selections;
};

type Values = Record<string, unknown>;
type Filter = Record<string, unknown>;

/** What the content system rejects: an unknown field, or an object without selected fields. */
export class QueryError extends Error {}

/** Runs a query against whole entries: returns only the selected fields, under their aliases. */
export function answerQuery(roots: Record<string, Entry[]>, text: string, variables: Values): Values {
  // Runs the first definition only, so the operation has to come first in the text.
  const [operation] = parse(text, { noLocation: true }).definitions as unknown as Operation[];
  const declared = (operation.variableDefinitions ?? []).map(({ variable, type }) => {
    const name = variable.name.value;
    if (type.kind === 'NonNullType' && variables[name] === undefined)
      throw new QueryError(`Variable "$${name}" of required type was not provided.`);
    return name;
  });
  const unknown = Object.keys(variables).find((name) => !declared.includes(name));
  if (unknown) throw new QueryError(`Variable "$${unknown}" is not defined by the operation.`);
  // The roots become fields of a made-up record, so the top level goes through the same code as
  // any entry.
  return select(operation.selectionSet, { __typename: 'Query', ...roots });

  function select({ selections }: Selections, record: Entry): Values {
    const result: Values = {};
    for (const selection of selections) {
      const isField = selection.kind === 'Field';
      // A fragment applies only if its type is exactly the record's `__typename`; otherwise it
      // adds nothing.
      if (!isField && selection.typeCondition.name.value !== record.__typename) continue;
      const part = isField
        ? { [(selection.alias ?? selection.name).value]: read(selection, record) }
        : select(selection.selectionSet, record);
      for (const [key, value] of Object.entries(part)) result[key] = merge(result[key], value);
    }
    return result;
  }

  function read(node: Field, record: Entry): unknown {
    const name = node.name.value;
    if (name === '__typename') return record.__typename;
    // Tests for the key and not the value: a field that is present but null answers null, while a
    // missing key is an error.
    if (!(name in record))
      throw new QueryError(`Cannot query field "${name}" on type "${record.__typename}".`);
    const value = record[name];
    if (value === null || value === undefined) return null;
    if (name.endsWith('Collection')) {
      const list = value as (Entry | null)[];
      const given = node.arguments?.map((one) => [one.name.value, valueFromASTUntyped(one.value, variables)]);
      const { limit = 100, where }: { limit?: number; where?: Filter | null } = Object.fromEntries(
        given ?? [],
      );
      // A filter also drops null items; without one they stay in the list.
      const found = where ? list.filter((entry) => entry && matches(entry, where)) : list;
      const type = record.__typename === 'Query' ? '' : record.__typename;
      // Under the root, `pageCollection` gets the type `PageCollection`; on an `MlColumn`,
      // `blocksCollection` gets `MlColumnBlocksCollection`.
      const typeName = `${type}${name[0].toUpperCase()}${name.slice(1)}`;
      // `total` counts the matches before the limit: with 12 found and a limit of 5 it is 12,
      // beside 5 items.
      return cut(node, { __typename: typeName, total: found.length, items: found.slice(0, limit) });
    }
    return cut(node, value);
  }

  function cut(node: Field, value: unknown): unknown {
    if (Array.isArray(value) && node.selectionSet) return value.map((one) => one && cut(node, one));
    // Only objects with a `__typename` count as records. Plain JSON is returned whole and must be
    // queried without subfields.
    const isRecord = typeof value === 'object' && '__typename' in (value as object);
    if (isRecord !== Boolean(node.selectionSet)) {
      const needs = isRecord ? 'must have' : 'must not have';
      throw new QueryError(`Field "${node.name.value}" ${needs} a selection of subfields.`);
    }
    return node.selectionSet ? select(node.selectionSet, value as Entry) : value;
  }
}

/** A field that is selected twice, as by two fragments, has the parts of both. */
function merge(known: unknown, value: unknown): unknown {
  if (known === undefined || known === null || typeof known !== 'object') return value;
  // Lists are merged place by place, so both selections must have yielded the same items in the
  // same order.
  if (Array.isArray(known)) return known.map((one, place) => merge(one, (value as unknown[])[place]));
  const result: Values = { ...known };
  for (const [key, part] of Object.entries(value as Values)) result[key] = merge(result[key], part);
  return result;
}

/** "%" stands for any run of characters, as editors' filters use it. */
function contains(text: unknown, part: unknown) {
  // Special characters are escaped first; the other way round, the `.*` made from "%" would be
  // escaped too. The pattern is not anchored and ignores case, so "spa%suite" finds "The Spa &
  // Suite Retreat".
  const pattern = String(part)
    .replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
    .replaceAll('%', '.*');
  return new RegExp(pattern, 'is').test(String(text ?? ''));
}

/** Filter operators by the suffix of the filter's name. Order matters: "not_contains" must precede "contains". */
const tests: Record<string, (value: unknown, wanted: unknown) => boolean> = {
  not_contains: (value, wanted) => !contains(value, wanted),
  contains,
  // Accepts one value or a list, and compares whole items. An empty list passes.
  contains_all: (value, wanted) => [wanted].flat().every((one) => (value as unknown[]).includes(one)),
  exists: (value, wanted) => (value !== null) === wanted,
  not: (value, wanted) => value !== wanted,
};

function matches(record: Entry, where: Filter): boolean {
  // All conditions must hold, so an empty filter matches every record, while an empty `OR` matches
  // none.
  return Object.entries(where).every(([name, wanted]) => {
    if (name === 'OR') return (wanted as Filter[]).some((one) => matches(record, one));
    if (name === 'AND') return (wanted as Filter[]).every((one) => matches(record, one));
    const test = Object.keys(tests).find((ending) => name.endsWith(`_${ending}`));
    // "title_not_contains" loses 12 + 1 characters and leaves "title".
    const field = test ? name.slice(0, -test.length - 1) : name;
    if (!(field in record)) throw new QueryError(`Field "${name}" is not defined by the filter's type.`);
    const value = record[field];
    if (test) return tests[test](value, wanted);
    const isNested = wanted !== null && typeof wanted === 'object';
    // An object as the wanted value is a filter on the linked record; anything else, null
    // included, must be strictly equal.
    return isNested ? matches(value as Entry, wanted as Filter) : value === wanted;
  });
}

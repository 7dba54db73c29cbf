/*
 * Answers GraphQL queries from content held in memory. A request passes the checks of space and
 * token, then answerQuery runs over three root collections, of which the teaser cards are gathered
 * from the pages for each request. The result is turned into text so that {local} can become the
 * request's origin at any depth.
 */
import type { Entry } from '../content/entries.ts';
import { answerQuery, QueryError } from '../content/query.ts';
import { spaces as resortSpaces, type Space } from '../content/spaces.ts';
import { json, type Routes } from '../frame.ts';

/** Each card once, however many pages show it. */
function teaserCards(pages: Entry[]): Entry[] {
  const cards = new Map<unknown, Entry>();
  const visit = (value: unknown) => {
    if (value === null || typeof value !== 'object') return;
    const { __typename, _id } = value as Entry;
    // The walk stops at a card, so cards inside a card are not gathered. A repeated _id replaces
    // the value but keeps its first place. Nothing marks visited objects, so the pages must not
    // refer back to themselves.
    if (__typename === 'MlTeaserCard') cards.set(_id, value as Entry);
    else Object.values(value).forEach(visit);
  };
  pages.forEach(visit);
  return [...cards.values()];
}

/** The content system, over GraphQL: one space for each property. */
export const contentRoutesOf = (spaces: { [spaceId: string]: Space }): Routes => ({
  'POST /content-system/content/v1/spaces/{space}/environments/{environment}': (request) => {
    const space = spaces[request.params.space];
    if (!space) return json({ errors: [{ message: 'The space does not exist.' }] }, 404);
    if (request.headers.authorization !== `Bearer ${space.token}`)
      return json({ errors: [{ message: 'The access token is invalid.' }] }, 401);
    const roots = {
      pgPageCollection: space.pages,
      mlTeaserCardCollection: teaserCards(space.pages),
      smJsonTypeCollection: space.documents,
    };
    const { query, variables = {} } = request.json<{ query: string; variables?: Record<string, unknown> }>();
    try {
      const data = answerQuery(roots, query, variables);
      // The site's pictures and pages are served by the sandbox itself.
      return json(JSON.parse(JSON.stringify({ data }).replaceAll('{local}', request.origin)));
    } catch (error) {
      // A faulty query is the client's error; anything else goes on to the caller.
      if (!(error instanceof QueryError)) throw error;
      return json({ errors: [{ message: error.message }] }, 400);
    }
  },
});

export const contentRoutes = contentRoutesOf(resortSpaces);

import { sendGraphQL } from '../../../../platform/graphql';
import { type Client, clientOver, jsonRequest, type Operation } from './createClient';
import { getPortavoHeaders, getPrimaryUrl } from './primaryClient';

/** In React Native a file is an object with a `uri` and a `name`. */
const isFile = (value: unknown): value is Blob =>
  value instanceof Blob || (typeof value === 'object' && value !== null && 'uri' in value && 'name' in value);

/** The form of a GraphQL multipart request; null when no variable is a file. */
function multipartBody(operation: Operation): FormData | null {
  const files = Object.entries(operation.variables).filter(([, value]) => isFile(value));
  if (files.length === 0) return null;
  const variables = { ...operation.variables, ...Object.fromEntries(files.map(([name]) => [name, null])) };
  const form = new FormData();
  form.append('operations', JSON.stringify({ ...operation, variables }));
  form.append(
    'map',
    JSON.stringify(Object.fromEntries(files.map(([name], place) => [place, [`variables.${name}`]]))),
  );
  for (const [place, [, file]] of files.entries()) form.append(String(place), file as Blob);
  return form;
}

/** A client for operations with files. It stays with the environment in which it was made. */
export async function createApolloUploadClient(): Promise<Client> {
  const url = await getPrimaryUrl();
  return clientOver(async (operation) => {
    const headers = await getPortavoHeaders();
    const body = multipartBody(operation);
    return sendGraphQL(url, body ? { headers, body } : jsonRequest(operation, headers));
  });
}

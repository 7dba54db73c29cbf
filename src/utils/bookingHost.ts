import type { PropertySettings } from '../app/records/settings';

function parse(address: string | null | undefined): URL | null {
  try {
    return new URL(address ?? '');
  } catch {
    return null;
  }
}

/** Whether an untrusted string is an absolute http(s) URL. */
export const isWebAddress = (text: string) => /^https?:$/.test(parse(text)?.protocol ?? '');

const folderOf = ({ pathname }: URL) => pathname.slice(0, pathname.lastIndexOf('/') + 1);

/** Whether a page belongs to the property's booking engine, which alone may learn who the guest is. */
export function isBookingPage(address: string, endPoints: PropertySettings['endPoints']): boolean {
  const page = parse(address);
  if (!page) return false;
  return [endPoints?.shr, ...(endPoints?.shrBaseUrl ?? [])]
    .map(parse)
    .some((engine) => engine && page.origin === engine.origin && page.pathname.startsWith(folderOf(engine)));
}

/** Whether two URLs point to the same page, ignoring the query. */
export function isSamePage(address: string, other: string): boolean {
  const [page, wanted] = [parse(address), parse(other)];
  return page !== null && page.origin === wanted?.origin && page.pathname === wanted.pathname;
}

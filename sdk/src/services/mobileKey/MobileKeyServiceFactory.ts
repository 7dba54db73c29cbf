/*
 * Hands the vendor to `requireKnownVendor` first, then builds the Seos service, whichever vendor
 * the options name.
 */
import { requireKnownVendor } from '../vendors';
import type { MobileKeyServiceOptions } from './AbstractMobileKeyService';
import { SeosMobileKeyService } from './SeosMobileKeyService';

export function MobileKeyServiceFactory(options: MobileKeyServiceOptions & { vendor: string }) {
  requireKnownVendor(options.vendor);
  return new SeosMobileKeyService(options);
}

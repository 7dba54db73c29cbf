/*
 * Passes the vendor to `requireKnownVendor`, then gives each call a new Seos service.
 */
import { requireKnownVendor } from '../vendors';
import type { AbstractLockService } from './AbstractLockService';
import { SeosLockService } from './SeosLockService';

export function LockServiceFactory(vendor: string): AbstractLockService {
  requireKnownVendor(vendor);
  return new SeosLockService();
}

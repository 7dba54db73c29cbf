import { requestPermission } from '../../../platform/permissions';
import { LOCK_VENDOR } from '../api/constants/lockConstants';

export function requireKnownVendor(vendor: string) {
  if (vendor !== LOCK_VENDOR.SEOS) throw new Error('Lock vendor not found');
}

class SeosPermissionsService {
  /** A system that has no such permissions, as Android before 12, lets every app use Bluetooth. */
  async request() {
    return ['granted', 'unavailable'].includes(await requestPermission('bluetooth'));
  }
}

export function AccessPermissionsFactory(vendor: string) {
  requireKnownVendor(vendor);
  return new SeosPermissionsService();
}

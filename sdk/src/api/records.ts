// The response fields that the SDK reads. The queries select more, which is passed on to hosts unchanged.

export type User = {
  id: string;
  email: string | null;
  name: string | null;
  phoneNumber: string | null;
  deviceId: string | null;
  memberships: { companyName: string | null; tenantId: string }[] | null;
};

export type Credential = { id: string; type: string; isActive: boolean | null; userId: string | null };

export type VendorServer = { vendor: string; lockServiceCode: string | null };

export type AccessGrant = {
  id: string;
  confirmationCode: string | null;
  /** One of `ACCESS_GRANT_STATE`. */
  state?: string | null;
  location: { id: string; vendorServers: VendorServer[] | null } | null;
  tenant: { id: string; name: string } | null;
  credentials: Credential[] | null;
};

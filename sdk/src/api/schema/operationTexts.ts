/** Every operation that the backend is asked, by its name in `GraphqlOperations`. */
export const operationTexts = {
  EXCHANGE_API_TOKEN: `mutation exchangeInternalApiKeyForAccessToken($key: String!) {
    exchangeInternalApiKeyForAccessToken(key: $key) { accessToken }
  }`,

  CANCEL_CREDENTIAL: `mutation invalidateCredential($credentialId: String!) {
    invalidateCredential(credentialId: $credentialId) { id data isActive serialNumber type userId }
  }`,

  CHECKIN: `mutation performCheckIn($accessGrantId: String!) {
    performCheckIn(accessGrantId: $accessGrantId) { success }
  }`,

  CHECKOUT: `mutation performCheckOut($accessGrantId: String!) {
    performCheckOut(accessGrantId: $accessGrantId) { success }
  }`,

  GET_RESERVATION_BY_CONFIRMATION_CODE: `query getAccessGrantByLocationIdAndConfirmationCode($locationId: String!, $confirmationCode: String!) {
    getAccessGrantByLocationIdAndConfirmationCode(locationId: $locationId, confirmationCode: $confirmationCode) {
      id
      metadata {
        confirmationCode grandTotal roomNumber room roomType totalRevenue totalTaxes amountPaid
        amountOutstanding authorizedAmount wifiSSID wifiPassword company status isLoyaltyMember
        loyaltyRequestUserId didSendRoomInformation
      }
      checkin checkout
      users { id name email phoneNumber }
      location { id name email phoneNumber address }
      tenant { id name }
      resources {
        name vendor type
        unitType { imageUrl type numberOfGuests }
      }
      credentials { id serialNumber type userId }
      vendor
    }
  }`,

  GET_ALL_TENANT_LOCATIONS: `query getAllTenantLocations {
    getAllTenantLocations { id name email phoneNumber address }
  }`,

  GET_USER: `query GET_USER {
    me {
      id email name phoneNumber deviceId
      memberships { companyName tenantId }
    }
  }`,

  GET_ALL_USERS: `query retrieveAccessGrantUsers($accessGrantId: String!, $onlySecondaryUsers: Boolean) {
    retrieveAccessGrantUsers(accessGrantId: $accessGrantId, onlySecondaryUsers: $onlySecondaryUsers) { id name email phoneNumber primary }
  }`,

  GET_LEASE_SIGNATURE: `query fileToEntities($where: FileToEntityWhereInput!) {
    fileToEntities(where: $where) {
      entityId
      file { url status fileType }
    }
  }`,

  UPLOAD_SIGNED_AGREEMENT: `mutation uploadSignedAgreementFile($file: Upload!, $accessGrantId: String!, $signedDate: DateTime!) {
    uploadSignedAgreementFile(file: $file, accessGrantId: $accessGrantId, signedDate: $signedDate)
  }`,

  UPLOAD_SIGNATURE: `mutation uploadSignatureFile($file: Upload!, $accessGrantId: String!) {
    uploadSignatureFile(file: $file, accessGrantId: $accessGrantId)
  }`,

  GET_THEME: `query getTheme($tenantId: String!, $locationId: String) {
    getThemeAnswer(componentName: "MOBILE", tenantId: $tenantId, locationId: $locationId) { setting }
  }`,

  GET_LOCALIZATION: `query getLocalization($languageId: String!, $tenantId: String, $locationId: String) {
    getLocalizationAnswer(
      componentName: "MOBILE"
      languageId: $languageId
      tenantId: $tenantId
      locationId: $locationId
    ) { localization }
  }`,

  GET_SYSTEM_LANGUAGE: `query getLanguage {
    languages(
      where: {
        Localization: { some: { AND: { entityType: { equals: SYSTEM }, entityId: { equals: "SYSTEM" } } } }
      }
    ) { id code name }
  }`,

  GET_LANGUAGES: `query getLanguages($tenantId: String!, $locationId: String!) {
    languages(
      where: {
        Localization: {
          some: {
            OR: [
              { entityType: { equals: SYSTEM } }
              { entityType: { equals: TENANT }, entityId: { equals: $tenantId } }
              { entityType: { equals: LOCATION }, entityId: { equals: $locationId } }
            ]
            AND: { component: { is: { name: { equals: "MOBILE" } } } }
          }
        }
      }
    ) { id code name }
  }`,

  EXCHANGE_PRIMARY_ACCESS_TOKEN: `mutation exchangeUserForPrimaryAccessToken($userId: String!) {
    exchangeUserForPrimaryAccessToken(userId: $userId) { accessToken expiresIn refreshToken }
  }`,

  REFRESH_USER_TOKEN: `mutation exchangeRefreshToken($refreshToken: String!) {
    exchangeRefreshToken(token: $refreshToken) { accessToken expiresIn refreshToken }
  }`,

  FIND_ACCESS_GRANTS_BY_ID: `query findAccessGrantById($accessGrantId: String!) {
    accessGrant(where: { id: $accessGrantId }) {
      id confirmationCode state userId
      user { id }
      location {
        id name timezone email phoneNumber address
        vendorServers { host vendor lockServiceCode additionalConfig }
      }
      tenant { id name }
      requirements { id type status metadata }
      resources {
        name vendor type description
        unitType { imageUrl type numberOfGuests }
      }
      credentials { id data isActive serialNumber type userId }
      metadata startDate endDate startTime endTime
    }
  }`,

  UPDATE_USER: `mutation updateUser($data: UserUpdateInput!, $where: UserWhereUniqueInput!) {
    updateUser(data: $data, where: $where) { id deviceId }
  }`,

  GET_ACCESS_GRANT_PAYMENT_PROVIDER: `query accessGrant($accessGrantId: String!) {
    accessGrant(where: { id: $accessGrantId }) {
      id
      location {
        id
        paymentProvider { id type }
      }
    }
  }`,

  GET_PAYMENT_REQUIREMENT_CONFIG: `query getCustomPaymentRequirement($locationId: String!, $tenantId: String!) {
    getCustomPaymentRequirement(where: { locationId: $locationId, tenantId: $tenantId }) {
      web { disablePaymentRequirements }
      mobile { disablePaymentRequirements }
      kiosk { disablePaymentRequirements }
    }
  }`,

  SEND_MOBILE_KEY_STATUS_NOTIFICATION: `mutation sendMobileKeyNotificationUpdate($accessGrantId: String!, $status: String!) {
    sendMobileKeyNotificationUpdate(accessGrantId: $accessGrantId, status: $status) { success }
  }`,

  CREATE_ENDPOINT_INVITATION: `mutation assaCreateEndpointInvitation($accessGrantId: String!) {
    assaCreateEndpointInvitation(accessGrantId: $accessGrantId) { invitationCode }
  }`,

  CREATE_SEOS_MOBILE_KEY: `mutation createSeosMobileKey($accessGrantId: String!) {
    createSeosMobileKey(accessGrantId: $accessGrantId) { keyId }
  }`,

  DELETE_MANY_CREDENTIAL: `mutation deleteManyCredential($userId: String!, $accessGrantId: String!, $type: CredentialType!) {
    deleteManyCredential(
      where: { accessGrantId: { equals: $accessGrantId }, userId: { equals: $userId }, type: { equals: $type } }
    ) { count }
  }`,

  TERMINATE_ENDPOINT: `mutation assaTerminateEndpoint($accessGrantId: String!) {
    assaTerminateEndpoint(accessGrantId: $accessGrantId)
  }`,

  CREATE_ASSA_MOBILE_KEY: `mutation createAssaKey($accessGrantId: String!) {
    createAssaKey(accessGrantId: $accessGrantId) { key endpointStatus }
  }`,

  GET_ASSA_TMS_ID: `query getEndpointTmsId($locationId: String!) {
    getEndpointTmsId(locationId: $locationId) { tmsId }
  }`,

  CREATE_ASSA_ENDPOINT: `mutation createAssaEndpoint($locationId: String!) {
    createAssaEndpoint(locationId: $locationId) { invitationCode }
  }`,
};

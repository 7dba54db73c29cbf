export * from './documents';
export * from './scalarFieldEnums';
export * from './valueEnums';

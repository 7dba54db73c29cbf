import type { Scanner } from './types';

export const prepareScanner: Scanner['prepareScanner'] = async () => 'camera';

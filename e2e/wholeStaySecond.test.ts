import { movesMoneyOrKeys, properties, testStay } from './wholeStay/table.ts';

testStay(properties.MCR, movesMoneyOrKeys);

import { everyRun, properties, testStay } from './wholeStay/table.ts';

testStay(properties.MCR, everyRun);

// `npm run test:unit -- <arguments for Jest>`
import { run } from './tools.ts';

run('jest', process.argv.slice(2));

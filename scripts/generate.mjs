import { generate } from './tools.mjs';

if (!generate()) process.exitCode = 1;

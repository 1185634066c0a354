import { generate } from './tools.mjs';

generate();

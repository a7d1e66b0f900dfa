import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/** Loads every file in `families/`. Each registers its own paths. */
const folder = join(__dirname, 'families');
for (const file of readdirSync(folder)) {
  if (/\.ts$/.test(file) && !/\.test\./.test(file)) require(join(folder, file));
}

export { answer, callService } from './answer';
export { serviceMiddleware } from './middleware';
export { ServiceState } from './router';

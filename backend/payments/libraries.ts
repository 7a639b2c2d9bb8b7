import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { fileOf } from '../webMap/files';

const installed = (path: string) => readFileSync(join(__dirname, '../../node_modules', path));

/** What India's card page loads from their makers, before the gateway's own script. */
export const cardPageFiles = {
  'bootstrap.css': fileOf('text/css', installed('bootstrap/dist/css/bootstrap.min.css')),
  'jquery.js': fileOf('text/javascript', installed('jquery/dist/jquery.min.js')),
};

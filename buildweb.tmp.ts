/*
 * Starts the web build for `dist` as soon as it is run.
 */
import { buildWeb } from './scripts/webBuild';
void buildWeb('dist');

/*
 * Exports the scripts for Android and iOS in one run, into one folder.
 */
import { exportScripts } from './webBuild';

void exportScripts("the phones' scripts in dist/phones", ['--platform', 'android', '--platform', 'ios', '--output-dir', 'dist/phones']);

import { expo } from './webBuild';

expo('export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'dist/phones');

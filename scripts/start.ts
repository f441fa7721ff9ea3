import { buildWeb } from './webBuild';

process.env.WEB_DIR ??= 'dist';
buildWeb(process.env.WEB_DIR);
void import('../local-server/main');

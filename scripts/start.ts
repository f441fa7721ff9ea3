import { buildWeb } from './webBuild';

const webFolder = (process.env.WEB_DIR ??= 'dist');

buildWeb(webFolder).then(
  () => import('../local-server/main'),
  (error: unknown) => {
    console.error(error);
    process.exit(1);
  },
);

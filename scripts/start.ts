/*
 * Starts the server only once the web build has succeeded.
 */
import { runServer } from '../local-server/main';
import { buildWeb } from './webBuild';

/**
 * The assignment also leaves the default in the environment for later readers.
 */
const webFolder = (process.env.WEB_DIR ??= 'dist');

buildWeb(webFolder).then(
  () => runServer((url) => console.log(`Orvanta is ready: ${url}`)),
  (error: unknown) => {
    console.error(error);
    process.exit(1);
  },
);

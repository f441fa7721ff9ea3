import { createAccounts } from './accounts';
import type { ServiceFactory } from './context';
import { createFiles } from './files';
import { createFirestore } from './firestore';
import { createFunctions } from './functions';
import { createOperator } from './operator';
import { createPages } from './pages';
import { createPush } from './push';
import { createRealtime } from './realtime';
import { createRest } from './rest';
import { createSeedFiles } from './seed/files';

/** All services, in the order in which they are asked to answer a request. */
export const serviceFactories: ServiceFactory[] = [
  createFirestore,
  createAccounts,
  createFiles,
  createFunctions,
  createRealtime,
  createPush,
  createRest,
  createSeedFiles,
  createPages,
  createOperator,
];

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

/** Everything that the server answers for the operator, in the order in which the services are asked. */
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

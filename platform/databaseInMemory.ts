import { MemoryVFS } from '../node_modules/expo-sqlite/web/wa-sqlite/MemoryVFS.js';
import { connectInBrowser } from './databaseInBrowser';
import { inOrder } from './databaseQueue';

/** A database that exists as long as the page is open. */
export const openInMemory = (name: string) => inOrder(() => connectInBrowser(name, (engine) => MemoryVFS.create('memory', engine)));

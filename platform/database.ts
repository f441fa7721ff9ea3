import type { Database } from './database.types';
import { connect } from './databaseConnection';
import { ownDatabase } from './databaseQueue';

export type { Database, SqlRow, SqlValue, Statement, Write } from './database.types';
export { isFull } from './databaseQueue';

export const openDatabase = (name: string): Database => ownDatabase(() => connect(name));

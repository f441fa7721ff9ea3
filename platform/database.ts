/*
 * Opens an expo-sqlite file for the shared queue, which gets one function to run statements and
 * one to read rows.
 */
import { openDatabaseAsync } from 'expo-sqlite';
import type { Database, SqlValue } from './database.types';
import { ownDatabase } from './databaseQueue';

export type { Database, SqlRow, SqlValue, Statement, Write } from './database.types';
export { isFull } from './databaseQueue';

export const openDatabase = (name: string): Database =>
  ownDatabase(async () => {
    const database = await openDatabaseAsync(name);
    return {
      // `execAsync` takes a text with several statements but no values; `runAsync` binds values to
      // one.
      run: ({ sql, values }) => (values ? database.runAsync(sql, values as SqlValue[]) : database.execAsync(sql)),
      all: ({ sql, values = [] }) => database.getAllAsync(sql, values as SqlValue[]),
    };
  });

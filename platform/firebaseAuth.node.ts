/*
 * Keeps the signed-in session in memory, so it ends with the process.
 */
import type { FirebaseApp } from 'firebase/app';
import { type Auth, initializeAuth, inMemoryPersistence } from 'firebase/auth';

export const createAuth = (app: FirebaseApp): Auth => initializeAuth(app, { persistence: inMemoryPersistence });

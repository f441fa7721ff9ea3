/**
 * The operator's cloud: accounts, documents, files, functions and the realtime database.
 * With about 1.3 MB of script this is the largest module. So all other modules use it through
 * `openCloud` of the services, which fetches this module when it is first needed.
 */
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator } from 'firebase/auth';
import { connectDatabaseEmulator, forceWebSockets, getDatabase } from 'firebase/database';
import { connectFirestoreEmulator, initializeFirestore, memoryEagerGarbageCollector, memoryLocalCache, setLogLevel } from 'firebase/firestore';
import { connectFunctionsEmulator, getFunctions } from 'firebase/functions';
import { connectStorageEmulator, getStorage } from 'firebase/storage';
import { createAuth } from './firebaseAuth';
import { settings } from './settings';

const { local, functionsRegion, ...options } = settings.firebase;
const app = initializeApp(options);

// Log errors only, because the warnings of the document database contain whole records.
setLogLevel('error');
// Otherwise the SDK may choose polling after a reload, which needs script tags.
forceWebSockets();

export const auth = createAuth(app);
export const firestore = initializeFirestore(app, {
  ignoreUndefinedProperties: true,
  // Forget documents that nobody listens to, because each new query looks through all documents in the cache.
  localCache: memoryLocalCache({ garbageCollector: memoryEagerGarbageCollector() }),
});
export const storage = getStorage(app);
export const functions = getFunctions(app, functionsRegion);
export const realtimeDatabase = getDatabase(app);

if (local) {
  const { hostname, port, protocol } = new URL(settings.origin);
  const portNumber = Number(port) || (protocol === 'https:' ? 443 : 80);
  connectAuthEmulator(auth, settings.origin, { disableWarnings: true });
  connectFirestoreEmulator(firestore, hostname, portNumber);
  connectStorageEmulator(storage, hostname, portNumber);
  connectFunctionsEmulator(functions, hostname, portNumber);
  connectDatabaseEmulator(realtimeDatabase, hostname, portNumber);
}

export { FirebaseError } from 'firebase/app';

export {
  type Auth,
  type AuthCredential,
  deleteUser,
  getAdditionalUserInfo,
  getIdToken,
  GoogleAuthProvider,
  OAuthProvider,
  onAuthStateChanged,
  onIdTokenChanged,
  signInAnonymously,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signOut,
  updateProfile,
  type User,
  type UserCredential,
} from 'firebase/auth';

export {
  arrayRemove,
  arrayUnion,
  collection,
  collectionGroup,
  type CollectionReference,
  deleteDoc,
  deleteField,
  disableNetwork,
  doc,
  type DocumentData,
  documentId,
  type DocumentReference,
  type DocumentSnapshot,
  enableNetwork,
  endAt,
  endBefore,
  type FieldValue,
  type FirestoreError,
  GeoPoint,
  getCountFromServer,
  getDoc,
  getDocFromCache,
  getDocFromServer,
  getDocs,
  getDocsFromCache,
  getDocsFromServer,
  increment,
  limit,
  limitToLast,
  onSnapshot,
  or,
  orderBy,
  type Query,
  query,
  type QueryConstraint,
  type QueryDocumentSnapshot,
  type QuerySnapshot,
  runTransaction,
  serverTimestamp,
  setDoc,
  startAfter,
  startAt,
  Timestamp,
  type Transaction,
  type Unsubscribe,
  updateDoc,
  waitForPendingWrites,
  where,
  type WriteBatch,
  writeBatch,
} from 'firebase/firestore';

export {
  deleteObject,
  type FullMetadata,
  getDownloadURL,
  getMetadata,
  ref,
  type StorageReference,
  type UploadMetadata,
  uploadBytes,
  uploadBytesResumable,
  type UploadTask,
  type UploadTaskSnapshot,
} from 'firebase/storage';

export { httpsCallable } from 'firebase/functions';

// Renamed, because other services have functions with the same names.
export {
  get as getValue,
  goOffline as disconnectDatabase,
  goOnline as connectDatabase,
  onDisconnect,
  onValue,
  ref as databaseRef,
  serverTimestamp as databaseTimestamp,
  set as setValue,
  update as updateValue,
} from 'firebase/database';

/** The parts of expo-sqlite's engine that the database's adapters use. The package has no types for them. */
declare module '*/wa-sqlite/wa-sqlite.wasm' {
  const address: string;
  export default address;
}

declare module '*/wa-sqlite/wa-sqlite.js' {
  // `locateFile` gives the address of the wasm file. The resolved object is the `engine` that
  // `Factory` and the file systems take.
  const start: (options: { locateFile: () => string }) => Promise<object>;
  export default start;
}

declare module '*/wa-sqlite/MemoryVFS.js' {
  export const MemoryVFS: { create: (name: string, engine: object) => Promise<object> };
}

declare module '*/wa-sqlite/sqlite-api.js' {
  type Value = string | number | null;

  interface Engine {
    /**
     * Comes before `open_v2`, which finds its files through the default file system when none is
     * named.
     */
    vfs_register: (files: object, isDefault: boolean) => void;
    open_v2: (name: string) => Promise<number>;
    /**
     * Prepares the statements of the text one after another; a handle is good only during its own
     * turn of the loop.
     */
    statements: (database: number, sql: string) => AsyncIterable<number>;
    bind_collection: (statement: number, values: readonly Value[]) => void;
    /**
     * Gives `SQLITE_ROW` as long as `row` has something to read.
     */
    step: (statement: number) => Promise<number>;
    column_names: (statement: number) => string[];
    row: (statement: number) => Value[];
  }

  export const Factory: (engine: object) => Engine;
  export const SQLITE_ROW: number;
}

declare module '*/wa-sqlite/AccessHandlePoolVFS.js' {
  export class AccessHandlePoolVFS {
    static create(name: string, engine: object): Promise<AccessHandlePoolVFS>;
    constructor(name: string, engine: object);
    /**
     * Await this after the constructor, before SQLite gets the files.
     */
    isReady(): Promise<boolean>;
    /** Gives SQLite's result code. */
    jWrite(file: number, data: Uint8Array, offset: number): number;
  }
}

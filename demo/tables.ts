const tables = import.meta.glob([
  '../courseware/**/{static-resource,sample-lesson}.ts',
  '../courseware/framework/{json,public}/*.ts',
  '../courseware/framework/util/speakerAtlasIds.ts',
  './api/index.ts',
]);

/**
 * Reads all that names media, and so describes them: tables, sample lessons, and the world behind the API. One
 * with a fault stops no other.
 */
export const tablesRead = Promise.all(
  Object.entries(tables).map(([file, read]) =>
    read().catch((error: unknown) => console.error(`The media of ${file} are missing: ${String(error)}`)),
  ),
);

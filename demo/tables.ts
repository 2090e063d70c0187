const tables = {
  ...import.meta.glob('../courseware/{activities,homework}/*/{static-resource,sample-lesson}.ts'),
  ...import.meta.glob('../courseware/framework/{json,public}/*.ts'),
  ...import.meta.glob('../courseware/framework/util/speakerAtlasIds.ts'),
  ...import.meta.glob('./api/index.ts'),
  ...import.meta.glob('./api/index.ts'),
};

/**
 * Reads all that names media, and so describes them: tables, sample lessons, and the world behind the API. One
 * with a fault stops no other.
 */
export const tablesRead = Promise.all(
  Object.entries(tables).map(([file, read]) =>
    read().catch((error: unknown) => console.error(`The media of ${file} are missing: ${String(error)}`)),
  ),
);

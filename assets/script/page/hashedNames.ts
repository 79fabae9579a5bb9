/** The engine and the framework, in the order in which they run. Browsers compile two scripts at the same time. */
export const ENGINE_SCRIPTS = ['/src/engine.js', '/src/main.js'];

/** Where the built folder holds the remote resources. */
export const RESOURCE_FOLDER = '/Res2';

export function packFile(name: string): string {
  return `/subpackages1/v/${name}.js`;
}

/**
 * The key under which the hash list holds the version of a file of the built folder. The resources of one folder share
 * a version, their documents under "import/" among them: every player downloads the list, and it must not grow with
 * each picture.
 */
export function versionKey(path: string): string {
  if (!path.startsWith(`${RESOURCE_FOLDER}/`)) return path;
  const resource = path.replace(/\/import\/\w+~/, '/').replaceAll('~', '/');
  return resource.slice(0, resource.lastIndexOf('/') + 1);
}

/** "advance.txt" becomes "advance_0123456789.txt". */
export function versionedName(file: string, hash: string): string {
  return file.replace(/(\.[^./]*)?$/, `_${hash}$1`);
}

export function withoutVersion(file: string): string {
  return file.replace(/_[0-9a-f]{10}(\.[^./]*)?$/, '$1');
}

/** The picture that the page shows first and the first scene goes on showing. */
export const PAGE_BACKGROUND = 'i/com/prev/bg_dl';

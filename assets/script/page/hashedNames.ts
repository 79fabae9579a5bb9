/** Where the built folder holds the remote resources. */
export const RESOURCE_FOLDER = '/Res2';

export function packFile(name: string): string {
  return `/subpackages1/v/${name}.js`;
}

/** "advance.txt" becomes "advance_0123456789.txt". */
export function versionedName(file: string, hash: string): string {
  return file.replace(/(\.[^./]*)?$/, `_${hash}$1`);
}

export function withoutVersion(file: string): string {
  return file.replace(/_[0-9a-f]{10}(\.[^./]*)?$/, '$1');
}

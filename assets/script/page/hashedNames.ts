/** Where the built folder holds the remote resources. */
export const RESOURCE_FOLDER = '/Res2';

/** "advance.txt" becomes "advance_0123456789.txt". */
export function versionedName(file: string, hash: string): string {
  return file.replace(/(\.[^./]*)?$/, `_${hash}$1`);
}

export function withoutVersion(file: string): string {
  return file.replace(/_[0-9a-f]{10}(\.[^./]*)?$/, '$1');
}

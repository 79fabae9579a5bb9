/** The path under which each prefab was loaded, by the file id of its root. */
export class PrefabPath {
  static readonly pathMap = new Map<string, string>();

  static SetPath(fileId: string, path: string): void {
    PrefabPath.pathMap.set(fileId, path);
  }

  /** The path, or "" when none is stored. */
  static GetPath(fileId: string): string {
    return PrefabPath.pathMap.get(fileId) ?? '';
  }
}

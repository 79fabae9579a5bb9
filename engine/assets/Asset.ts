/** Anything the loader can hand out. */
export abstract class Asset {
  /** See `assetId`. Empty for an asset made at run time, which nobody counts. */
  id = '';
  /** The resource path or address that it was loaded from. */
  path = '';
  name = '';
  private released = false;

  get isValid(): boolean {
    return !this.released;
  }

  destroy(): void {
    this.released = true;
  }
}

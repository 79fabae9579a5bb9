const DOUBLE_TAP_MS = 500;

/** For a button that costs nothing at first: a hurried second tap on it is not meant to pay. */
export class FreeFirst {
  private freeAt = 0;

  mayGoOn(isFree: boolean): boolean {
    if (isFree) this.freeAt = Date.now();
    return isFree || Date.now() > this.freeAt + DOUBLE_TAP_MS;
  }
}

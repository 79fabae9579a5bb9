import { Asset } from './Asset';

/** A parsed JSON document. It is shared: copy it before changing it. */
export class JsonAsset extends Asset {
  constructor(readonly json: unknown) {
    super();
  }
}

export class TextAsset extends Asset {
  constructor(readonly text: string) {
    super();
  }
}

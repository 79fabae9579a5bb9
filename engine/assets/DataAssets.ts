import { Asset } from './Asset';

/** A parsed JSON document. It is shared: copy it before changing it. */
export class JsonAsset extends Asset {
  constructor(readonly json: unknown) {
    super();
  }
}

/** The content of a text file. */
export class TextAsset extends Asset {
  constructor(readonly text: string) {
    super();
  }
}

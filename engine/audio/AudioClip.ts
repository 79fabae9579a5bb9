import { Asset } from '../assets/Asset';
import type { SoundMeta } from '../assets/formats';

/** A sound as it was downloaded. It is decoded only when played: decoded music is forty times as large. */
export class AudioClip extends Asset {
  constructor(
    readonly bytes: ArrayBuffer,
    readonly meta: SoundMeta = {},
  ) {
    super();
  }
}

import { destroyTextFrame, type SpriteFrame } from '#engine';
import { steadyMs } from '#m/uts/steadyClock';

/** The names of the frames that `RenderImg` makes. */
export const LABEL_IMAGE = 'LabelImg';
export const RICH_TEXT_IMAGE = 'RTImg';

/** A picture without holders is kept for a while: the row that has scrolled out soon scrolls back in. */
const IDLE_MS = 30_000;
const MOST_IDLE = 512;

/** The pictures of labels, each shared by all labels of the same text and look. */
export class LabelImages {
  /** `time` is the number of holders. */
  readonly entries = new Map<string, { sf: SpriteFrame; time: number }>();
  hits = 0;
  misses = 0;
  /** Since when each picture has been without holders, the oldest first. */
  private readonly idle = new Map<string, number>();

  /** The picture, with one holder more. */
  take(key: string): SpriteFrame | undefined {
    const entry = this.entries.get(key);
    if (!entry) return undefined;
    this.hits++;
    entry.time++;
    this.idle.delete(key);
    return entry.sf;
  }

  /** The picture, if a single label shows it. */
  ofOne(key: string): SpriteFrame | null {
    const entry = this.entries.get(key);
    return entry?.time === 1 ? entry.sf : null;
  }

  /** A picture with one holder: a new one, or one that now shows another text. */
  add(key: string, frame: SpriteFrame): void {
    this.misses++;
    this.entries.delete(frame.textureFilename);
    frame.textureFilename = key;
    this.entries.set(key, { sf: frame, time: 1 });
  }

  giveBack(key: string): void {
    const entry = this.entries.get(key);
    if (!entry?.time) return;
    if (--entry.time === 0) this.idle.set(key, steadyMs());
  }

  /** Frees the pictures that have been idle since before `cut`, and the oldest of too many. */
  dropIdle(cut = steadyMs() - IDLE_MS): void {
    for (const [key, since] of this.idle) {
      if (since > cut && this.idle.size <= MOST_IDLE) return;
      destroyTextFrame(this.entries.get(key)!.sf);
      this.entries.delete(key);
      this.idle.delete(key);
    }
  }
}

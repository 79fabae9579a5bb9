import { WinSm } from './WinSm';

/** Words a question from what holds at this moment. Without words there is nothing to ask, or not any more. */
export type Wording = () => string | false | null | undefined;

const COLOURS = /<[^>]*>/g;
/** What counts seconds runs on by itself. */
const COUNTDOWN = /(\d+(天|小?时|分钟?))*\d+秒|\d+(:\d\d)+/g;

/**
 * Base of the dialogs that ask in words. They are worded again while the player reads: the question ends when it would be
 * asked otherwise or not at all. One that `keepsUp` takes on the new terms, which must be read first.
 */
export abstract class AskingView extends WinSm {
  static override readonly sealedAgainstLinks = true;

  wording: Wording | null = null;
  /** It takes on new terms, as one does that stays open for the next purchase. */
  keepsUp = false;

  override get isQuestion(): boolean {
    return this.wording !== null;
  }

  protected abstract write(text: string): void;

  /** False when there is nothing to ask. */
  protected ask(): boolean {
    const text = this.wording?.();
    if (!text) return false;
    this.wordsRead = termsOf(text);
    this.write(text);
    return true;
  }

  override holdsWhile(): boolean {
    if (!this.wording) return true;
    const text = this.wording();
    const isOther = Boolean(text) && termsOf(text as string) !== this.wordsRead;
    this.ending = isOther ? '条件已变化，请重新确认' : '已失效';
    if (!text || (isOther && !this.keepsUp)) return false;
    return this.ask();
  }
}

const termsOf = (text: string) => text.replace(COLOURS, '').replace(COUNTDOWN, '');

/*
 * Wraps a message into lines, fits a bubble to it and types it out. `setMsg` must come before
 * `play`, because it stores the wrapped text and empties the label, whose length is the typing
 * progress.
 */
import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

const PLAY_INTERVAL_MS = 80;
const LINGER_MS = 500;
/** In halves of a Chinese character. */
const LINE_MAX_LEN = 13;
const LETTER = { width: 23, height: 24 };
const MARGIN = 80;

const widthOf = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\xff' ? 2 : 1), 0);

/** A speech bubble that types its text. */
export class PataTalk extends CmpBse {
  bubble!: Node;
  label!: Label;

  private text = '';

  setMsg(text: string, dir = 1): void {
    const lines = [''];
    for (const letter of text) {
      // Checked before the letter is added, so a line may pass the limit: seven Chinese characters
      // make 14 halves.
      if (widthOf(lines[lines.length - 1]) > LINE_MAX_LEN) lines.push('');
      lines[lines.length - 1] += letter;
    }
    this.text = lines.join('\n');
    // The first line sets the width; seven Chinese characters give 23 x 14 / 2 + 80 = 241.
    this.bubble.width = (LETTER.width * widthOf(lines[0])) / 2 + MARGIN;
    this.bubble.height = LETTER.height * lines.length + MARGIN;
    this.bubble.scaleX = dir;
    this.label.string = '';
  }

  play(done?: () => void): void {
    this.node.active = true;
    const typing = this.every(PLAY_INTERVAL_MS, () => {
      this.label.string = this.text.slice(0, this.label.string.length + 1);
      if (this.label.string !== this.text) return;
      this.cancel(typing);
      done?.();
      this.after(LINGER_MS, this.colse);
    });
  }
}

import { escapeRichText, type Label, type RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import type { LiangYuanLog } from '#types/proto';

/** A couple that has married and claimed the title. */
export class GdMrIt extends CmpBse {
  time!: Label;
  words!: RichText;

  setD({ Nick, MateNick, Timestamp }: LiangYuanLog): void {
    const [one, other] = [Nick, MateNick].map((name) => `<color=#c2356b>${escapeRichText(name)}</c>`);
    this.time.string = dateFormat(Timestamp, 'm-d H:i');
    this.words.string = `恭喜${one}与${other}喜结良缘`;
  }
}

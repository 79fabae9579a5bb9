import { ConvertNum } from '#m/uts/numbers';
import { levelText } from '#m/uts/packedNumbers';
import type { SectRankEntry } from '#types/proto';
import { SectM } from '../../SectM';
import { SectRow } from '../../zongm/v/SectRow';

/** A place of the ranking of posts. */
export class SecRkI extends SectRow {
  setData(entry: SectRankEntry | null | undefined, post: number, index: number, hasUser: boolean): void {
    const held = hasUser ? entry : null;
    this.draw(
      index,
      held && { ...held, userId: held.UserId, detail: `${levelText(held.Level)}　战力 ${ConvertNum(held.Fv)}` },
    );
    SectM.I.showTitle(held?.Job ?? post, this.n_Ani);
  }
}

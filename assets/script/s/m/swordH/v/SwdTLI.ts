import { type Label, type Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setState } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { stepRow } from '../rows';
import { SwordM } from '../SwordM';
import { nameSoul } from './words';

/** Lights the first stars of a row. */
export function drawStars(row: Node, lit: number): void {
  UtilsCC.I.ensureListableChildren(row, SwordM.I.getMaxStar());
  for (const [at, star] of row.children.entries()) setState(star.need('', Sprite), at >= lit);
}

/** A kind of soul in the catalogue. */
export class SwdTLI extends CmpBse {
  cell!: BgItem;
  label!: Label;
  content!: Node;
  select!: Node;
  red!: Node;

  updateShow(soulId: number, isChosen: boolean): void {
    const { Level = 0, Star = 0 } = stepRow(SwordM.I.getTlLevelId(soulId)) ?? {};
    this.cell.fill({ IId: soulId }, { ...BARE, needLink: false });
    nameSoul(this.label, soulId, ` ${Level}阶`);
    drawStars(this.content, Star);
    this.select.active = isChosen;
    this.red.active = SwordM.I.canStarUp(soulId);
  }
}

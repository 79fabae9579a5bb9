import type { Node, Sprite, TouchEvent } from '#engine';
import type { Row } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { RedDot } from '#s/m/redDot/RedDot';
import { CODEX_ART, CodexBadge } from '../ids';

/** The outline is the box without its corners, cut off this far along each edge. */
const CUT = 16;

/** The tab of one chapter. */
export class SHZJTab extends CmpBse {
  tabSp!: Sprite;
  nameSp!: Sprite;
  sltMk!: Node;

  tabCfg!: Row<'Cfg_ImgViewSub'>;

  private clkCall!: (chapterId: number) => void;

  setData(chapter: Row<'Cfg_ImgViewSub'>, onChoose: (chapterId: number) => void): void {
    [this.tabCfg, this.clkCall] = [chapter, onChoose];
    this.node.name = `chapter${chapter.Id}`;
    setSprite(this.tabSp, CODEX_ART + chapter.TabBgRes);
    setSprite(this.nameSp, CODEX_ART + chapter.TabNameRes);
    RedDot.Add(CodexBadge.SHSJT_SHTL_Tab + chapter.Id, this.node);
    this.drawLock();
  }

  drawLock(): void {
    for (const { node } of [this.tabSp, this.nameSp]) SetGrey(node, !OpenLmtM.isOpen(this.tabCfg.FuncID));
  }

  setSlt(isSelected: boolean): void {
    this.sltMk.active = isSelected;
  }

  onTap(touch: TouchEvent): void {
    const { x, y } = this.node.toLocal(touch.getLocation());
    const isInside = Math.abs(x) + Math.abs(y) <= (this.node.width + this.node.height) / 2 - CUT;
    if (isInside && OpenLmtM.CalcLimit(this.tabCfg.FuncID)) this.clkCall(this.tabCfg.Id);
  }
}

/*
 * Fills one cell of the title list from a table row and the state that TitleM reports. Nothing is
 * kept but the id, which a tap sends out as an event; the cell doesn't mark itself as chosen, but
 * is told so through upUi.
 */
import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { upStarEvt } from '#s/m/skin/starRow';
import { TitleIcon } from '#s/uts/TitleIcon';
import { TitleM, type TitleRow } from '../TitleM';

/** One title of the plain list. */
export class TitItm extends CmpBse {
  nde_sel!: Node;
  nde_dre!: Node;
  redDot!: Node;
  sp_title!: Node;
  sp_qua!: Sprite;
  /**
   * The stars, shown once the title is active and if it can be raised at all.
   */
  nde_sCnt!: Node;
  lbl_tip!: Label;
  /**
   * Empty for an active title; otherwise it says whether the title can be activated now.
   */
  lbl_noAct!: Label;
  /**
   * The fight value at the present level, but at least at level 1: with 50 per level, a locked
   * title shows 50 and one at level 3 shows 150.
   */
  lbl_fgtV!: Label;
  /** How long it is held, or how it was earned. */
  lbl_time!: Label;

  Id = 0;

  /**
   * Sets each part on every call, so a cell can be reused for another title without traces of the
   * last. The node is renamed after the id, for example title300108, and can be found by that name
   * wherever it stands in the list.
   */
  upUi({ Id, CanLevelUp, ActiveDisplayLabel }: TitleRow, isChosen = false): void {
    const model = TitleM.I;
    const level = model.gTTLv(Id);
    const isActive = model.hadAct(Id);
    const hasWork = model.canTitle(Id);
    const { quality = 0, time = '' } = model.itemInfo[Id] ?? {};
    this.Id = Id;
    this.node.name = `title${Id}`;
    TitleIcon.setTitle(Id, this.sp_title);
    setSprite(this.sp_qua, gSkinR(quality));
    this.nde_sel.active = isChosen;
    this.nde_dre.active = model.hadWear(Id);
    this.redDot.active = hasWork;
    this.nde_sCnt.active = isActive && Boolean(CanLevelUp);
    upStarEvt(level, this.nde_sCnt);
    this.lbl_tip.string = isActive && !CanLevelUp ? '不可升级' : '';
    this.lbl_noAct.string = isActive ? '' : hasWork ? '可激活' : '未激活';
    this.lbl_noAct.node.color = hasWork ? '#12A710' : '#FF3E40';
    this.lbl_fgtV.string = String(model.bonusAt(Id, Math.max(level, 1)).fv);
    this.lbl_time.string = isActive ? ActiveDisplayLabel || time : '';
  }

  /**
   * Sends 0 if upUi hasn't run yet.
   */
  choose(): void {
    E.I.onE(EId.On_TitleItemSelect, this.Id);
  }
}

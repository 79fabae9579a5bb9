import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { upStarEvt } from '#s/m/skin/starRow';
import { TitleIcon } from '#s/uts/TitleIcon';
import { TitleM } from '../TitleM';

/** One title at one level, the own or another's: over a figure's head, with its stars, its bonus and its source. */
export class TitleSheet extends CmpBse {
  img_role!: Node;
  sp_title!: Node;
  sp_qua!: Sprite;
  nde_sCnt!: Node;
  lbl_srcFv!: Label;
  lbl_hp!: Label;
  lbl_att!: Label;
  lbl_def!: Label;
  lbl_src!: Label;

  /** At level 0 it shows what the activation would give. */
  show(titleId: number, level: number, hasRisen = false): void {
    const row = Config.I.Cfg_SkinTitle[titleId];
    if (!row) return;
    const { fv, hp, atk, def } = TitleM.I.bonusAt(titleId, Math.max(level, 1));
    TitleIcon.setTitle(titleId, this.sp_title, level >= row.Level);
    setSprite(this.sp_qua, gSkinR(row.Quality));
    this.nde_sCnt.active = level > 0 && Boolean(row.CanLevelUp);
    upStarEvt(level, this.nde_sCnt, undefined, hasRisen);
    this.lbl_srcFv.string = String(fv);
    this.lbl_hp.string = `+${hp}`;
    this.lbl_att.string = `+${atk}`;
    this.lbl_def.string = `+${def}`;
    this.lbl_src.string = TitleM.I.sourceText(titleId, level > 0);
  }
}

import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { CoreState } from '../ids';
import type { YJCoreInfo } from '../records';
import { YanJM } from '../YanJM';

/** A core in the core choice. */
export class CreItm extends CmpBse {
  n_Ani!: Node;
  lab_Name!: Label;
  lab_Lv!: Label;
  n_wear!: Node;
  n_Sel!: Node;
  n_state!: Sprite;
  n_Red!: Node;

  setData({ core_cfg: row, core_sev: record, state }: YJCoreInfo, isChosen: boolean): void {
    showOnlyEffect(this.n_Ani, `e/yanjia/ui_${row.AnimId}`);
    showDarkRainBow(row.Name, this.lab_Name, row.Quality);
    this.lab_Lv.string = record ? `Lv.${record.Lev}  ${record.Star}星` : '';
    setSprite(this.n_state, `i/m/yanJia/font_${record ? 2 : 1}`);
    this.n_wear.active = state === CoreState.worn;
    this.n_Sel.active = isChosen;
    this.n_Red.active = !!record && YanJM.I.gHaveCoreAct();
  }
}

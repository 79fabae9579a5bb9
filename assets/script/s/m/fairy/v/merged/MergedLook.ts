import type { Label, Node, Sprite } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { FairyM } from '../../FairyM';
import { showFairy } from '../window/figure';

export const formRows = () => rowsOf(Config.I.Cfg_PetAMerge_Data);
export const wornSkin = () => GradeM.I.gSInfo(RoleM.I.d.Show_MergePetA_Skin, true);

/** The merged fairy's figure and name line. They follow her record and her skin by themselves. */
export class MergedLook extends CmpBse {
  figure!: Node;
  LabelName!: Label;
  LabelLv!: Label;
  SpriteQua!: Sprite;
  skinext!: Sprite;

  override start(): void {
    const changes = [EId.On_Fairy_List, EId.On_Fairy_Merge, EId.On_RoleAttr_Change, EId.On_SkinExtChange];
    this.addEach(changes, this.draw);
    this.draw();
  }

  private draw(): void {
    const model = FairyM.I;
    const first = formRows().at(0);
    const skin = wornSkin();
    const quality = Math.max(1, model.merge.PetAMergeQuality);
    showFairy(this.figure, FuncType.FairyCx, Number(skin?.aId ?? first?.AnimId ?? 0));
    showRainBowStr(skin?.n ?? first?.Name ?? '', this.LabelName, quality);
    setSprite(this.SpriteQua, gSkinR(quality));
    this.LabelLv.string = model.HTFormList ? `Lv.${model.HTFormList.L}` : '';
    this.skinext.node.active = Boolean(skin?.goldCInfo?.Status);
    if (this.skinext.node.active) setSprite(this.skinext, `i/m/fairy/f_${skin?.goldCInfo?.Grade || 1}`);
  }
}

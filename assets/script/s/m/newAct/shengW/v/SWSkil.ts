import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { SkItem } from '#s/com/v/SkItem';
import { RedDot } from '#s/m/redDot/RedDot';
import { SkillM } from '#s/m/skill/SkillM';
import { ShengWM } from '../ShengWM';
import { ShengWN } from '../ShengWN';

/** A holy mark's skill: what it does, and its next level. */
export class SWSkil extends WinSm<WinFS1> {
  static Show(markId: number, skillPos: number): void {
    UIMgr.I.showWinFSmall1<SWSkil>({ prefabName: 'p/m/shengW/SWSkil' }, markId, skillPos);
  }

  cell!: SkItem;
  skillName!: Label;
  state!: Label;
  effect!: Label;
  attrs!: AttrBlock;
  cost!: CostRow;
  locked!: Label;
  btn!: Node;
  word!: Label;
  full!: Node;

  private markId = 0;
  private skillPos = 0;

  private get level(): number {
    return ShengWM.I.getData(this.markId)?.ShengHenSkill[this.skillPos - 1] ?? 0;
  }

  override onShow([markId, skillPos]: [number, number]): void {
    [this.markId, this.skillPos] = [markId, skillPos];
    this.addEach([EId.On_EquipInfo, EId.On_ShengHSkillUp, EId.On_Bag_Item_Change], this.draw);
    this.draw();
  }

  onRaise(): void {
    if (this.cost.ensure()) ShengWN.I.c_C2SShengHenSkillUp(this.markId, this.skillPos);
    else MsgToast.Show('材料不足');
  }

  private draw(): void {
    const { markId, skillPos, level } = this;
    const model = ShengWM.I;
    const now = model.getSkillInfo(markId, skillPos, level);
    const next = model.getSkillInfo(markId, skillPos, level + 1);
    const skill = SkillM.I.describe(now?.SkillId ?? 0, Math.max(level, 1));
    const setOf = (id = 0) => AttrModel.GetAttribute(id);
    const isUnlocked = (model.getData(markId)?.ShengHenLv ?? 0) >= (now?.Unlock ?? 0);
    this.cell.fill({ ...skill, Level: 0, Active: level > 0 });
    this.skillName.string = skill?.Name ?? '';
    this.state.string = level > 0 ? `Lv.${level}` : '未激活';
    this.effect.string = skill?.Desc ?? '';
    this.attrs.show(setOf(now?.AttrId), next && setOf(next.AttrId));
    this.full.active = !next;
    this.cost.node.active = this.btn.active = !!next && isUnlocked;
    this.locked.string = isUnlocked ? '' : `圣痕达到${now?.Unlock}级解锁`;
    this.word.string = level > 0 ? '升级' : '激活';
    const { id, num } = String2Item(next?.NeedItem);
    if (next) this.cost.setData(id, num);
    const isReady = model.isSkillCanActivate(markId, skillPos, level) || model.isSkillCanLvUp(markId, skillPos, level);
    RedDot.add1(this.btn, null, isReady);
  }
}

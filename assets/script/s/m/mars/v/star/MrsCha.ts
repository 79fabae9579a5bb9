import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { SknExtUp, StepState } from '#s/com/v/SknExtUp';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { SkillM } from '#s/m/skill/SkillM';
import type { ExtRow, SkinExtSkillInfo } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { SkinN } from '#s/m/skin/SkinN';
import { STAR_CHANGE_RULES } from '../../ids';
import { MarsM } from '../../MarsM';
import type { MarStar } from './MarStar';
import { MrsCGt } from './MrsCGt';
import type { MrsCPC } from './MrsCPC';

/** He stands under the constellation. */
const FIGURE_SCALE = 0.92;

/** The star change: the extension page with a constellation, picked materials, and nodes that wait for other war gods. */
export class MrsCha extends SknExtUp {
  override funcType: number = FuncType.Warrior;
  override prex = '';
  override shfx = '星变';
  override shfxType = '星';
  override shfxType2 = '重数';
  override helpId = STAR_CHANGE_RULES;

  chart!: MarStar;
  materials!: MrsCPC;

  private besideButton = 0;

  override onLoad(): void {
    super.onLoad();
    this.besideButton = this.limitTips.node.x;
    this.addE(EId.On_WarriorGoldChaStarSel, this.view);
  }

  open(skinId: number, onLeave: () => void): void {
    this.onLeave = onLeave;
    this.stData(skinId);
  }

  override upAttr(row: ExtRow | undefined): void {
    super.upAttr(row);
    const { id, i } = this.skin;
    const canRise = this.curState.state === StepState.canRise;
    const isNext = row === this._cfg;
    if (this.curState.state === StepState.locked)
      this.unLockBtn.need('red').active = held(i) >= SkinM.I.gComStaChaMax(id, this.type).fStar;
    const limit = isNext && canRise ? MarsM.I.companyLimit(this.skin) : '';
    if (limit) {
      this.limitTips.string = limit;
      this.limitTips.node.active = true;
      this.goBtn.active = false;
      this.showItem('');
    }
    this.limitTips.node.x = limit ? 0 : this.besideButton;
    this.materials.show(!limit && !this.isMax && (canRise || !isNext) ? row : undefined);
  }

  override onGo(): void {
    const { s_hasNum, s_needNum, s_selItems } = this.materials;
    if (this.curState.state !== StepState.canRise) super.onGo();
    else if (s_hasNum < s_needNum || !canPay(this._cfg?.CostItem ?? '')) MsgToast.Show('所需星变材料不足');
    else SkinN.I.SkinExtUpData(this.skin.id, FuncType.Warrior, s_selItems);
  }

  protected override hasBadge(skin: SInfo): boolean {
    return MarsM.I.hasStep(skin);
  }

  protected override drawFigure(skin: SInfo): void {
    super.drawFigure(skin);
    this.ani.scale = FIGURE_SCALE;
    setSprite(this.backdrop, `i/m/mars/bg_${skin.id}`);
  }

  protected override starAction({ GCGrade, GCLevel }: ExtRow, viewed: number): void {
    this.chart.initui(this.isMax ? GCLevel : GCLevel - 1, GCGrade, this.skin.id, viewed - 1);
  }

  protected override levelName({ GCGrade, GCLevel }: ExtRow): string {
    return MarsM.I.stepName(GCGrade, GCLevel);
  }

  protected override describe({ ShowSkillId }: ExtRow): string {
    const { id, num } = String2Item(ShowSkillId);
    return SkillM.I.gDesc(id, num);
  }

  protected override showSkillTip(skill: SkinExtSkillInfo): void {
    Views.FextSkt.Show(skill, this.skin, FuncType.Warrior);
  }

  protected override gradeDone(skin: SInfo): void {
    MrsCGt.Show(skin);
  }
}

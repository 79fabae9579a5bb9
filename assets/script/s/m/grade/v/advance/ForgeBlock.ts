import { act, type Label, type Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { RoleN } from '#s/m/role/RoleN';
import { GradeUpType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import { hasHint } from '../../lineState';

const FULL = 1.1;
const BRIM_SECONDS = 0.5;
const RISE_SECONDS = 0.4;
const COUNT_STEPS = 5;

/** The forging of a line that has passed its last level: a pool that fills level after level. */
export class ForgeBlock extends CmpBse {
  /** The liquid, anchored at its foot. */
  anim!: Node;
  sparks!: Node;
  labelLevel!: Label;
  labelJindu!: Label;
  attrs!: AttrBlock;
  cost!: CostRow;
  btnQuench!: Node;
  noFullNode!: Node;
  nodeMax!: Node;

  private drawn: { type: number; lv: number; exp: number; max: number } | null = null;
  /** The figure that the progress text has counted up to, and its step in a frame. */
  private counted = 0;
  private step = 1;

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, this.checkR);
    AiaCfg.I.showEffect('e/grade/ui_6058', this.sparks, 'loop');
  }

  upQuenchInfo(type: number): void {
    const { lv, maxlv, attr, nAttr, item, needed, poolexp, maxexp, ...pool } = GradeM.T(type).gCLInfo();
    const isTop = lv >= maxlv;
    const { exp, max } = isTop ? { exp: maxexp, max: maxexp } : pool;
    const before = this.drawn?.type === type ? this.drawn : null;
    this.drawn = { type, lv, exp, max };
    this.nodeMax.active = isTop;
    this.noFullNode.active = !isTop;
    this.labelLevel.string = `Lv.${Math.min(lv, maxlv)}`;
    this.attrs.show(attr, isTop ? null : nAttr);
    this.cost.setData(item, needed);
    this.checkR();
    if (before?.lv === lv && before.exp === exp) return;

    const hasRisen = before !== null && lv > before.lv;
    this.counted = hasRisen ? 0 : (before?.exp ?? exp);
    this.step = Math.max(1, Math.floor((exp - this.counted) / COUNT_STEPS));
    this.timerUpdate();
    if (hasRisen) MsgToast.Show('等级提升');
    const height = isTop ? FULL : poolexp;
    const rise = act.scaleTo(RISE_SECONDS, [1, height]);
    this.anim.stopAllActions();
    if (!before) this.anim.scaleY = height;
    else
      this.anim.runAction(hasRisen ? act.sequence(act.scaleTo(BRIM_SECONDS, 1), act.scaleTo(0, [1, 0]), rise) : rise);
  }

  quench(): void {
    if (!this.drawn) return;
    const { type } = this.drawn;
    if (GradeM.T(type).gCLInfo().useNum >= 1) RoleN.I.CGradeUp(type, GradeUpType.Forge);
    else this.cost.getMore();
  }

  override update(): void {
    if (this.drawn && this.counted < this.drawn.exp) this.timerUpdate();
  }

  private timerUpdate(): void {
    if (!this.drawn) return;
    this.counted = Math.min(this.counted + this.step, this.drawn.exp);
    this.labelJindu.string = `${this.counted}/${this.drawn.max}`;
  }

  private checkR(): void {
    this.btnQuench.need('img_hongdian').active = this.drawn !== null && hasHint(this.drawn.type, 'forge');
  }
}

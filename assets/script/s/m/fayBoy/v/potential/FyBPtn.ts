import { Link } from '#m/mgr/Link';
import { MsgToast } from '#m/ui/MsgToast';
import { SknExtUp, StepState } from '#s/com/v/SknExtUp';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { ExtRow } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import type { SkinsExtData } from '#types/proto';
import { FayBoyM } from '../../FayBoyM';
import { FayBoyFn, GIRL } from '../../ids';
import { demandAny } from '../../opening';
import { isReached, potentialRows } from '../../skills';
import { FyByPU } from './FyByPU';
import type { FyPAtr } from './FyPAtr';
import { type PotentialPath, sideAt } from './PotentialPath';

const CARD = { x: 196, y: 70 };

/** The levels reached, counted through all grades. */
const getCurLev = ({ id, goldCInfo }: SInfo) =>
  potentialRows(id).filter((row) => goldCInfo && isReached(row, goldCInfo)).length;

/** The potential of the fairy boys' skins: a path of levels between the cards of the present and the next one. */
export class FyBPtn extends SknExtUp {
  override funcType: number = FuncType.FairyBoy;
  override prex = '提升';
  override shfx = '潜能';
  override shfxType2 = '等级';
  override helpId = 20238;

  path!: PotentialPath;
  curAttrPan!: FyPAtr;
  nextAttrPan!: FyPAtr;

  /** The skin whose path is moving; 0 while it rests. */
  private moving = 0;

  override upData({ Id }: SkinsExtData): void {
    const before = this.skin?.id === Id ? this.path.level : undefined;
    const skin = GradeM.I.gSInfo(Id);
    const level = skin ? getCurLev(skin) : 0;
    if (skin && before !== undefined && level > Math.max(before, 1)) {
      this.moving = Id;
      this.path.advance(() => this.showResAttr(skin, before, level));
    }
    this.upUI();
  }

  override onGo(): void {
    const { state, levLimit } = this.curState;
    if (this.moving) return;
    if (state === StepState.needsStars) MsgToast.Show(`前往皮肤页面升至${levLimit}星方可继续提升潜能等级`);
    else super.onGo();
  }

  protected override drawStep(skin: SInfo, next: ExtRow): void {
    const { state, levLimit } = this.curState;
    this.drawFoot(next);
    if (state === StepState.needsStars) this.limitTips.string = `将当前皮肤升至${levLimit}星方可继续提升潜能`;
    if (this.moving !== skin.id) this.moving = 0;
    const rows = potentialRows(skin.id);
    const level = getCurLev(skin);
    this.curAttrPan.node.active = !this.moving;
    this.nextAttrPan.node.active = !this.moving && level > 0 && !this.isMax;
    if (this.moving) return;
    const side = sideAt(level);
    this.path.initAction(rows, level);
    this.curAttrPan.node.position = { x: side * CARD.x, y: -CARD.y };
    this.nextAttrPan.node.position = { x: -side * CARD.x, y: CARD.y };
    this.curAttrPan.init(skin, rows[Math.max(level - 1, 0)]);
    if (this.nextAttrPan.node.active) this.nextAttrPan.init(skin, next, true);
  }

  protected override toSkinPage({ id }: SInfo): boolean {
    if (!demandAny()) return false;
    const owner = SkinM.I.gSkinCfg(id)?.BelongToId ?? 0;
    const opens = Link.I.To(owner === GIRL ? FayBoyFn.girlSkins : FayBoyFn.boySkins, id);
    if (opens) FayBoyM.I.SkinExtOpenId = GradeM.I.GoldUpOpenId = id;
    return opens;
  }

  private showResAttr(skin: SInfo, before: number, level: number): void {
    const rows = potentialRows(skin.id);
    const reached = rows[level - 1];
    this.moving = 0;
    this.upUI();
    if (reached.GCLevel === 1 && reached.GCGrade > 1) this.gradeDone(skin);
    else FyByPU.Show(rows[Math.max(before - 1, 0)], reached, skin.id);
  }
}

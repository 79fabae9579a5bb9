import { type Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { PrgPro } from '#s/com/PrgPro';
import type { CostRow } from '#s/com/v/CostRow';
import { RoleN } from '#s/m/role/RoleN';
import { ShopM } from '#s/m/shop/ShopM';
import { GradeUpType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import { hasHint, stageOf } from '../../lineState';
import type { GradeUpData } from '../../records';
import type { ForgeBlock } from './ForgeBlock';

const STAR = 'i/com/g/img_zhanshen_jinjie_jian';
const STAR_FLASH = 'e/eqpDev/ui_6052';
/** So long the bar keeps the old star's value. */
const ROLL_OVER_SECONDS = 0.21;

/** Raises any line: stars, bar, cost, advancing and breaking through, and forging after the last level. It redraws itself. */
export class AdvanceBlock extends CmpBse {
  grdNd!: Node;
  duPgSp!: Node;
  node_progress!: PrgPro;
  cost!: CostRow;
  btn_JinJie!: Node;
  btn_Auto!: Node;
  btnTuPo!: Node;
  nTuPoTips!: Node;
  redUp!: Node;
  redUpL!: Node;
  forge!: ForgeBlock;

  FuncType = 0;
  /** Whether a break-through says how the cost may be bought, as an advance does. */
  buysToBreak = false;

  /** What was drawn last; null when the line is new. */
  private drawn: GradeUpData | null = null;

  private get model(): GradeM {
    return GradeM.T(this.FuncType);
  }

  override onLoad(): void {
    this.addE(EId.On_UserGrade, this.updateUI);
    this.addE(EId.On_Bag_Item_Change, this.checkR);
    this.addE(EId.On_UserGradeUp, this.onUpgrade);
  }

  stData(type: number): void {
    if (type !== this.FuncType) this.drawn = null;
    this.FuncType = type;
    this.cost.saveFlag = `Mars${type}`;
    this.cost.setAutoBuy(false);
    this.updateUI();
  }

  upgrade(): void {
    this.advance(() => 1);
  }

  /** One request for all the uses that the bag, and the shop if it may, can give towards the end of the level. */
  startAuto(): void {
    this.advance(() => this.model.gUpTimes(0, this.cost.autoBuy));
  }

  breakThrough(): void {
    const line = this.model.gGUpData();
    if (line && stageOf(line).isFinal) RoleN.I.CGradeUp(line.type, GradeUpType.FinalBreak);
    else RoleN.I.CGradeUp(this.FuncType, GradeUpType.Break, 1, line && this.buysToBreak ? this.buyMode(line) : 0);
  }

  private advance(uses: () => number): void {
    const line = this.model.gGUpData();
    if (!line || !stageOf(line).canAdvance || !this.cost.ensure()) return;
    RoleN.I.CGradeUp(line.type, GradeUpType.Advance, uses(), this.buyMode(line));
  }

  private buyMode(line: GradeUpData): number {
    return this.cost.autoBuy ? getGoldType(line) : 0;
  }

  private onUpgrade({ T, F }: { T: number; F: GradeUpType }): void {
    if (T === this.FuncType && F === GradeUpType.Break && this.enabledInHierarchy) Views.DeSGet.Show(T);
  }

  private updateUI(): void {
    const line = this.model.gGUpData();
    if (!line) return;
    const isForging = this.model.gCLIsOpen();
    this.grdNd.active = !isForging;
    this.forge.node.active = isForging;
    if (isForging) {
      this.forge.upQuenchInfo(line.type);
      return;
    }
    const { canBreak, canAdvance } = stageOf(line);
    this.btnTuPo.active = this.nTuPoTips.active = canBreak;
    this.cost.node.active = this.btn_JinJie.active = this.btn_Auto.active = canAdvance;
    this.cost.setData(line.nItem, line.nNum);
    this.upGdpp(line);
    this.upProg(line);
    this.checkR();
    this.drawn = line;
  }

  private upGdpp({ star }: GradeUpData): void {
    UtilsCC.I.ensureListableChildren(this.duPgSp, this.model.gMaxSubStr());
    for (const [at, pip] of this.duPgSp.children.entries()) {
      setSprite(pip.need('', Sprite), at < star ? STAR : `${STAR}_1`);
      if (this.drawn && at >= this.drawn.star && at < star) AiaCfg.I.showEffect(STAR_FLASH, pip);
    }
  }

  private upProg(line: GradeUpData): void {
    const { star, curr, max, ninemax } = line;
    const { hasAllStars, isFinal } = stageOf(line);
    const rollsOver = this.drawn !== null && this.drawn.star !== star && !hasAllStars;
    this.node_progress.RightNow = !this.drawn;
    this.node_progress.setFullDelayReal(curr, max, rollsOver ? ROLL_OVER_SECONDS : 0, isFinal, ninemax);
  }

  private checkR(): void {
    this.redUp.active = hasHint(this.FuncType, 'once');
    this.redUpL.active = hasHint(this.FuncType, 'auto');
  }
}

/** How the server is told the currency of automatic buying; never 0, which means none. */
function getGoldType({ nItem }: GradeUpData): number {
  const currency = ShopM.I.quickGoodsOf(nItem)?.GoldType;
  return currency ? Math.max(1, 3 - currency) : 1;
}

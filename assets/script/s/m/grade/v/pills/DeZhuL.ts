import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { PrgPro } from '#s/com/PrgPro';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { RoleN } from '#s/m/role/RoleN';
import { GradeUpType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import type { PoolInfo } from '../../records';

/** Whose infusion the window shows. It reads anew when the bag or the role changes, and on `On_Pills_Change`. */
export interface SoulSource {
  info(): PoolInfo;
  pour(count: number): void;
}

/** Soul infusion: pills fill a level after the other. */
export class DeZhuL extends WinSm<WinFS1> {
  /** Without `own` it shows the line of that function type. */
  static Show(type: number, own?: SoulSource): void {
    UIMgr.I.showWinFSmall1<DeZhuL>({ prefabName: 'p/m/grade/DeZhuL', title: '注灵' }, type, own);
  }

  level!: Label;
  bar!: PrgPro;
  attrs!: AttrBlock;
  cost!: CostRow;
  btnPour!: Node;
  red!: Node;
  full!: Node;

  private source!: SoulSource;

  override onShow([type, own]: [number, SoulSource?]): void {
    this.source = own ?? {
      info: () => GradeM.T(type).gZLInfo(),
      pour: (count) => RoleN.I.CGradeUp(type, GradeUpType.Soul, count),
    };
    this.addEach(
      [EId.On_UserGrade, EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_Pills_Change],
      this.fillContent,
    );
    this.fillContent();
    this.bar.RightNow = false;
  }

  fillContent(): void {
    const { lv, exp, max, attr, nAttr, item, needed } = this.source.info();
    const isTop = lv >= GradeM.I.gZLMax();
    this.level.string = `Lv.${lv}`;
    this.attrs.show(attr, isTop ? null : nAttr);
    this.full.active = isTop;
    for (const node of [this.bar.node, this.cost.node, this.btnPour]) node.active = !isTop;
    if (isTop) return;
    this.bar.setNewData(exp, max);
    this.cost.setData(item, needed);
    this.red.active = this.cost.isEnough;
  }

  /** Less than fills the level is poured too. */
  pour(): void {
    const { useNum } = this.source.info();
    if (useNum >= 1) this.source.pour(useNum);
    else this.cost.getMore();
  }
}

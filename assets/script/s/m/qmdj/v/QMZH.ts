import type { Label } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { CURRENT, QMDJM } from '../QMDJM';

const REACHED = '#12a710';
const AHEAD = '#ab9495';

/** The bonus that the current formation's level gives (奇门之魂), beside that of the next. */
export class QMZH extends WinSm {
  static Show(): void {
    UIMgr.I.showWindowFrameSmall<QMZH>({ prefabName: 'p/m/qmdj/QMZH', title: '奇门之魂' });
  }

  fightValue!: ZhanLiNode;
  currDesc!: Label;
  currAttr!: Label;
  nextDesc!: Label;
  nextAttr!: Label;

  override onShow(): void {
    const model = QMDJM.I;
    const { Active, Lev } = model.getQMDJDataCurr();
    const rowOf = (level: number) => model.getQMDJDBCurrLevel(CURRENT, level);
    const percentOf = (level: number) => (rowOf(level)?.AttrPresent ?? 0) / 100;
    const present = rowOf(Lev) ? Lev : Lev + 1;
    const first = rowOf(present + 1) ? present : present - 1;
    const draw = (level: number, desc: Label, attr: Label) => {
      desc.string = `阵法等级达到 ${level} 级`;
      attr.string = `阵法属性: ${percentOf(level)} %`;
      attr.node.color = Active && level <= Lev ? REACHED : AHEAD;
    };
    draw(first, this.currDesc, this.currAttr);
    draw(first + 1, this.nextDesc, this.nextAttr);
    const numFP = Active ? Math.floor((model.getAllAttr().fightValue * percentOf(present)) / 100) : 0;
    this.fightValue.init({ numFP, showType: E_ZhanLiShowType.e_hideBtn + E_ZhanLiShowType.e_hideFpTip });
  }
}

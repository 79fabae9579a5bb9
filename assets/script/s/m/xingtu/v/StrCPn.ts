import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { StarFn } from '../ids';
import type { StarCht } from './StarCht';

type Args = [tab?: number, pos?: number];

/** The window of the super star system. */
export class StrCPn extends WinBig {
  /** `pos` is the position whose popup opens. */
  static Show(tab = 0, pos = 0): void {
    if (!OpenLmtM.CalcLimit(StarFn.chart)) return;
    UIMgr.I.showWindowFrameBig<StrCPn>({ prefabName: 'p/m/xingtu/StrCPn', selectedIndex: tab }, tab, pos);
  }

  chart!: StarCht;

  override init(args: Args): void {
    RedDot.Add(RId.StarRoad_SuperStar, this.winframe.btns[0]);
    this.changeTab(0, args);
  }

  override changeTab(_tab?: number, [, pos]: Args = []): void {
    super.changeTab(0);
    if (pos) this.chart.setDefaultId(pos);
  }

  override checkBtnClick(): boolean {
    return OpenLmtM.isOpen(StarFn.chart);
  }
}

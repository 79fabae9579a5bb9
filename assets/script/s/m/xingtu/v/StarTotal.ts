import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { BuyPrp } from '#s/com/item/BuyPrp';
import type { S2CStarMapLevel } from '#types/proto';
import { STAR_POINTS, STARTYPE } from '../ids';
import { XTM } from '../XTM';
import { XTN } from '../XTN';

/** The levels of all kinds side by side, and the star points. */
export class StarTotal extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/xingtu/StarTotal', GmMgr.I.topUI);
  }

  total!: Label;
  kinds!: Node;
  points!: Label;

  override start(): void {
    this.addE(EId.On_StarMapLevel, this.draw);
    this.addE(EId.On_RoleAttr_Change, this.drawPoints);
    this.drawPoints();
    XTN.I.gStarMapLev();
  }

  getPoints(): void {
    BuyPrp.I.buyPrp(STAR_POINTS);
  }

  private drawPoints(): void {
    const { His_Star_Max: earned, Cost_Star_Num: spent } = RoleM.I.d;
    this.points.string = `星数：可用${earned - spent} / 累计${earned}`;
  }

  private draw({ StarMapInfo }: S2CStarMapLevel): void {
    const sumOf = (gears: typeof StarMapInfo) => gears.reduce((sum, { Level }) => sum + Level, 0);
    const types = [...XTM.I._idxToType, STARTYPE.SUPSTAR];
    this.total.string = `总星级 ${sumOf(StarMapInfo)}`;
    showEach(this.kinds, types, (row, type) => {
      row.need('name', Label).string = XTM.I.getNameByType(type);
      row.need('value', Label).string = `Lv.${sumOf(StarMapInfo.filter(({ Type }) => Type === type))}`;
    });
  }
}

import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { SetGrey } from '#m/uts/sprites';
import { HUNT_GUIDE } from '#s/m/activy/kinds';
import { TempBagM } from '#s/m/bag/TempBagM';
import { TempBagN } from '#s/m/bag/TempBagN';
import { GuideM } from '#s/m/guide/GuideM';
import { HUNT_WAREHOUSE } from '../../ids';
import type { StoreGrid } from '../store/StoreGrid';

const LEAST_CELLS = 35;

/** The warehouse where the prizes of the treasure hunts wait. */
export class TreStg extends CmpBse {
  grid!: StoreGrid;
  btnAll!: Node;

  override start(): void {
    this.addEach([EId.On_TempBag_Data, EId.On_TempBag_GetAll], this.draw);
    this.addE(EId.On_TempBag_GetById, this.ask);
    this.grid.least = LEAST_CELLS;
    this.draw();
    this.ask();
    if (GuideM.I.funcId !== HUNT_GUIDE || !GuideM.I.getTaskS()) return;
    const back = { Node: Views.XBActP.I?.winframe.btn_back, tips: '返回', type: 1, direct: 2, shape: 0 };
    E.I.onE(EId.On_XSYD, [{ Node: this.btnAll, tips: '全部取出', type: 1, direct: 1 }], [back]);
  }

  init(_actId: number): void {}

  take(): void {
    const ids = this.grid.selectItemIds;
    if (ids.length) TempBagN.I.getRwdByIds(HUNT_WAREHOUSE, [...ids]);
    else MsgToast.Show('当前无选中道具');
  }

  takeAll(): void {
    if (TempBagM.I.getItems(HUNT_WAREHOUSE).length) TempBagN.I.cAward(HUNT_WAREHOUSE);
    else MsgToast.Show('当前仓库无可取出道具');
  }

  private ask(whId = HUNT_WAREHOUSE): void {
    if (whId === HUNT_WAREHOUSE) TempBagN.I.cTmpBagInfo(HUNT_WAREHOUSE);
  }

  private draw(): void {
    const items = TempBagM.I.getItems(HUNT_WAREHOUSE);
    this.grid.show(items);
    SetGrey(this.btnAll, items.length === 0);
  }
}

import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { RushM } from '../../RushM';
import { RushN } from '../../RushN';
import type { RushGearItem } from '../../records';
import { CBRSIt } from './CBRSIt';

const ASKS_AT_ONCE = 1;

/** The prizes that a turntable's score unlocks. */
export class CBRuSe extends WinSm<WinFS1> {
  static Show(actId: number, kind = ASKS_AT_ONCE): void {
    UIMgr.I.showWinFSmall1<CBRuSe>({ prefabName: 'p/m/xinFCB/CBRuSe', title: '积分奖励' }, actId, kind);
  }

  list!: List;

  private actId = 0;
  private gears: RushGearItem[] = [];
  /** A claim is pending. */
  private btnStatus = false;

  override onShow([actId, kind]: [number, number]): void {
    this.actId = actId;
    this.addE(EId.On_S2CTurnTabGearPrize, this.ask);
    this.addE(EId.On_S2CTabGearPrizeState, this.draw);
    this.draw();
    if (kind === ASKS_AT_ONCE) this.ask();
  }

  renderLine(item: Node, index: number): void {
    const gear = this.gears[index];
    item.need('', CBRSIt).stData(gear, () => this.claim(gear.id));
  }

  private ask(): void {
    RushN.I.gTabGeN(this.actId);
  }

  private draw(): void {
    this.btnStatus = false;
    this.gears = RushM.I.getTabGearLiWithId(this.actId);
    this.list.numItems = this.gears.length;
  }

  private claim(gearId: number): void {
    if (this.btnStatus) MsgToast.Show('请不要重复点击');
    else this.btnStatus = RushN.I.gGPrice(this.actId, gearId, { refused: () => (this.btnStatus = false) });
  }
}

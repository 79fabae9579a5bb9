import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { HonorCandidate } from '#types/proto';
import { HourFMN } from '../HourFMN';
import { HnApIt } from './HnApIt';

/** The honoured leader picks the member for a position. */
export class HorApt extends WinSm<WinFS1> {
  static Show(pos: number): void {
    UIMgr.I.showWinFSmall1<HorApt>({ prefabName: 'p/m/newAct/honrFm/HorApt', title: '授命' }, pos);
  }

  list!: List;
  noDtTip!: Node;
  pos = 0;

  private candidates: HonorCandidate[] = [];

  override onShow([pos = 0]: [number?]): void {
    this.pos = pos;
    this.addE(EId.On_S2CSectHonorMandatePlayerList, this.draw);
    this.addE(EId.On_S2CSectHonorMandate, () => HourFMN.I.c_MandateList());
    HourFMN.I.c_MandateList();
  }

  renderRow(item: Node, index: number): void {
    item.need('', HnApIt).uptDt(this.candidates[index], this.pos);
  }

  private draw({ Players }: { Players: HonorCandidate[] }): void {
    this.candidates = Players.toSorted((a, b) => b.Territory - a.Territory);
    this.list.numItems = Players.length;
    this.noDtTip.active = !Players.length;
  }
}

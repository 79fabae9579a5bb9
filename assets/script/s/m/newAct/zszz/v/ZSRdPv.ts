import type { Node, Toggle } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { gPrizeByGroupId, gRewardPreview } from '../rules';
import { ZszzM } from '../ZszzM';
import { ZSRdPI } from './ZSRdPI';

const RACE = 0;
const KNOCK_OUT = 1;

/** All prizes of the score race and of the knock-out. */
export class ZSRdPv extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<ZSRdPv>({ prefabName: 'p/m/newAct/zszz/ZSRdPv' });
  }

  toggles: Toggle[] = [];
  list!: List;

  private prizes: { Prize: number; Name: string }[] = [];

  override onShow(): void {
    this.addE(EId.On_SubClose, this.colse);
    const type = ZszzM.I.isTaotai ? KNOCK_OUT : RACE;
    this.toggles[type].isChecked = true;
    this.draw(type);
  }

  choose({ node }: Toggle): void {
    this.draw(Number(node.name));
  }

  renderRow(row: Node, index: number): void {
    const { Prize, Name } = this.prizes[index];
    row.need('', ZSRdPI).stData(gPrizeByGroupId(Prize), Name);
  }

  private draw(type: number): void {
    const { Cfg_ZSScorePrize_Data, Cfg_ZSScoreRankPrize_Data } = Config.I;
    const race = [...rowsOf(Cfg_ZSScorePrize_Data), ...rowsOf(Cfg_ZSScoreRankPrize_Data)];
    this.prizes =
      type === KNOCK_OUT ? gRewardPreview() : race.map(({ Prize, PrizeName }) => ({ Prize, Name: PrizeName }));
    this.list.numItems = this.prizes.length;
    this.list.scrollTo(0, 0);
  }
}

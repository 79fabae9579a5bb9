import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { metOrNot } from '#m/uts/tints';
import { CBRSIt } from '#s/m/xinFCB/v/wheel/CBRSIt';
import { ProtoId } from '#types/proto';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { GREEN, openDialog, say } from '../com/helpers';

/** The rewards of the intimacy levels. */
export class MarInt extends WinSm<WinFS1> {
  static Show(level: number): void {
    openDialog('MarInt', '等级奖励', level);
  }

  list!: List;

  private curLev = 0;
  private listData: ReturnType<MarryM['getIntimacyLevReward']> = [];

  override onShow([level]: [number]): void {
    this.curLev = level;
    this.addE(EId.On_Marry_Intimacy, this.fill);
    this.fill();
  }

  render(item: Node, index: number): void {
    const { cfg_P, status } = this.listData[index];
    const { Level, Prize } = cfg_P;
    const progress = metOrNot(`${this.curLev}/${Level}`, Level <= this.curLev);
    const tit = `<color=#8d4a2c>亲密度达到<color=${GREEN}>${Level}</c>级可领取 (${progress})</color>`;
    const claim = () => {
      if (MarryN.I.isAsking(ProtoId.C2SWeddingIntimacyReward_ID)) say('请不要重复点击');
      else MarryN.I.CSWeddingIntimacyReward(Level);
    };
    item.need('', CBRSIt).stData({ id: Level, tit, ItemList: Prize.split('|'), status }, claim);
  }

  private fill(): void {
    this.listData = MarryM.I.getIntimacyLevReward(this.curLev);
    this.list.numItems = this.listData.length;
  }
}

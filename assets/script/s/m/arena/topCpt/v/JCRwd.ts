import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { RewardM } from '#s/com/model/RewardM';
import { JCRIt } from './JCRIt';

const FORMS = [
  { title: '竞猜大奖', size: { width: 650, height: 849 } },
  { title: '竞技大奖', size: { width: 650, height: 806 } },
];

/** The prizes of the peak contest: type 0 those of its guesses, 1 those of its placings. */
export class JCRwd extends WinSm {
  static Show(type: number): void {
    const btnType = MsgBoxBtnType.Close;
    UIMgr.I.showWindowFrameSmall<JCRwd>({ prefabName: 'p/m/arena/topCpt/JCRwd', btnType, ...FORMS[type] }, type);
  }

  list!: List;
  LaDes!: Label;

  private rows: { Name: string; Prize: number }[] = [];

  override onShow([type]: [number]): void {
    const guesses = Config.I.Cfg_NBAGuessPrize_Data;
    this.rows = type
      ? Config.I.Cfg_NBAFinalPrize_Data
      : guesses.map(({ Name, WinPrize }) => ({ Name, Prize: WinPrize }));
    this.list.numItems = this.rows.length;
    this.LaDes.node.active = !type;
    this.LaDes.string = guesses.length ? `竞猜失败将返还${guesses[0].FailPrize / 100}%的元宝` : '';
  }

  renderRow(item: Node, index: number): void {
    item.need('', JCRIt).setData(this.rows[index].Name, RewardM.I.gReward(this.rows[index].Prize));
  }
}

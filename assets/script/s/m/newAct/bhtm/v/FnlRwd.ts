import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { RuinsReward } from '#types/proto';
import { BHTmM } from '../BHTmM';
import { BHTmN } from '../BHTmN';
import { BHTM } from './BHTM';
import { FnlRIt } from './FnlRIt';

/** The choice of the floor's grand prize. */
export class FnlRwd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<FnlRwd>({ prefabName: 'p/m/newAct/bhtm/FnlRwd', title: '本层大奖' });
  }

  L_ListV!: List;
  N_Choose!: Toggle;
  N_NoData!: Node;

  private Arr_Rewards: readonly RuinsReward[] = [];

  override onShow(): void {
    this.addE(EId.On_BHTM_RuinsPData, this.filter);
    this.addE(EId.On_BHTM_SelReward, this.onChosen);
    this.addE(EId.On_BHTM_ClickReward, this.mark);
    this.addE(EId.On_BHTM_ScreenReward, (rewards) => this.N_Choose.isChecked && this.show(rewards));
    this.filter();
  }

  override onDestroy(): void {
    BHTmM.I.selRewardId = 0;
  }

  /** Ticked, only the prizes that the server picks out are listed. */
  filter(): void {
    if (this.N_Choose.isChecked) BHTmN.I.CSFilterReward(BHTM.I?.actId ?? 0, BHTmM.I.curFloor);
    else this.show(BHTmM.I.PlayerData?.RuinsFloorReward ?? []);
  }

  renderRow(item: Node, index: number): void {
    item.name = `grand${this.Arr_Rewards[index].Id}`;
    item.need('', FnlRIt).setData(this.Arr_Rewards[index], BHTmM.I.selRewardId);
  }

  confirm(): void {
    const { selRewardId, curFloor } = BHTmM.I;
    if (selRewardId) BHTmN.I.CSSelectReward(BHTM.I?.actId ?? 0, curFloor, selRewardId);
    else MsgToast.Show('未选择终极大奖');
  }

  /** A prize that is not listed any more is not chosen either. */
  private show(rewards: readonly RuinsReward[]): void {
    this.Arr_Rewards = rewards;
    this.N_NoData.active = rewards.length === 0;
    const now = BHTmM.I.PlayerData?.SelectItemInfo?.ItemId;
    const isListed = rewards.some(({ Id }) => Id === BHTmM.I.selRewardId);
    const first = rewards.find(({ Id, MaxNum, Num }) => Num < MaxNum && Id !== now);
    this.mark(isListed ? BHTmM.I.selRewardId : (first?.Id ?? 0));
  }

  private mark(itemId: number): void {
    BHTmM.I.selRewardId = itemId;
    this.L_ListV.numItems = this.Arr_Rewards.length;
  }

  private onChosen(): void {
    this.colse();
    E.I.onE(EId.On_BHTM_SelReEnd);
  }
}

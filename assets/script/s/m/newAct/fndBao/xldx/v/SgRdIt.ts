import type { Node, RichText } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { XldxN } from '../XldxN';

export type FloorReward = Row<'Cfg_SeekingDragonPrize_Data'> & {
  /** 1 when it is claimed. */
  State: number;
};

/** A floor's reward. */
export class SgRdIt extends CmpBse {
  ContR!: RichText;
  LevR!: RichText;
  BtnGet!: Node;
  red!: Node;
  HasGet!: Node;
  contNode!: Node;

  claimed: (reward: FloorReward) => void = () => {};

  private itemData: FloorReward | null = null;

  override onLoad(): void {
    this.addE(EId.On_S2CSeDPrize, this.onClaimed);
  }

  setData(row: FloorReward): void {
    const { Floor, Prize, State } = row;
    const reached = RoleM.I.d.SeekingDragonFloor;
    const colour = reached >= Floor ? this.color_g : '#ff4747';
    this.itemData = row;
    this.ContR.string = `<color=#8d4a2c>寻龙点穴达到第</c>${inGreen(Floor)}<color=#8d4a2c>层</c>`;
    this.LevR.string = `${inGreen('（')}<color=${colour}>${reached}</c>${inGreen(`/${Floor}）`)}`;
    ShowItems(this.contNode, Prize);
    this.red.active = !State && reached >= Floor;
    this.BtnGet.active = !State;
    SetGrey(this.BtnGet, reached < Floor);
    this.HasGet.active = State > 0;
  }

  claim(): void {
    const { Id = 0, Floor = 0, State = 0 } = this.itemData ?? {};
    if (RoleM.I.d.SeekingDragonFloor < Floor) MsgToast.Show(`寻龙点穴达到第${Floor}层可领取`);
    else if (State) MsgToast.Show('奖励已领取');
    else XldxN.I.C2SSeekingDragonPrize(Id);
  }

  private onClaimed(id: number): void {
    if (this.itemData?.Id !== id || this.itemData.State) return;
    this.itemData.State = 1;
    this.claimed(this.itemData);
  }
}

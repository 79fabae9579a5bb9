import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { BgItem } from '#s/com/item/BgItem';
import type { RuinsReward } from '#types/proto';
import { BHTmM } from '../BHTmM';

const LEFT = '#8d4a2c';
const GONE = '#ff3e40';

/** One of the floor's grand prizes, with how many are left of it. */
export class FnlRIt extends CmpBse {
  n_Item!: BgItem;
  item_Num!: Label;
  n_Select!: Node;

  private rewardId = 0;
  private haveNum = 0;

  setData({ Id, ItemNum, MaxNum, Num }: RuinsReward, markedId: number): void {
    this.rewardId = Id;
    this.haveNum = MaxNum - Num;
    this.n_Select.active = Id === markedId;
    this.n_Item.fill({ IId: Id, N: ItemNum }, { needLink: false });
    this.item_Num.string = `(${this.haveNum}/${MaxNum})`;
    this.item_Num.node.color = this.haveNum > 0 ? LEFT : GONE;
  }

  pick(): void {
    if (this.haveNum <= 0) MsgToast.Show('当前大奖已全部获得');
    else if (this.n_Select.active) return;
    else if (this.rewardId === BHTmM.I.PlayerData?.SelectItemInfo?.ItemId) MsgToast.Show('不能转换相同的大奖');
    else E.I.onE(EId.On_BHTM_ClickReward, this.rewardId);
  }
}

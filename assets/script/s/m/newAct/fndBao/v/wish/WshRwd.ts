import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { WishPrize } from '#types/proto';
import { XBWishM } from '../../XBWishM';
import { XBWishN } from '../../XBWishN';
import { WshRIt } from './WshRIt';
import { showWish, showWishSkills } from './wishes';

/** Chooses the wish: a tap shows the prize with its skills, the button confirms it. */
export class WshRwd extends WinMi {
  static Show(actId: number): void {
    UIMgr.I.showWindowFrameMiddle<WshRwd>({ prefabName: 'p/m/newAct/wishDw/WshRwd', title: '选择心愿' }, actId);
  }

  list!: List;
  figure!: Node;
  wishName!: Label;
  skills!: Node;

  private actId = 0;
  private chosen: WishPrize | undefined;

  private get wishes(): readonly WishPrize[] {
    return XBWishM.I.wishRwdArr[this.actId] ?? [];
  }

  override onShow([actId]: [number]): void {
    this.actId = actId;
    this.addE(EId.On_WishXB_rwdSlt, (wish, from) => from === this.actId && this.mark(wish));
    this.addE(EId.On_S2CGetWishList, this.draw);
    this.addE(EId.On_S2CSelectWishReward, () => this.colse());
    this.addE(EId.On_Bag_Item_Change, () => this.list.updateAll());
    this.draw();
  }

  renderCell(item: Node, index: number): void {
    item.name = `wish${this.wishes[index].Id}`;
    item.need('', WshRIt).setData(this.wishes[index], this.actId, this.chosen?.Id ?? 0);
  }

  confirmWish(): void {
    if (!this.chosen) MsgToast.Show('请选择心愿道具');
    else if (this.chosen.Id === XBWishM.I.dataMap[this.actId]?.WishId) this.colse();
    else XBWishN.I.sltWishRwd(this.actId, this.chosen.Id);
  }

  private draw(): void {
    const first = this.wishes.find(({ Id }) => XBWishM.I.sltCheck(Id, this.actId));
    this.mark(XBWishM.I.chosenWish(this.actId) ?? first);
  }

  private mark(wish: WishPrize | undefined): void {
    this.chosen = wish;
    this.list.numItems = this.wishes.length;
    if (!wish) return;
    showWish(this.figure, wish);
    showWishSkills(this.skills, wish);
    this.wishName.string = Config.I.GetCfgItemName(wish.ItemId);
  }
}

import type { Label, Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { ConstItem } from '#s/m/bag/itemKinds';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { type DevourGroup, taxOf } from './devourRules';
import { OneKTI } from './OneKTI';

const GROUPS_A_REQUEST = 100;

/** Lists the groups of a one-key devour, and sends those that stay ticked. */
export class OneKTn extends WinSm<WinFS1> {
  static Show(groups: DevourGroup[]): void {
    UIMgr.I.showWinFSmall1<OneKTn>({ prefabName: 'p/m/pet/OneKTn', title: '一键吞噬' }, groups);
  }

  SV!: List;
  Itembg!: Sprite;
  CostCount!: Label;

  private curlist: DevourGroup[] = [];
  private total = { ItemId: ConstItem.Coin1 as number, ItemNum: 0 };

  private get ticked(): DevourGroup[] {
    return this.curlist.filter(({ isgou }) => isgou);
  }

  override onShow([groups]: [DevourGroup[]]): void {
    this.curlist = groups;
    this.SV.numItems = groups.length;
    this.ItemS();
  }

  onRenderList(row: Node, index: number): void {
    row.name = `group${index}`;
    row.need('', OneKTI).SetD(this.curlist[index], () => this.ItemS());
  }

  ItemS(): void {
    const taxes = this.ticked.flatMap(({ id }) => taxOf(PetM.I.gPById(id)?.Q ?? 0) ?? []);
    const ItemNum = taxes.reduce((sum, tax) => sum + tax.ItemNum, 0);
    this.total = { ItemId: taxes[0]?.ItemId ?? this.total.ItemId, ItemNum };
    setItemIcon(this.Itembg, this.total.ItemId, true);
    PriceTag.Show(this.CostCount, this.total.ItemId, ItemNum);
  }

  confirm(): void {
    const groups = this.ticked.map(({ id, Pet }) => ({ MainId: id, Ids: Pet.map(({ Id }) => Id) }));
    if (!groups.length) MsgToast.ShowWithColor('请选择要吞噬的宠物');
    else if (ensure({ id: this.total.ItemId, num: this.total.ItemNum }, showSources)) {
      while (groups.length) PetN.I.C2SOneKeyPet2Devour(groups.splice(0, GROUPS_A_REQUEST), Number(groups.length > 0));
      this.colse();
    }
  }
}

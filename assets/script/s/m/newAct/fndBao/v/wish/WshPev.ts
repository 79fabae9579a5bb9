import { type Label, type Node, RichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getDarkNamecolor } from '#m/uts/colors';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { ActM } from '#s/m/activy/ActM';
import { XBWishM } from '../../XBWishM';

type WishRow = Row<'Cfg_ActXunBaoWish'>;

/** All that can be wished for today, with its chance. */
export class WshPev extends CmpBse {
  static show(actId: number): void {
    UIMgr.I.showPrefab('p/m/newAct/wishDw/WshPev', GmMgr.I.defaultUI, (node) => node.need('', WshPev).setData(actId));
  }

  list!: List;
  note!: Label;

  private listData: readonly WishRow[] = [];

  setData(actId: number): void {
    const day = ActM.I().getActUnionStartDay(actId);
    const isOffered = ({ MaxDay, MinDay, OddClient }: WishRow) =>
      !MaxDay || Boolean(OddClient && MinDay <= day && day <= MaxDay);
    this.listData = (Config.I.Cfg_ActXunBaoWish[actId] ?? []).filter(isOffered).sort((a, b) => a.Sort - b.Sort);
    this.list.numItems = this.listData.length;
  }

  renderRow(item: Node, index: number): void {
    const { ItemId, ItemNum, FuncId, OddClient } = this.listData[index];
    const row = Config.I.GetCfgItem(ItemId);
    BgItem.of(item.need('cell'))?.fill({ IId: ItemId, N: ItemNum }, { needName: false });
    item.need('name', RichText).string = `<color=${getDarkNamecolor(row?.Quality ?? 1)}>${row?.Name ?? ''}</c>`;
    item.need('chance', RichText).string = OddClient;
    setSprite(item.need('type').$Sprite, `i/m/newAct/wishDw/${XBWishM.I.getPicName(FuncId)}`);
  }
}

import type { Label, Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showFlatName } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { BarText } from '#s/com/PrgBase';
import type { PrgPro } from '#s/com/PrgPro';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { isWhole, wrapItem } from '#s/m/bag/ItemData_C';
import type { ItemInfo } from '#types/proto';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { soulBase, soulExtras } from '../../dragonAttrs';
import { soulRow } from '../../souls';
import { extrasHint } from '../soul/DrgSCm';
import { DrgTUp } from './DrgTUp';

/** What the level-up page and the devour panel share: the soul as it is and as it would be, and the request. */
export class SoulStatus extends CmpBse {
  n_Item!: BgItem;
  itemName!: Label;
  cur_Lev!: Label;
  nex_Lev!: Label;
  addA_Node!: Node;
  pro_Exp!: PrgPro;
  pro_Text!: Label;
  self_Attr!: AttrBlock;
  add_Attr!: AttrBlock;
  uplv_Desc!: Label;
  skill_Desc!: RichText;

  show(soul: HeldItem, gained: number): void {
    const model = DragonM.I;
    const { IId, Lev, Exp, TotalExp } = soul.itemData;
    const curve = model.gGoalSoulQua(soul);
    const isFull = Lev >= model.gQualMaxLv(IId);
    const reached = Math.max(Lev, model.gQuaLvByExp(curve, TotalExp + gained) - 1);
    const price = model.gUpLvNeedExp(isFull ? Lev : Math.max(reached, Lev + 1), curve);
    this.n_Item.fill({ IId }, { needName: false, needLink: false });
    showFlatName(soul.cfg_Item.Name, this.itemName, soul.cfg_Item.Quality);
    this.cur_Lev.string = `${Lev}级`;
    this.nex_Lev.string = `${reached}级`;
    this.addA_Node.active = !isFull && gained > 0;
    this.pro_Exp.setNewData(isFull ? price : Exp + gained, price, BarText.None);
    this.pro_Text.string = isFull ? '已满级' : `${Exp + gained}/${price}`;
    this.self_Attr.show(soulBase(soul, Lev), soulBase(soul, reached));
    this.add_Attr.show(soulExtras(soul));
    this.add_Attr.node.active = soul.itemData.Attr.length > 0;
    this.uplv_Desc.string = isFull ? '' : extrasHint(soul);
    this.skill_Desc.string = model.gSkillDesc(soulRow(soul)?.SkillId ?? 0, reached);
  }

  /** Tells the player what is missing, or else asks `go` to let the request out. */
  merge(
    soul: HeldItem | null,
    items: ItemInfo[],
    soulIds: string[],
    done: () => void,
    go = (send: () => void) => send(),
  ): void {
    if (!soul) MsgToast.Show('请选择要升级的龙魂');
    else if (items.length + soulIds.length === 0) MsgToast.Show('请选择要吞噬的龙魂');
    else {
      const { Id } = soul.itemData;
      // The bag rewrites its record in place.
      const before = wrapItem(soul.itemData);
      const onMerged = (hasRisen: boolean) => {
        const raised = BagM.I.getItemDataById(Id);
        if (this.isValid) done();
        if (hasRisen && raised && isWhole(before)) DrgTUp.Show(before, raised);
      };
      go(() => DragonN.I.CSSLSoulHeCheng(Id, items, soulIds, onMerged));
    }
  }
}

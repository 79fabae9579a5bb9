import type { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { BagM } from '#s/m/bag/BagM';
import { WORN } from '#s/m/bag/itemKinds';
import { BgItem } from '../BgItem';
import { setItemIcon } from '../itemIcon';
import { showShimmer } from '../shimmer';

const GOLD = { quality: 6, flash: 4, tier: 3 };

/** An item's icon in its border: the light sibling of the item cell. */
export class ItmMin extends CmpBse {
  static Show(parent: Node, itemId: number, instanceId = ''): void {
    const callFunc = (node: Node) => {
      node.name = 'newNode';
      node.need('', ItmMin).SetData(itemId, instanceId);
    };
    UIMgr.I.createUi({ prefabName: 'p/com/bag/ItmMin', parent, callFunc });
  }

  /** Refills the icon that the parent has, if it has one. */
  static Show1(parent: Node, itemId: number): void {
    const [shown] = parent.getComponentsInChildren(ItmMin);
    if (shown) shown.SetData(itemId);
    else ItmMin.Show(parent, itemId);
  }

  icon!: Sprite;
  border!: Sprite;
  /** The cast soul of a worn piece. */
  micon!: Sprite;
  shimmer!: Node;

  SetData(itemId: number, instanceId = ''): void {
    const { Quality = 0, Flash_Quality = 0, EquipPart = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    const held = BagM.I.getItemDataById(instanceId);
    const isGold = !!held && BagM.I.isQualityJin(GOLD.tier, held.itemData);
    const soul = held?.itemData.Pos === WORN && BgItem.imgZhunhun[(RoleM.I.dicZhLvInfo[EquipPart]?.MingHunID ?? 0) - 1];
    setItemIcon(this.icon, itemId);
    setSprite(this.border, getBorderImg(isGold ? GOLD.quality : Quality));
    this.micon.node.active = Boolean(soul);
    if (soul) setSprite(this.micon, `i/m/eqpDev/${soul}`);
    showShimmer(this.shimmer, isGold ? GOLD.flash : Flash_Quality);
    if (held) this.ChangeIconGlod(EquipPart);
  }

  ChangeIconGlod(part: number): void {
    if (RoleM.I.EquipDuJins[part]?.DuJinLevel) setSprite(this.border, getBorderImg(GOLD.quality));
  }
}

import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { isWorn } from '#s/m/bag/BagStore';
import type { IdSet } from '#s/m/bag/events';
import { EquipType, ItemType } from '#s/m/bag/itemKinds';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';

/** The `Type` of the items that are opened in a panel of their own. */
export const HAS_OWN_PANEL = 21;

const held = (instanceId = '') => BagM.I.getItemDataById(instanceId);
/** The player may have put on something better meanwhile. */
const isStillBetter = (instanceId: string) => BagM.I.rules.isBetterEquip(instanceId);

function isUsable({ cfg_Item: row }: HeldItem): boolean {
  if (row.Type === ItemType.Equipment) return row.EquipType !== EquipType.Relic && row.Level <= RoleM.I.d.Level;
  return BagM.I.rules.canUse(row.Id) && !(row.Type === HAS_OWN_PANEL && ShenYM.I.isShow);
}

/** The queues of the two quick tips, as instance ids. */
export class AmeM extends ModBse {
  static get I(): AmeM {
    return single(AmeM);
  }

  _eqpPool: string[] = [];
  _itemPool: string[] = [];

  AddItem(instanceIds: IdSet): void {
    for (const id of Object.keys(instanceIds)) {
      const item = held(id);
      if (!item?.cfg_Item.IsFastShow || isWorn(item) || !isUsable(item)) continue;
      if (item.cfg_Item.Type === ItemType.Equipment) this.addPiece(item);
      else if (!this._itemPool.includes(id)) this._itemPool.push(id);
    }
  }

  curEqp(): HeldItem | null {
    this._eqpPool = this._eqpPool.filter(isStillBetter);
    return held(this._eqpPool[0]);
  }

  curItm(): HeldItem | null {
    this._itemPool = this._itemPool.filter(held);
    return held(this._itemPool[0]);
  }

  /** Empties the queue of gear. */
  takePieces(): HeldItem[] {
    return this._eqpPool
      .splice(0)
      .filter(isStillBetter)
      .flatMap((id) => held(id) ?? []);
  }

  remCur(): boolean {
    this._eqpPool.shift();
    return this._eqpPool.length > 0;
  }

  remCurItem(): boolean {
    this._itemPool.shift();
    return this._itemPool.length > 0;
  }

  /** One of each kind and slot. */
  private addPiece({ itemData, cfg_Item, BaseFightValue }: HeldItem): void {
    if (!isStillBetter(itemData.Id)) return;
    const at = this._eqpPool.findIndex((id) => {
      const other = held(id)?.cfg_Item;
      return other?.ObjType === cfg_Item.ObjType && other.EquipPart === cfg_Item.EquipPart;
    });
    if (at < 0) this._eqpPool.push(itemData.Id);
    else if ((held(this._eqpPool[at])?.BaseFightValue ?? 0) < BaseFightValue) this._eqpPool[at] = itemData.Id;
  }
}

import { ownStorage } from '#m/mgr/ownStorage';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { isWorn } from '#s/m/bag/BagStore';
import type { IdSet } from '#s/m/bag/events';
import { EquipType, ItemType } from '#s/m/bag/itemKinds';
import { canWear } from '#s/m/bag/rules';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';

/** The `Type` of the items that are opened in a panel of their own. */
export const HAS_OWN_PANEL = 21;
const UNANSWERED = 'quickTips';

const held = (instanceId: string) => BagM.I.getItemDataById(instanceId);
const gainOf = ({ itemData }: HeldItem) => BagM.I.rules.compareFightValue2Equiped(itemData.Id);
const isSameSlot = ({ cfg_Item: a }: HeldItem, b: HeldItem | null) =>
  a.ObjType === b?.cfg_Item.ObjType && a.EquipPart === b.cfg_Item.EquipPart;

function isUsable({ cfg_Item: row }: HeldItem): boolean {
  if (row.Type === ItemType.Equipment)
    return row.EquipType !== EquipType.Relic && canWear(row.Level, RoleM.I.getSLevel());
  return BagM.I.rules.canUse(row.Id) && !(row.Type === HAS_OWN_PANEL && ShenYM.I.isShow);
}

/** The queues of the two quick tips, as instance ids. */
export class AmeM extends ModBse {
  static get I(): AmeM {
    return single(AmeM);
  }

  _eqpPool: string[] = [];
  _itemPool: string[] = [];
  /** Asked to be worn, but the request may be lost with the line. */
  private sent: string[] = [];
  private hasTakenUp = false;

  /** Offers again what a lost line or a reload has left unanswered. */
  takeUp(): void {
    if (this.hasTakenUp) return;
    this.hasTakenUp = true;
    const unanswered = ownStorage.getJson<unknown>(UNANSWERED);
    this.AddItem(Object.fromEntries(Array.isArray(unanswered) ? unanswered.map((id) => [id, true]) : []));
  }

  AddItem(instanceIds: IdSet): void {
    for (const id of Object.keys(instanceIds)) {
      const item = held(id);
      if (!item?.cfg_Item.IsFastShow || isWorn(item) || !isUsable(item)) continue;
      if (item.cfg_Item.Type === ItemType.Equipment) this.addPiece(item);
      else if (!this._itemPool.includes(id)) this._itemPool.push(id);
    }
    this.note();
  }

  /** Adds what has lain in the bag until the role reached its level. */
  addGrownInto(levelBefore: number): void {
    const pieces = Object.values(BagM.I.equipedPlayer.un);
    const grownInto = pieces.filter(({ cfg_Item }) => !canWear(cfg_Item.Level, levelBefore));
    this.AddItem(Object.fromEntries(grownInto.map(({ itemData }) => [itemData.Id, true])));
  }

  curEqp(): HeldItem | null {
    return this.pieces()[0] ?? null;
  }

  /** Only those that still make the role stronger: the player may have put on something better meanwhile. */
  pieces(): HeldItem[] {
    const pieces = BagM.I.rules.betterTogether(this._eqpPool);
    this._eqpPool = pieces.map(({ itemData }) => itemData.Id);
    return pieces;
  }

  curItm(): HeldItem | null {
    this._itemPool = this._itemPool.filter(held);
    return held(this._itemPool[0] ?? '');
  }

  /** Empties the queue of gear. */
  takePieces(): HeldItem[] {
    const pieces = this.pieces();
    this.sent.push(...this._eqpPool.splice(0));
    return pieces;
  }

  remCur(): boolean {
    this._eqpPool.shift();
    this.note();
    return this._eqpPool.length > 0;
  }

  remCurItem(): boolean {
    this._itemPool.shift();
    this.note();
    return this._itemPool.length > 0;
  }

  private note(): void {
    if (!this.hasTakenUp) return;
    this.sent = this.sent.filter((id) => BagM.I.rules.isBetterEquip(id));
    ownStorage.setJson(UNANSWERED, [...this._itemPool, ...this._eqpPool, ...this.sent]);
  }

  /** What has lain in the bag and is better still is offered in place of the new piece. */
  private addPiece(arrived: HeldItem): void {
    if (!BagM.I.rules.isBetterEquip(arrived.itemData.Id)) return;
    const piece = this.bestOfPart(arrived);
    const { Id } = piece.itemData;
    const rival = this.pieces().find((pooled) => isSameSlot(piece, pooled));
    if (!rival) this._eqpPool.push(Id);
    else if (gainOf(rival) < gainOf(piece)) this._eqpPool[this._eqpPool.indexOf(rival.itemData.Id)] = Id;
  }

  private bestOfPart(arrived: HeldItem): HeldItem {
    const { ObjType, EquipPart } = arrived.cfg_Item;
    return BagM.I.getItemDataByUnequiped(ObjType, EquipPart)
      .filter((piece) => piece.cfg_Item.IsFastShow && isUsable(piece))
      .reduce((best, piece) => (gainOf(piece) > gainOf(best) ? piece : best), arrived);
  }
}

import { Config, type Keyed } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import { AttrModel } from '#s/com/attr/AttrModel';
import { toastGain } from '#s/com/item/gainToasts';
import type { Owner } from '#s/com/item/ItemDataDetail';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import { PARTS } from '#s/m/eqpDev/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import type { BagChange, EquipDuJin, EquipShenDuanInfo, ItemData, S2CRoleBag, Sent } from '#types/proto';
import { BagRules, type WornItems } from './BagRules';
import { BagStore } from './BagStore';
import type { IdSet } from './events';
import type { HeldItem, ItemData_C } from './ItemData_C';
import { BagFn } from './ids';
import { ChangeCode, EquipType, ItemType, SKIN_DETAILS, WORN } from './itemKinds';
import { ownedUnlocks } from './ownedUnlocks';

export { type HeldItem, ItemData_C } from './ItemData_C';
export { ConstItem, ShowSrc } from './itemKinds';

/** The cell sources that show a piece as it will be. */
const GILDING_PREVIEW = 7;
const FORGE_PREVIEW = 11;
const TOASTS_AT_ONCE = 6;
const TOAST_PAUSE_SECONDS = 0.1;

/** The bag: everything that the role owns as items, kept in step with the server. */
export class BagM extends BagStore {
  static get I(): BagM {
    return single(BagM);
  }

  readonly rules = new BagRules(this);
  /** How many pieces of equipment fit. */
  Size = 0;
  /** 1 while equipment is smelted by itself. */
  Auto = 0;
  bagData: Sent<S2CRoleBag> | null = null;
  /** Gains that wait for their toast; `N` is the count gained. */
  flyItems: ItemData[] = [];
  _isFly = false;
  _bagInitEnd = false;
  /** The changes that came before the bag was whole. */
  _bagChangeData: BagChange[] = [];
  bShowBagSkip = false;

  private readonly newInstances = new Set<string>();

  override onDrop(): void {
    this.flyItems = [];
  }

  /** Takes one message of the whole bag: `reset` is 1 for the first, `initEnd` for the last. */
  setRoleBag(bag: Sent<S2CRoleBag>, reset = 0, initEnd = 0): void {
    this.Size = bag.Size ?? 0;
    this.Auto = bag.Auto ?? 0;
    this.bagData = bag;
    if (reset === 1) this.empty();
    if (bag.Items) {
      const itemIds: IdSet = {};
      for (const item of bag.Items) {
        const filed = this.setItem(item, ChangeCode.New);
        if (filed) itemIds[filed.iid] = true;
      }
      E.I.onE(EId.On_Bag_Item_Change, itemIds);
      E.I.onE(EId.On_Bag_Equip_Change);
    }
    this._bagInitEnd = initEnd === 1;
    if (this._bagInitEnd && this._bagChangeData.length > 0) this.setBagChange(this._bagChangeData.splice(0));
    this.uptEquSlt();
  }

  /** Applies changes, and rewrites each: `T` becomes the effective code and `N` the count gained. */
  setBagChange(changes: readonly BagChange[]): void {
    if (!this._bagInitEnd) {
      this._bagChangeData.push(...changes);
      return;
    }
    const itemIds: IdSet = {};
    const added: IdSet = {};
    let touchesEquipment = false;
    for (const change of changes) {
      const { Item } = change;
      const typeBefore = Item && this.getItemDataById(Item.Id)?.cfg_Item.Type;
      const filed = Item && this.setItem(Item, change.T);
      if (!Item || !filed) continue;
      const type = this.getItemDataById(Item.Id)?.cfg_Item.Type ?? typeBefore;
      itemIds[filed.iid] = true;
      change.T = filed.t;
      Item.N = filed.n;
      touchesEquipment ||= type === ItemType.Equipment;
      if (filed.t === ChangeCode.Removed) continue;
      if (filed.t === ChangeCode.New) this.addNew(Item.Id);
      if (filed.t === ChangeCode.New || (type !== ItemType.Gem && type !== ItemType.Rune)) added[Item.Id] = true;
      if (this.rules.redSLi.includes(filed.iid)) this.rules.jlBagRedS = true;
    }
    E.I.onE(EId.On_Bag_Item_Change, itemIds);
    E.I.onE(EId.On_Bag_Item_Add_Id, added);
    if (touchesEquipment) E.I.onE(EId.On_Bag_Equip_Change);
  }

  /** `kind` is the `EquipType` of a side bag. */
  setSize(size: number, kind = 0): void {
    const field = kind === EquipType.Beast ? 'BeastSize' : kind === EquipType.Zorvan ? 'ZorvanSize' : 'Size';
    if (field === 'Size') this.Size = size;
    this.bagData = { ...this.bagData, [field]: size };
    this.uptEquSlt();
  }

  /** The fight value that is shown for an item. */
  getFvByItemData_C({ cfg_Item: row, BaseFightValue }: ItemData_C): number {
    const skin = row && SKIN_DETAILS.includes(row.DetailType) ? GradeM.I.getSkinInfoById(row.DetailId) : null;
    return skin?.cfg ? skin.fightValue : BaseFightValue;
  }

  // What refining, strengthening and gems add to a piece; `worn` is given for another player.

  gStarFV(record: ItemData_C, worn?: WornItems): number {
    return EqDevM.I.refine.gStarFV(record, worn);
  }

  gSthFV(record: ItemData_C, worn?: WornItems): number {
    return EqDevM.I.strength.gSthFV(record, worn);
  }

  gBSFV(part: number, worn?: WornItems): number {
    return EqDevM.I.gems.gBSFV(part, worn);
  }

  /** The ten parts share the refining suit evenly. */
  gSuitFV(record: ItemData_C, worn?: WornItems): number {
    const [tier, suit] = EqDevM.I.refine.starSuit(worn);
    if (tier <= 0 || !EqDevM.I.isDeveloped(record)) return 0;
    return Math.floor(AttrModel.GetAttribute(suit.Attr).fightValue / PARTS.length);
  }

  /** A piece with all that is developed on its part. The two flags preview the next gilding and the first forging. */
  gEqpFV(record: ItemData_C, other: Owner, nextGilding = false, forgePreview = false): number {
    const forge = EqDevM.I;
    const part = record.cfg_Item?.EquipPart ?? 0;
    const worn = other?.eqpPos;
    const gilded = (other ?? RoleM.I).EquipDuJins[part]?.DuJinLevel ?? 0;
    const gilding = gilded + Number(nextGilding && gilded < Config.I.Cfg_Equip_DuJin_Cost_Data.length);
    const { Level = 0, Grade = 0 } = (other ? other.EquipShenDuan[part] : forge.divine.divineOf(part)) ?? {};
    const forged = Level > 0 || Grade > 0 ? forge.divine.gSDAttr(part, Level, Grade, true, other !== null) : undefined;
    return [
      record.attr?.fightValue,
      record.additionAttrEx?.fightValue,
      this.gStarFV(record, worn),
      this.gSthFV(record, worn),
      this.gSuitFV(record, worn),
      this.gBSFV(part, worn),
      forge.wash.gRfnFV(part, worn),
      gilding > 0 ? AttrModel.GetAttribute(forge.gild.getDjinAtt(part, gilding)?.AttrId ?? 0).fightValue : 0,
      (forgePreview ? forge.divine.gSDAttr(part, 1, 0, true, false) : forged)?.fightValue,
    ].reduce<number>((sum, value = 0) => sum + value, 0);
  }

  /** Of an item that unlocks something: how many are held, else how many of that thing are owned. */
  isActiveByItem(itemId: number): number {
    const row = Config.I.GetCfgItem(itemId);
    const owned = row && ownedUnlocks(row);
    return owned === undefined ? 0 : this.getNumByIId(itemId) || owned;
  }

  /** The tier of the refining suit, 0 for none, and its row or that of the first. */
  starSuit() {
    return EqDevM.I.refine.starSuit();
  }

  /** Whether a piece counts as gold: it is worn on a gilded part. `gildings` is given for another player. */
  isQualityJin(kind: number, item: ItemData, gildings?: Keyed<EquipDuJin>): boolean {
    const part = this.wornPart(item, !gildings);
    return part > 0 && (kind === GILDING_PREVIEW || ((gildings ?? RoleM.I.EquipDuJins)[part]?.DuJinLevel ?? 0) > 0);
  }

  /** Whether it counts as rainbow: it is worn on a divinely forged part. `forged` is given for another player. */
  isQualityCai(kind: number, item: ItemData, forged?: Keyed<EquipShenDuanInfo> | null): boolean {
    const part = this.wornPart(item, !forged);
    return (
      part > 0 &&
      (kind === FORGE_PREVIEW || ((forged ? forged[part] : EqDevM.I.divine.sSDLvinfo(part))?.Level ?? 0) > 0)
    );
  }

  /** 0 unless it is a worn piece of a role. */
  private wornPart(item: ItemData, isOwn: boolean): number {
    const { Pos, IId = 0 } = (isOwn ? this.getItemDataById(item.Id)?.itemData : item) ?? {};
    const row = Config.I.GetCfgItem(IId);
    return Pos === WORN && row?.ObjType === FuncType.RoleEquip ? row.EquipPart : 0;
  }

  /** Whether the bag has something better for the part that could be worn now. */
  betterEquip(line: number, part: number): boolean {
    return this.getItemDataByCanEquiped(line, part).some(({ itemData }) => this.rules.isBetterEquip(itemData.Id));
  }

  /** Whether one key has something for the role to put on. */
  hasBetterGear(): boolean {
    return EQUIPMENT_PARTS.some((part) => this.betterEquip(FuncType.RoleEquip, part));
  }

  getItemDataByCanEquiped(line: number, part: number): HeldItem[] {
    const level = line === FuncType.RoleEquip ? RoleM.I.d.Level : (GradeM.I.getUserGrade(line)?.L ?? 0);
    return this.getItemDataByUnequiped(line, part).filter(({ cfg_Item }) => cfg_Item.Level <= level);
  }

  addNew(instanceId: string): void {
    this.newInstances.add(instanceId);
  }

  /** Gained since the player last left the bag. */
  isNew(instanceId: string): boolean {
    return this.newInstances.has(instanceId);
  }

  clearAllNew(): void {
    this.newInstances.clear();
    this.rules.jlBagRedS = false;
  }

  /** The unworn pieces of the role, which are what takes room. */
  getBagEquipCount(): number {
    return Object.keys(this.equipedPlayer.un).length;
  }

  /** Only equipment has a limit. A bag that has not arrived is not full. */
  getBagIsFull(kind: number = ItemType.Equipment): boolean {
    return kind === ItemType.Equipment && this.Size > 0 && this.getBagEquipCount() >= this.Size;
  }

  /** Like `getBagIsFull`, and tells the player. */
  checkEqpFull(): boolean {
    const isFull = this.getBagIsFull();
    if (isFull) this.BagSkip();
    return isFull;
  }

  /** The box that offers smelting. */
  BagSkip(bag = '背包'): void {
    if (this.bShowBagSkip) return;
    this.bShowBagSkip = true;
    const options = {
      btnType: MsgBoxBtnType.Close_Cancel_Confirm,
      btnConfirm: { text: '确定', func: () => Link.I.To(BagFn.smelt) },
    };
    // However it ends: a tap on the veil or a fight also takes the box away.
    MsgBox.Show(`<color=#8D5D2C>${bag}已满，是否前往熔炼？</c>`, options, '', (box) => {
      box.onDestroy = () => {
        this.bShowBagSkip = false;
      };
    });
  }

  /** Shows the waiting toasts, a few at a time. */
  actFly(): void {
    this._isFly = this.flyItems.length > 0;
    if (!this._isFly) return;
    TaskQueue.I.addTask(() => this.actFly(), TOAST_PAUSE_SECONDS);
    for (const gain of this.flyItems.splice(0, TOASTS_AT_ONCE)) toastGain(gain, this.getItemDataById(gain.Id));
  }

  private uptEquSlt(): void {
    E.I.onE(EId.On_Bag_Size_Change);
  }
}

/** How many of an item or a currency the role has. */
export const held = (itemId = 0): number => BagM.I.getNumByIId(itemId);

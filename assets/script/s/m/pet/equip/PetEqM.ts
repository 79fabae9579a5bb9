import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { ownStorage } from '#m/mgr/ownStorage';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { Attr, Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { attrKey } from '#s/com/attr/attrKinds';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import type { IntAttr, ItemData, Pet2 } from '#types/proto';
import { PetAttrPerType } from '../ids';
import { OwnedPets } from '../OwnedPets';
import { NO_ATTRS, type PetAttrs } from '../PetFormulas';
import type { Master, SuitRow } from './EquipFormulas';
import { type EquipTab, ForgeKind, PART_NAMES, PARTS, PetEquipFn, SHARE_KEYS } from './ids';
import { PetEqIndex } from './PetEqIndex';

/** Orange. From here on suits matter more than fight value, so no other piece is proposed. */
export const KEPT_QUALITY = 4;

const isPetEquipment = ({ cfg_Item }: HeldItem) => cfg_Item.ObjType === FuncType.PetEquip;
const petOf = (petId: string) => OwnedPets.I.byId.get(petId);
const RESOLVED = 'petEquipResolve';

/** Pet equipment: who wears what, what is better, and what it all gives. The pieces lie in the bag. */
export class PetEqM extends ModBse {
  static get I(): PetEqM {
    return single(PetEqM);
  }

  /** The piece that the next jump to the forge is to preselect. */
  LinkToItemId = '';

  readonly formulas = OwnedPets.I.equipment;
  readonly getCanActiveSuitQuality = this.formulas.jointQuality;
  readonly getStarUpConfig = this.formulas.starRow;
  readonly getQualityUpConfig = this.formulas.qualityRow;

  // Pieces

  getEquipByOnlyItemId(id: string): HeldItem | undefined {
    return BagM.I.equipedPet.on[id] ?? BagM.I.equipedPet.un[id];
  }

  wornBy(pet: Pet2 | undefined): ItemData[] {
    return pet?.Equips.flatMap((id) => this.getEquipByOnlyItemId(id)?.itemData ?? []) ?? [];
  }

  getEquipsByPetId(petId: string): HeldItem[] {
    return petOf(petId)?.Equips.flatMap((id) => this.getEquipByOnlyItemId(id) ?? []) ?? [];
  }

  getEquipByPetIdAndPart(petId: string, part: number): HeldItem | undefined {
    return this.getEquipsByPetId(petId).find(({ cfg_Item }) => cfg_Item.EquipPart === part);
  }

  getUnEquipByPart(part: number): HeldItem[] {
    return this.unworn.filter(({ cfg_Item }) => cfg_Item.EquipPart === part);
  }

  getItemDataPartsByUnequiped(): Record<number, HeldItem[]> {
    return Object.fromEntries(PARTS.map((part) => [part, this.getUnEquipByPart(part)]));
  }

  /** Worn or not. */
  getOwnEquipsByQualityStar(...by: [part: number] | [quality: number, star: number]): HeldItem[] {
    return [...Object.values(BagM.I.equipedPet.on), ...this.unworn].filter(({ cfg_Item, itemData }) =>
      by.length === 1 ? cfg_Item.EquipPart === by[0] : cfg_Item.Quality === by[0] && itemData.Star === by[1],
    );
  }

  /** As the lists show them: the worn first, then the best. */
  sorted(pieces: readonly HeldItem[]): HeldItem[] {
    const worth = new Map(pieces.map(({ itemData }) => [itemData, this.getEquipFV(itemData)]));
    return pieces.toSorted(
      ({ itemData: a, cfg_Item: first }, { itemData: b, cfg_Item: second }) =>
        Number(!!b.PetId) - Number(!!a.PetId) ||
        second.Quality - first.Quality ||
        Number(worth.get(b)) - Number(worth.get(a)) ||
        b.IId - a.IId,
    );
  }

  getCanResolveEquips(isSorted = true): HeldItem[] {
    const pieces = this.unworn.filter(({ itemData }) => !itemData.Lock);
    if (!isSorted) return pieces;
    return pieces.sort(
      (a, b) =>
        a.cfg_Item.Quality - b.cfg_Item.Quality ||
        a.cfg_Item.EquipPart - b.cfg_Item.EquipPart ||
        a.itemData.Star - b.itemData.Star,
    );
  }

  isEquipLock(id: string): boolean {
    return !!this.getEquipByOnlyItemId(id)?.itemData.Lock;
  }

  isLockByPart(part: number): boolean {
    return !OpenLmtM.isOpen(FuncType.PetEquip) || RoleM.I.getLevel() < this.formulas.unlockLevel(part);
  }

  getPartName(part: number): string {
    return PART_NAMES[part - 1] ?? '';
  }

  /** A piece goes by its suit. */
  getMakeName(item: ItemData, name = Config.I.GetCfgItem(item.IId)?.Name ?? ''): string {
    return PetEqIndex.I.suitName(item.PESuitId) + name;
  }

  getEquipForgeConfigByKind() {
    return Config.I.Cfg_PetEquip_Forge;
  }

  getResolveQualitys(): number[] {
    const kept = ownStorage.getJson<unknown>(RESOLVED);
    return Array.isArray(kept) ? kept.map(Number) : [];
  }

  setResolveQualitys(qualities: readonly number[]): void {
    ownStorage.setJson(RESOLVED, qualities);
  }

  // Attributes

  getEquipBaseAttr(item: ItemData): Attribute {
    return AttrModel.GetAttrPet(this.formulas.baseAttrId(item));
  }

  getAddFixedAttrData({ Attr: entries }: ItemData): { fix: IntAttr[]; per: IntAttr[] } {
    return {
      fix: entries.filter(({ k }) => !Attribute.checkIsPercent(k)),
      per: entries.filter(({ k }) => Attribute.checkIsPercent(k)),
    };
  }

  getAddPerNumber(entry: IntAttr, master: Master = RoleM.I.d): { v: number } {
    return { v: this.formulas.shareOf(entry, master) };
  }

  /** Percentages count as what they come to. */
  getOneEquipAttr(item: ItemData, master?: Master): Attribute {
    const shares = this.getAddFixedAttrData(item)
      .per.filter(({ k }) => SHARE_KEYS.includes(k))
      .map((entry) => ({ k: SHARE_KEYS.indexOf(entry.k) + 1, ...this.getAddPerNumber(entry, master) }));
    return this.flatAttr(item).add(AttrModel.I.SetAttribute(shares)).mul(1);
  }

  getEquipFV(item: ItemData, master?: Master): number {
    return this.getOneEquipAttr(item, master).fightValue;
  }

  getSuitActiveCfgs(pet: Pet2 | string, items?: readonly ItemData[]): SuitRow[] {
    return this.formulas.activeSuits(items ?? this.wornBy(typeof pet === 'string' ? petOf(pet) : pet));
  }

  getActiveSuitCount({ PetId, PESuitId }: ItemData): number {
    return this.getEquipsByPetId(PetId).filter(({ itemData }) => PESuitId && itemData.PESuitId === PESuitId).length;
  }

  /** By how much the worn pieces raise the pet's base attributes. None does: a suit's ratios raise what levels give. */
  getPetEquipAddPer(_pet: Pet2): PetAttrs {
    return NO_ATTRS;
  }

  getPetBaseAttrNoEquip(pet: Pet2): { v: number }[] {
    return OwnedPets.I.formulas.attrs(pet, PetAttrPerType.NoEquip).map((v) => ({ v }));
  }

  getFixedAttr(pet: Pet2 | undefined, items: readonly ItemData[] = this.wornBy(pet)): Attribute {
    if (!pet) return new Attribute();
    const suits = this.getSuitActiveCfgs(pet, items).map(({ AttrId }) => AttrModel.GetAttrPet(AttrId));
    return Attribute.Sum([...items.map((item) => this.flatAttr(item)), ...suits]).mul(1);
  }

  getEquipAllAttr(pet: Pet2, items?: readonly ItemData[]): Attribute {
    const set = this.getFixedAttr(pet, items);
    this.getPetBaseAttrNoEquip(pet).forEach(({ v }, at) => {
      const gain = [pet.H, pet.A, pet.D][at] - v;
      if (gain <= 0) return;
      set.attrs = [...set.attrs.filter(({ attrType }) => attrType !== at + 1), Attr.of(attrKey(at + 1), gain)];
    });
    set.attrs.sort((a, b) => a.attrType - b.attrType);
    return set;
  }

  // Proposals and badges

  getBestUnEquip(from: number | readonly HeldItem[] | undefined, worn?: HeldItem): string | undefined {
    if (worn && worn.cfg_Item.Quality >= KEPT_QUALITY) return undefined;
    let best: string | undefined;
    let bar = worn ? this.getEquipFV(worn.itemData) : 0;
    for (const { itemData } of typeof from === 'number' ? this.getUnEquipByPart(from) : (from ?? [])) {
      const worth = this.getEquipFV(itemData);
      if (worth > bar) [best, bar] = [itemData.Id, worth];
    }
    return best;
  }

  /** The unworn piece that this pet had better wear in an open part. */
  proposalFor(petId: string, part: number): string | undefined {
    return this.isLockByPart(part) ? undefined : this.getBestUnEquip(part, this.getEquipByPetIdAndPart(petId, part));
  }

  /** The worn parts first. */
  getPetHasBestEquipParts(petId: string, firstOnly = false): number[] {
    const worn = this.getEquipsByPetId(petId).map(({ cfg_Item }) => cfg_Item.EquipPart);
    const parts = [...new Set([...worn, ...PARTS])];
    const isProposed = (part: number) => !!this.proposalFor(petId, part);
    if (!firstOnly) return parts.filter(isProposed);
    const first = parts.find(isProposed);
    return first ? [first] : [];
  }

  canRaise(item: ItemData): boolean {
    return canPay(this.formulas.nextStep(item)?.cost);
  }

  hasStarUpRedDot(pet: Pet2): boolean {
    return pet.B > 0 && OpenLmtM.isOpen(PetEquipFn.petStarUp) && this.wornBy(pet).some((item) => this.canRaise(item));
  }

  /** A fighter has an open part for which there is no piece at all, and one could be forged. */
  hasForgeRedDot(pet: Pet2): boolean {
    const isWanted = (part: number) =>
      !this.isLockByPart(part) && !this.getEquipByPetIdAndPart(pet.Id, part) && !this.getUnEquipByPart(part).length;
    const rows = this.getEquipForgeConfigByKind()[ForgeKind.plain];
    const canForge = (part: number) => {
      const cost = rows?.[part]?.CostList;
      return isWanted(part) && !!cost && canPay(cost);
    };
    return pet.B > 0 && OpenLmtM.isOpen(FuncType.PetDuanZao) && PARTS.some(canForge);
  }

  hasEquipRedDot(pet: Pet2): boolean {
    return this.hasStarUpRedDot(pet) || this.hasForgeRedDot(pet);
  }

  // Windows

  showDuanZao(pet: Pet2, itemId?: string | null, tab?: EquipTab | null): void {
    Views.PetEOp.Show(pet, itemId ?? '', tab ?? undefined);
  }

  showPetECh(targetId: string, quality: number, star: number): void {
    Views.PetECh.Show(targetId, quality, star);
  }

  showPetEReplace(petId: string, part: number): void {
    Views.PetECh.Show(this.getEquipByPetIdAndPart(petId, part)?.itemData.Id ?? '', 0, 0, petId, part);
  }

  private get unworn(): HeldItem[] {
    return Object.values(BagM.I.equipedPet.un).filter(isPetEquipment);
  }

  private flatAttr(item: ItemData): Attribute {
    return this.getEquipBaseAttr(item).add(AttrModel.I.SetAttribute(this.getAddFixedAttrData(item).fix));
  }
}

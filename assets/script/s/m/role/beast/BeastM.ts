import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { Attribute } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BagM, type HeldItem, held, type ItemData_C } from '#s/m/bag/BagM';
import { isWorn } from '#s/m/bag/BagStore';
import { canPay } from '#s/m/bag/costs';
import { StickType } from '#s/m/bag/ids';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { StickM } from '#s/m/bag/StickM';
import type { BeastEquip, SavageBeast } from '#types/proto';
import { BeastInfo, type BeastSkillInfo } from './BeastInfo';
import { AWAKENING, BEAST_PARTS, PIECES_PER_STAR_UP, skillCost, skillSet } from './kinds';
import { attrsAtStar } from './pieceAttrs';

export { BeastInfo };

const times = (attrId: number, factor: number) => new Attribute().copy(AttrModel.GetAttribute(attrId)).mul(factor);

/** The beasts: their pieces, skills and stars, and what can be done for each now. */
export class BeastM extends ModBse {
  static get I(): BeastM {
    return single(BeastM);
  }

  /** The sub-group of the combine tree in which the unlock items are made. */
  static get stickBeatstType(): number {
    return StickType.beastSouls;
  }

  readonly BeastList: Keyed<BeastInfo> = {};
  /** The beast that the page shows. */
  _selBeast = 0;

  private readonly pieceRows: Keyed<ItemRow[]> = {};

  setBeast(record: SavageBeast): void {
    const row = Config.I.Cfg_Beast[record.BeastId];
    if (row) this.BeastList[row.Id] = new BeastInfo(record, row);
    else console.error('config error Config.I.Cfg_Beast id:', record.BeastId);
  }

  gInfo(beastId: number): BeastInfo | undefined {
    return this.BeastList[beastId];
  }

  gList(): number[] {
    return rowsOf(this.BeastList).map(({ id }) => id);
  }

  // Pieces

  /** The rows of its pieces, by part. */
  gEquip(beastId: number): ItemRow[] | undefined {
    const ids = this.gInfo(beastId)?.equipId;
    if (!ids) return undefined;
    this.pieceRows[ids] ??= numbersOf(ids)
      .flatMap((id) => Config.I.GetCfgItem(id) ?? [])
      .sort((a, b) => a.EquipPart - b.EquipPart);
    return this.pieceRows[ids];
  }

  gPartEquip(beastId: number, part: number): number {
    return this.gEquip(beastId)?.find(({ EquipPart }) => EquipPart === part)?.Id ?? 0;
  }

  gPartEquiped(beastId: number, part: number): BeastEquip | undefined {
    return this.gInfo(beastId)?.BeastEquips.find(({ Pos }) => Pos === part);
  }

  gBaseAttr({ cfg_Item, itemData }: ItemData_C): Attribute | undefined {
    return cfg_Item && attrsAtStar(cfg_Item.AttrId, itemData?.Star ?? 0);
  }

  /** The step from a strengthening level, and what that level gives. */
  gImproveCfg(level: number): { isMax: boolean; item: number; num: number; attr: Attribute } {
    const levels = Config.I.Cfg_BeastEquipLevel;
    const { id, num } = String2Item(levels[level + 1]?.NeedItem);
    return { isMax: !levels[level + 1], item: id, num, attr: AttrModel.GetAttribute(levels[level]?.AttrId ?? 0) };
  }

  gEqpMinLv(beastId: number): number {
    const levels = this.gInfo(beastId)?.BeastEquips.map(({ Level }) => Level) ?? [];
    return levels.length > 0 ? Math.min(...levels) : 0;
  }

  /** What the chosen beast's worn pieces give, with their strengthening and skills. */
  getEqpAttr(beastId = this._selBeast): Attribute | undefined {
    const sets = (this.gInfo(beastId)?.BeastEquips ?? []).flatMap(({ ItemId, Star, Level }) => {
      const row = Config.I.GetCfgItem(ItemId);
      if (!row) return [];
      const skill = this.gSkillPart(row.ObjId, row.EquipPart);
      const strengthened = Level > 0 ? this.gImproveCfg(Level).attr : null;
      return [attrsAtStar(row.AttrId, Star), strengthened, skill?.Level ? this.gSkillAdd(skill) : null];
    });
    return sets.length > 0 ? Attribute.Sum(sets) : undefined;
  }

  // Star-up of pieces

  gMaxStar(): number {
    return rowsOf(Config.I.Cfg_BeastEquipStar).at(-1)?.Star ?? 0;
  }

  /** The stars that a piece can be raised to. */
  targetStars(): number[] {
    return rowsOf(Config.I.Cfg_BeastEquipStar).flatMap(({ Star }) => (Star > 1 ? Star : []));
  }

  /** The extra material of a star-up to that star. */
  useItem(star: number): { nItem: number; nNum: number; own: number } {
    const { id, num } = String2Item(Config.I.Cfg_BeastEquipStar[star]?.NeedItem);
    return { nItem: id, nNum: num, own: held(id) };
  }

  /** `nItems` are the instances that may go in, the worn one last. */
  gUpSInf(beastId: number, star: number, part = 1) {
    const tId = this.gPartEquip(beastId, part);
    const nItems = this.piecesOf(tId)
      .filter(({ itemData }) => (BagM.I.rules.gStar(itemData) || 1) === star - 1)
      .sort((a, b) => Number(isWorn(a)) - Number(isWorn(b)))
      .map(({ itemData }) => itemData.Id);
    return { tId, nItems, ...this.useItem(star) };
  }

  /** The next star-up that is possible: of this beast first, and of `star` alone if it is given. `p` counts from 0. */
  gNextUpBeast(beastId: number, star = 0): { b: number; s: number; p: number } | undefined {
    for (const b of star ? [beastId] : [beastId, ...this.gList()]) {
      for (const s of star ? [star] : this.targetStars()) {
        const p = BEAST_PARTS.findIndex((part) => this.rStarUp1(b, s, part));
        if (p >= 0) return { b, s, p };
      }
    }
    return undefined;
  }

  // Skills and the beast's own star

  gSkillPart(beastId: number, part: number): BeastSkillInfo | undefined {
    const row = rowsOf(Config.I.Cfg_BeastSkill).find(({ BeastId, Part }) => BeastId === beastId && Part === part);
    const learnt = this.gInfo(beastId)?.Skills.find(({ SkillId }) => SkillId === row?.SkillId);
    return row && { ...row, Level: learnt?.Level ?? 0 };
  }

  gAwarkSkill(beastId: number): BeastSkillInfo | undefined {
    return this.gSkillPart(beastId, AWAKENING);
  }

  gSkillAdd(skill: BeastSkillInfo): Attribute {
    return AttrModel.GetAttribute(skillSet(skill, skill.Level));
  }

  /** That is so much of its piece's own attributes, in hundredths of a percent. */
  gSkillAddShow({ EquipAttrAddBaseShow, EquipAttrAddShow, Level }: BeastSkillInfo): number {
    return EquipAttrAddBaseShow + EquipAttrAddShow * (Level - 1);
  }

  /** How many of its star item the next star takes; 0 at the top. */
  gStarProp(beastId: number): number {
    return Config.I.Cfg_BeastStar[(this.gInfo(beastId)?.BeastStar ?? 0) + 1]?.Cost ?? 0;
  }

  /** What the beast gives by itself, at its star. */
  ownAttr({ attr, BeastStar }: BeastInfo): Attribute {
    return times(attr, (Config.I.Cfg_BeastStar[BeastStar]?.AttrInc ?? WHOLE) / WHOLE);
  }

  // What can be done now

  rUnlock(beastId: number): boolean {
    const beast = this.gInfo(beastId);
    if (!beast || beast.IsUnlock || RoleM.I.d.Level < beast.condition) return false;
    return !beast.unlockItem || held(beast.unlockItem) > 0;
  }

  /** Whether the bag has a piece for an empty part, or a better one. Without a part, for any. */
  rEquip(beastId: number, part = 0): boolean {
    if (!this.gInfo(beastId)?.IsUnlock) return false;
    if (!part) return BEAST_PARTS.some((each) => this.rEquip(beastId, each));
    const pieces = this.piecesOf(this.gPartEquip(beastId, part));
    const worn = pieces.find(isWorn);
    return pieces.some((piece) => piece !== worn && (!worn || piece.BaseFightValue > worn.BaseFightValue));
  }

  rImprove(beastId: number): boolean {
    const { isMax, item, num } = this.gImproveCfg(this.gEqpMinLv(beastId));
    return Boolean(this.gInfo(beastId)?.BeastEquips.length) && !isMax && canPay({ id: item, num });
  }

  /** A skill works on its part's piece, and so needs one. */
  rSkill(beastId: number, part: number): boolean {
    const skill = this.gPartEquiped(beastId, part) && this.gSkillPart(beastId, part);
    return (
      !!skill && skill.Level < skill.MaxLevel && canPay({ id: skill.NeedItem, num: skillCost(skill, skill.Level) })
    );
  }

  rBeastUp(beastId: number): boolean {
    const beast = this.gInfo(beastId);
    const cost = this.gStarProp(beastId);
    return !!beast?.IsUnlock && cost > 0 && canPay({ id: beast.StarItemId, num: cost });
  }

  rStarUp1(beastId: number, star: number, part: number): boolean {
    const { nItems, nNum, own } = this.gUpSInf(beastId, star, part);
    return nNum <= own && nItems.length >= PIECES_PER_STAR_UP;
  }

  rStarUp2(beastId: number, star: number): boolean {
    return BEAST_PARTS.some((part) => this.rStarUp1(beastId, star, part));
  }

  rStarUp3(beastId: number): boolean {
    return this.targetStars().some((star) => this.rStarUp2(beastId, star));
  }

  hasWork(beastId: number): boolean {
    if (!this.gInfo(beastId)?.IsUnlock) return this.rUnlock(beastId);
    const hasSkillWork = BEAST_PARTS.some((part) => this.rSkill(beastId, part));
    return (
      hasSkillWork || this.rEquip(beastId) || this.rImprove(beastId) || this.rBeastUp(beastId) || this.rStarUp3(beastId)
    );
  }

  // Unlock items

  itemUselessUnlock(itemId: number): boolean {
    return Boolean(this.unlockedBy(itemId)?.IsUnlock);
  }

  /** Another one of this unlock item would serve nothing. Once a sub-group's beasts are all unlocked, it may be made again. */
  itemUseless(itemId: number, subType = 0): boolean {
    const beast = this.unlockedBy(itemId);
    return !!beast && (beast.IsUnlock > 0 || held(itemId) > 0) && !this.itemUselessAdd(subType);
  }

  /** Whether more than one of a sub-group's items may be made at a time. */
  itemUselessAdd(subType: number): boolean {
    const items = StickM.I.getLvC(subType);
    return items.length > 0 && items.every(({ ItemId }) => this.itemUselessUnlock(ItemId));
  }

  private unlockedBy(itemId: number): BeastInfo | undefined {
    return rowsOf(this.BeastList).find(({ unlockItem }) => unlockItem === itemId);
  }

  private piecesOf(itemId: number): HeldItem[] {
    return BagM.I.Items2[itemId] ?? [];
  }
}

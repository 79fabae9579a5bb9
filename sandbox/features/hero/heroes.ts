/** What a player has of heroes and bonds. */
import { FuncType } from '#s/m/grade/FuncType';
import { HERO_PARTS } from '#s/m/hero/ids';
import { gAllStar, type HeroRecord, membersOf, sharesOf } from '#s/m/hero/rules';
import { skinsShare } from '#sandbox/features/growth/skin';
import { type Player, rowsOf, type Share, slice, sumOf, tables, userData } from '#sandbox/services';
import { type EquipData, Msg, ProtoId, type SkinsExtData } from '#types/proto';

export interface Bond {
  Lev: number;
  LevExp: number;
  /**
   * This and `group` start at 0, and skillsOf leaves out a skill of level 0.
   */
  special: number;
  group: number;
}

export const heroes = slice(() => ({
  owned: new Map<number, HeroRecord>(),
  /** By hero. */
  pieces: new Map<number, EquipData[]>(),
  /** Only those whose three heroes are there. */
  bonds: new Map<number, Bond>(),
  /** The achievements that the player has been told of. */
  announced: new Set<number>(),
}));

export const heroOf = (player: Player, heroId: number) => heroes(player).owned.get(heroId);
/**
 * For a hero who is not there the list is a new, empty one, and what is put into it is not kept.
 */
export const piecesOf = (player: Player, heroId: number) => heroes(player).pieces.get(heroId) ?? [];

/**
 * Replaces the record and the slots, so an owned hero would lose his growth and pieces: callers
 * have to check first.
 */
export function giveHero(player: Player, Id: number, grown: Partial<HeroRecord> = {}): void {
  const { owned, pieces, bonds } = heroes(player);
  owned.set(Id, new Msg.HeroDevelopData({ Id, Lev: 1, Star: 1, Quality: tables.Cfg_Hero[Id]?.Quality, ...grown }));
  pieces.set(
    Id,
    HERO_PARTS.map((Pos) => new Msg.EquipData({ Pos })),
  );
  for (const { BondId } of rowsOf(tables.Cfg_HeroBond)) {
    // The new hero is already in `owned` here, so a bond that he completes is found at once.
    const isWhole = membersOf(tables, BondId).every((id) => owned.has(id));
    // A bond that is already there keeps its progress.
    if (isWhole && !bonds.has(BondId)) bonds.set(BondId, { Lev: 1, LevExp: 0, special: 0, group: 0 });
  }
}

/**
 * Without a heroId, or with 0, it sends the pieces of every owned hero.
 */
export function tellPieces(player: Player, heroId?: number): void {
  for (const ObjId of heroId ? [heroId] : heroes(player).owned.keys())
    player.send(ProtoId.S2CEquipInfo_ID, {
      Info: { FuncId: FuncType.Hero, ObjId, EquipData: piecesOf(player, ObjId) },
    });
}

export function achievementsOf(player: Player) {
  // Heroes who are not there drop out of the sum, as flatMap leaves nothing of an empty list.
  const starsOf = (bondId: number) =>
    membersOf(tables, bondId)
      .flatMap((id) => heroOf(player, id) ?? [])
      .reduce((sum, { Quality, Star }) => sum + gAllStar(Quality, Star), 0);
  const { bonds } = heroes(player);
  return rowsOf(tables.Cfg_HeroBondAchieve).filter(
    ({ BondId, Count }) => bonds.has(BondId) && starsOf(BondId) >= Count,
  );
}

/** The saints of a bond's heroes, the furthest first. */
export function saintsOf(player: Player, bondId: number): SkinsExtData[] {
  const members = membersOf(tables, bondId);
  const lines = (userData(player).SkinsExt ?? []) as SkinsExtData[];
  // filter makes a new list, so sorting does not disturb the stored one. Grade goes before level:
  // grade 2 at level 0 stands ahead of grade 1 at level 9.
  return lines
    .filter(({ Id, FuncId }) => FuncId === FuncType.HeroSknExt && members.includes(ownerOfSkin(Id)))
    .sort((a, b) => b.Grade - a.Grade || b.Level - a.Level);
}

export const ownerOfSkin = (skinId: number) => tables.Cfg_Skin_Data[skinId]?.BelongToId ?? 0;

/** Skins count with the other skins. */
export const ownShare = (player: Player, hero: HeroRecord): Share =>
  Object.values(sharesOf(tables, hero, piecesOf(player, hero.Id)));

/** What the hero's page adds up to, with his skins. */
export const heroWorth = (player: Player, hero: HeroRecord): number =>
  sumOf([ownShare(player, hero), skinsShare(player, FuncType.HeroSknExt, hero.Id)]).FightValue;

export function heroShare(player: Player): Share {
  // Each level picks the row of its own table: bond 1 with Lev 6, special 2 and group 2 takes the
  // attributes of `1_6`, `1_2` and `1_2`, besides those of the bond itself.
  const { owned, bonds } = heroes(player);
  return [
    [...owned.values()].map((hero) => ownShare(player, hero)),
    [...bonds].map(([id, { Lev, special, group }]) => [
      tables.Cfg_HeroBond[id]?.AttrId,
      tables.Cfg_HeroBondLevelUp[`${id}_${Lev}`]?.AttrId,
      tables.Cfg_BondSkilLevelUp[`${id}_${special}`]?.AttrId,
      tables.Cfg_HeroGroupSkill[`${id}_${group}`]?.AttrId,
    ]),
    achievementsOf(player).map(({ AttrId }) => AttrId),
  ];
}

import { RoleM } from '#m/mgr/RoleM';
import { CEquipM } from '#s/com/equip/CEquipM';
import { FuncType } from '#s/m/grade/FuncType';
import { shownSkin } from '#s/m/grade/gradeSkins';
import type { SkinsExtData } from '#types/proto';
import { HERO_PARTS } from './ids';
import type { HeroRecord, WornPiece } from './rules';

/** What the hero rules need to know of a player. */
export interface HeroOwner {
  readonly WSGodSkillId: number;
  readonly WSGodCount: number;
  heroOf(heroId: number): HeroRecord | undefined;
  /** 0 for a skin that is not owned. */
  starsOf(skinId: number): number;
  wears(skinId: number, heroId: number): boolean;
  saintOf(skinId: number): SkinsExtData | undefined;
  piecesOf(heroId: number): readonly WornPiece[];
}

/** The own role, whose heroes are those of the map. */
export const ownRole = (heroes: ReadonlyMap<number, HeroRecord>): HeroOwner => ({
  get WSGodSkillId() {
    return RoleM.I.d.Hero_WS_GodSkillId;
  },
  get WSGodCount() {
    return RoleM.I.d.Hero_WS_GodCount;
  },
  heroOf: (heroId) => heroes.get(heroId),
  starsOf: (skinId) => RoleM.I.gSkin(skinId)?.L ?? 0,
  wears: (skinId, heroId) => shownSkin(FuncType.HeroSknExt, heroId) === skinId,
  saintOf: (skinId) => RoleM.I.gUserSkinExtD(skinId, FuncType.HeroSknExt),
  piecesOf: (heroId) => HERO_PARTS.flatMap((part) => CEquipM.I.gPartEquip(part, FuncType.Hero, heroId) ?? []),
});

export interface ViewedHeroes {
  heroSaintData?: { WSGodSkillId: number; WSGodCount: number } | null;
  heroes?: readonly HeroRecord[];
  skins?: readonly { Id: number; L: number; W: number }[];
  saints?: readonly SkinsExtData[];
  /** By hero id. */
  pieces?: Record<number, readonly WornPiece[] | undefined>;
}

/** Another player, from the records that came with his page. */
export function viewedOwner(records: ViewedHeroes): HeroOwner {
  const { heroSaintData, heroes = [], skins = [], saints = [], pieces = {} } = records;
  const skinOf = (skinId: number) => skins.find(({ Id }) => Id === skinId);
  return {
    WSGodSkillId: heroSaintData?.WSGodSkillId ?? 0,
    WSGodCount: heroSaintData?.WSGodCount ?? 0,
    heroOf: (heroId) => heroes.find(({ Id }) => Id === heroId),
    starsOf: (skinId) => skinOf(skinId)?.L ?? 0,
    wears: (skinId) => Boolean(skinOf(skinId)?.W),
    saintOf: (skinId) => saints.find(({ Id }) => Id === skinId),
    piecesOf: (heroId) => pieces[heroId] ?? [],
  };
}

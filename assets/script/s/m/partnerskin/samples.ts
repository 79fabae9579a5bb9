/*
 * Sample openings of the skin windows, each with the query that prepares the player and a function
 * that opens the view. `skinsOf` builds those of the partner window.
 */
import type { Samples, Unopened } from '#m/ui/samples';
import { SkinExtGet } from '#s/com/v/SkinExtGet';
import { FuncType } from '#s/m/grade/FuncType';
import { DeSkin } from '#s/m/grade/v/skins/DeSkin';
import { SkinM } from '#s/m/skin/SkinM';
import { openBig } from '#s/uts/openBig';

const query = { veteran: 1 };
const dressed = { veteran: 1, dressed: 1 };
/**
 * The first gold skin of the type, or undefined if it has none.
 */
const extended = (type: FuncType) => SkinM.I.gGoldSkinLiByType(type)[0];

/** Past the test for the partner, whom the player need not have. */
const skinsOf = (type: FuncType, owner = 0) => ({
  query: dressed,
  // An undefined id is turned into 0 by the defaults in the window's `init`.
  open: () => openBig('p/m/partnerskin/PartnerSkinWin', type, extended(type)?.id, owner),
});

/**
 * Where a sample needs another player, `query` is written after the spread so that it replaces the
 * one from `skinsOf`.
 */
export default {
  MountSkins: skinsOf(FuncType.Horse),
  WingSkins: skinsOf(FuncType.Wing),
  WeaponSkins: skinsOf(FuncType.Weapon),
  TreasureSkins: { ...skinsOf(FuncType.Precious), query },
  WarriorSkin: skinsOf(FuncType.Warrior),
  FairyCxSkin: skinsOf(FuncType.FairyCx),
  YanJaSkin: skinsOf(FuncType.YanJa),
  HeroSkin: skinsOf(FuncType.HeroSknExt, 1),
  DrgnSkin: skinsOf(FuncType.DrgTrain),
  ArtifactSkins: skinsOf(FuncType.FaQi),
  GuardSkins: skinsOf(FuncType.YanJBW),
  DeSkin: { query, open: () => DeSkin.Show(FuncType.Warrior) },
  SkinExtGet: { query: dressed, open: () => SkinExtGet.Show(extended(FuncType.Warrior)) },
} satisfies Samples;

export const unopened: Unopened = {
  'p/m/partnerskin/v/FairyBoySkin': "the fairy boys' own window shows it: `audit -- fayBoy`",
};

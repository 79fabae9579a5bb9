/** The partners beside the pets: whether one of a kind fights for the player, and its figure. */

import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { FairyM } from '#s/m/fairy/FairyM';
import type { FairyEntry, FormRow } from '#s/m/fairy/records';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { gSInfo, shownSkin } from '#s/m/grade/gradeSkins';
import { YanJM } from '#s/m/yanJia/YanJM';

/**
 * What `fights` returns is also the key for redrawing: `BattlePlace` calls `stand` again only when
 * the value differs from the last one.
 */
interface PartnerKind {
  /** Says who of the kind fights, and in which look; 0 or empty for nobody. */
  fights(): number | string;
  /** Adds the figure to the holder: facing the enemy, or shown from the front. */
  stand(holder: Node, inBattle: boolean): void;
}

const { SHOW, LEFT_UP, RIGHT_UP } = ACTION_DIRECT;
const LARGE_FIGURES = 0.8;
const SAINT_FORM_AT = { x: -50, y: 100 };
/**
 * By the order of `shownKids`: the boy stands left and slightly higher, the girl right.
 */
const PAIR_PLACES = [
  { x: -38, y: 6 },
  { x: 38, y: -6 },
];

/**
 * These are the ends of image names, as in `img_chong`. For a kind without an entry `getMaskSpr`
 * leaves the sprite as it was.
 */
export const KIND_MARKS: Keyed<string> = {
  [FuncType.Pet]: 'chong',
  [FuncType.Fairy]: 'xian',
  [FuncType.Warrior]: 'zhan',
  [FuncType.YanJia]: 'yan',
  [FuncType.Hero]: 'ying',
  [FuncType.YIShow]: 'yi',
  [FuncType.FairyBoy]: 'tong',
};

/**
 * Callers chain this with `||`, so a skin that yields 0 or NaN gives way to the partner's own
 * figure.
 */
export const skinFigure = (skinId: number) => Number(gtSkId(Config.I.Cfg_Skin_Data[skinId]?.AnimId ?? 0));

/** Adds a partner's figure to the holder; nothing without a `figure`. */
export function addFigure(
  holder: Node,
  figure: number | undefined,
  facing: number,
  kind = ACTION_RES_TYPE.PET,
  rides = false,
) {
  // This also stops NaN, which `Number(skin?.aId)` gives for a missing skin. Callers must
  // therefore expect undefined instead of an actor.
  if (!figure) return undefined;
  const actor = new AiaCom(figure, kind, facing, rides ? ACTION_TYPE.RIDE_STAND : ACTION_TYPE.STAND);
  holder.addChild(actor);
  return actor;
}

/** A merged fairy goes by the id of her form. */
export function asFairy({ Get_Item, Cfg_Item }: FairyEntry | FairyEntry<FormRow>) {
  const { Name, AnimId, Quality } = Cfg_Item;
  // Only the row of a form has an `Id` of its own, which tells the two shapes apart. Afterwards
  // both are read through `PetAId`.
  return { Get_Item, Cfg_Item: { Name, AnimId, Quality, PetAId: 'Id' in Cfg_Item ? Cfg_Item.Id : Cfg_Item.PetAId } };
}

export type Fairy = ReturnType<typeof asFairy>;

export function fightingFairy(): Fairy | undefined {
  const entry = FairyM.I.getFightFairy();
  return entry ? asFairy(entry) : undefined;
}

/** The skin that a merged fairy wears; 0 for none, and for any other fairy. */
export const fairySkinOf = (fairyId: number) =>
  Config.I.Cfg_PetAMerge_Data[fairyId] ? RoleM.I.d.Show_MergePetA_Skin : 0;

/** The boy, then the girl, as far as the player has them. */
export function shownKids() {
  // An id of 0 means that there is no such kid, so the list holds none, one or two. A kid without
  // a worn skin falls back to the skin of its partner row, and to 0 without a row.
  const { Show_Kid_Boy, Show_Kid_Girl, Show_Fairy_Boy, Show_Fairy_Girl } = RoleM.I.d;
  return [
    { id: Show_Kid_Boy, worn: Show_Fairy_Boy },
    { id: Show_Kid_Girl, worn: Show_Fairy_Girl },
  ]
    .filter(({ id }) => id > 0)
    .map(({ id, worn }) => ({ id, skinId: worn || (Config.I.Cfg_Partner_Data[id]?.SkinId ?? 0) }));
}

/**
 * Pets have no entry: `TePtM` gets their figures from `PetM`. Code that looks up a kind has to
 * allow for a missing one.
 */
export const PARTNER_KINDS: Keyed<PartnerKind> = {
  [FuncType.Fairy]: {
    fights: () => fightingFairy()?.Cfg_Item.PetAId ?? 0,
    stand(holder, inBattle) {
      const { PetAId = 0, AnimId = 0 } = fightingFairy()?.Cfg_Item ?? {};
      // A worn skin goes before the fairy's own figure; only merged fairies can have one here.
      addFigure(holder, skinFigure(fairySkinOf(PetAId)) || AnimId, inBattle ? LEFT_UP : SHOW);
    },
  },
  [FuncType.Warrior]: {
    fights: () => shownSkin(FuncType.Warrior),
    stand(holder, inBattle) {
      const skin = gSInfo(shownSkin(FuncType.Warrior), true);
      // The mount belongs to the battle alone. Elsewhere the 0 makes `addFigure` return undefined,
      // and the god stands instead of riding.
      const mountId = inBattle ? skinFigure(shownSkin(FuncType.WarriorPet)) : 0;
      // The mount has to be made before the god, whose pose depends on whether there is one.
      const mount = addFigure(holder, mountId, LEFT_UP, ACTION_RES_TYPE.HORSE, true);
      const god = addFigure(holder, Number(skin?.aId), inBattle ? LEFT_UP : SHOW, ACTION_RES_TYPE.PET, Boolean(mount));
      if (skin?.cGoldUp && skin.goldCInfo?.Status) GradUI.setMarssoulAni(god, skin.goldCInfo);
      for (const actor of [mount, god]) actor?.setScale(LARGE_FIGURES);
    },
  },
  [FuncType.YanJia]: {
    fights: () => (YanJM.I.gYJActState() ? shownSkin(FuncType.YanJa) : 0),
    stand(holder, inBattle) {
      const { Show_YanJiaId, Show_YanJia_Skin } = RoleM.I.d;
      const figure = skinFigure(Show_YanJia_Skin) || Config.I.Cfg_YanJia_Data[Show_YanJiaId]?.AnimId;
      // In battle the figure is drawn for RIGHT_UP and mirrored by a horizontal scale of -0.8, so
      // it faces left like the other partners; the height stays at 0.8.
      addFigure(holder, figure, inBattle ? RIGHT_UP : SHOW)?.setScale(
        LARGE_FIGURES * (inBattle ? -1 : 1),
        LARGE_FIGURES,
      );
    },
  },
  [FuncType.Hero]: {
    fights: () => RoleM.I.d.Show_HeroId,
    stand(holder, inBattle) {
      GradUI.showHeroAni(RoleM.I.d.Show_HeroId, holder, inBattle ? LEFT_UP : SHOW);
      const { heroBondId, heroGrade } = CfgPse.I.gHeroSknExtResId(RoleM.I.d);
      // Takes the first child for the hero, so the holder must be empty on entry, or an older
      // figure would get the extension. `BattlePlace` clears it beforehand.
      const [hero] = holder.children;
      if (hero instanceof AiaCom) hero.setHeroSknExt(heroBondId, heroGrade, SAINT_FORM_AT);
    },
  },
  [FuncType.YIShow]: {
    fights: () => RoleM.I.d.Show_Alien_Id,
    stand(holder, inBattle) {
      // The cell may list several numbers, of which the first is the figure. Without a row nothing
      // is added.
      addFigure(holder, numbersOf(Config.I.Cfg_Alien[RoleM.I.d.Show_Alien_Id]?.AnimId)[0], inBattle ? LEFT_UP : SHOW);
    },
  },
  [FuncType.FairyBoy]: {
    // Joins ids and skins, so that a change of either redraws the pair: boy 1 in skin 10 and girl
    // 2 in skin 20 give "1:10,2:20". Without kids the text is empty and counts as nobody.
    fights: () =>
      shownKids()
        .map(({ id, skinId }) => `${id}:${skinId}`)
        .join(),
    stand(holder, inBattle) {
      const kids = shownKids();
      for (const [at, { skinId }] of kids.entries()) {
        const kid = addFigure(holder, skinFigure(skinId), inBattle ? LEFT_UP : SHOW);
        GradUI.sSkinExtAni(kid, skinId, FuncType.FairyBoy);
        // Moves the kids apart only when there are two; a single one stays in the middle.
        if (kid && kids.length > 1) Object.assign(kid, PAIR_PLACES[at]);
      }
    },
  },
};

/** The fairy, hero or alien beast of a line-up that a feature keeps itself; 0 for nobody. */
export function partnerWithId(kind: FuncType, id: number): PartnerKind {
  // The worn skin comes first, then the row of a merged fairy, then that of a plain one.
  const fairy = () =>
    skinFigure(fairySkinOf(id)) || (Config.I.Cfg_PetAMerge_Data[id] ?? Config.I.GetPetAInfoById(id))?.AnimId;
  return {
    fights: () => id,
    // Takes no `inBattle`, as these figures face the enemy in either case.
    stand(holder) {
      if (kind === FuncType.Hero) GradUI.showHeroAni(id, holder, LEFT_UP);
      else addFigure(holder, kind === FuncType.Fairy ? fairy() : numbersOf(Config.I.Cfg_Alien[id]?.AnimId)[0], LEFT_UP);
    },
  };
}

/** In the order of the line-up's cards. */
export function fightingKinds(): FuncType[] {
  const { Fairy, Warrior, YanJia, Hero, YIShow, FairyBoy } = FuncType;
  // Both 0 and an empty text drop a kind. The numbers that remain, turned into text, are the unit
  // ids that `hasVacancy` looks for in the line-up.
  return [Fairy, Warrior, YanJia, Hero, YIShow, FairyBoy].filter((kind) => PARTNER_KINDS[kind]?.fights());
}

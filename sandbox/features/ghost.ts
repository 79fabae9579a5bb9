/*
 * Keeps the spirit companions of a player: their levels, pills, weapons, skills and worn pieces,
 * and what these add to strength and battle. Requests for one companion pass through act, which
 * checks that the feature is open, runs the work and, if the work returns 0, sends the whole state
 * and refreshes the strength. The work functions therefore only change the state and return a tag.
 * Worn skins live in the role's attributes instead, so the last ones sent are remembered and
 * compared after each change.
 */
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import type { ShownAttr } from '#s/m/grade/lines';
import { COMPANIONS, PIECES_PER_STAR, SKIN_FORM, SkillOwner } from '#s/m/role/ghost/ids';
import { EQUIPMENT_PARTS, RoleFn } from '#s/m/role/ids';
import { companionInBattle, sendToBattle } from '#sandbox/features/growth/companions';
import { feed } from '#sandbox/features/growth/pills';
import { learntFrom, reachedSteps } from '#sandbox/features/growth/skinSkills';
import { isWorn, itemRow, partOf, piecesOf, wearBest } from '#sandbox/features/growth/wornPieces';
import {
  attrs,
  feature,
  grant,
  type Held,
  isOpen,
  type Learnt,
  type Player,
  pay,
  raise,
  refreshStrength,
  removeItems,
  rowsOf,
  type Share,
  slice,
  sumOf,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { GHOST_ITEM, GHOST_TAG, ghostPiece, ghostPill, ghostSkin, ghostWeaponSkin } from '#table/ghost';
import { type C2SEquipStars, ProtoId } from '#types/proto';

const { Zorvan } = FuncType;

/**
 * A weapon of level 0 is still locked. The skills map the id of a skill row to its level, and a
 * missing entry means 0.
 */
const blank = (id: number) => ({
  id,
  isActive: false,
  level: 0,
  exp: 0,
  pills: 0,
  weapon: 0,
  skills: {} as Record<number, number>,
});
type Spirit = ReturnType<typeof blank>;

/**
 * In told are the worn skins as they were when the client was last informed.
 */
const state = slice(() => ({ spirits: COMPANIONS.map(blank), told: '' }));

/** Nothing for a companion that is not active. */
export const companionLevel = (player: Player, id: number) =>
  state(player).spirits.find((spirit) => spirit.id === id && spirit.isActive)?.level;

/**
 * Undefined past the last level, which is how gainExperience notices the top.
 */
const levelRow = (id: number, level: number) =>
  rowsOf(tables.Cfg_Zorvan_Level_Data).find((row) => row.ZVld === id && row.Level === level);
const skillRows = (id: number) => rowsOf(tables.Cfg_Zorvan_Skill_Data).filter(({ ObjId }) => ObjId === id);
const weaponOf = (id: number) => rowsOf(tables.Cfg_Zorvan_LW_Data).find(({ ZVId }) => ZVId === id);
/**
 * In this table ZVId holds the id of the weapon's row, not that of the companion, so the
 * companion's id goes through weaponOf first.
 */
const weaponLevel = (id: number, level: number) =>
  rowsOf(tables.Cfg_ZV_LW_Level_Data).find((row) => row.ZVId === weaponOf(id)?.Id && row.Level === level);
const starRow = (id: number, star: number) =>
  tables.Cfg_EquipStars_D[`${Zorvan}_${id}`]?.find(({ Star }) => Star === star);
/**
 * A piece without a star counts as one star, so it can be combined to star 2.
 */
const starOf = (piece: Held) => piece.Star || 1;
const wornBy = (player: Player, id: number) => piecesOf(player, Zorvan, id).filter(isWorn);
/**
 * Compares counts only, which relies on no part being worn twice.
 */
const isDressed = (player: Player, id: number) => wornBy(player, id).length === EQUIPMENT_PARTS.length;

const summaryOf = ({ id, level, exp, isActive }: Spirit) => ({
  ObjId: id,
  FuncId: Zorvan,
  Level: level,
  Exp: exp,
  Unlock: Number(isActive),
});

/**
 * The name is put together from line and id, as in Show_ZV2_Skin.
 */
const skinOf = (player: Player, line: 'ZV' | 'LW', id: number) => attrs(player)[`Show_${line}${id}_Skin` as ShownAttr];

/** A worn skin puts skills of its own in the place of the plain ones. */
const skillsOf = (player: Player, { id, skills }: Spirit) =>
  skillRows(id).map(({ Id, SkillId, IsSelf }) => {
    // Skills of the weapon look at the weapon's skin, all others at the companion's. The skin's
    // form then shifts the skill id by a fixed offset, while the level stays with the plain row,
    // so changing skins loses no progress.
    const isInSkin = skinOf(player, IsSelf === SkillOwner.weapon ? 'LW' : 'ZV', id);
    const Level = skills[Id] ?? 0;
    const ZVSkillId = SkillId + (isInSkin ? SKIN_FORM[IsSelf as SkillOwner].offset : 0);
    return { Part: Id, ObjId: id, Level, Unlock: Number(Level > 0), ZVSkillId, IsSelf };
  });

/** Those of the companion in battle. Its transformation strengthens its own skills, and teaches it an art. */
function skillsInBattle(player: Player): Learnt[] {
  const spirit = state(player).spirits.find(({ id }) => id === companionInBattle(player));
  if (!spirit) return [];
  const steps = reachedSteps(player, skinOf(player, 'ZV', spirit.id) ?? 0);
  // The last reached step that names a skill counts. Its first number is dropped and the rest go
  // along with the companion's own skills: "7:8|9" is read as 7, 8 and 9, and more becomes 8 and
  // 9. Skills of the weapon get none of them.
  const [, ...more] = numbersOf(steps.findLast(({ SkillId }) => SkillId)?.SkillId.replaceAll(':', '|'));
  return [
    ...learntFrom(steps.findLast(({ SkillLv }) => SkillLv)?.SkillLv),
    ...skillsOf(player, spirit)
      .filter(({ Level }) => Level > 0)
      .map(({ ZVSkillId, Level, IsSelf }) => ({
        id: ZVSkillId,
        level: Level,
        more: IsSelf === SkillOwner.companion ? more : [],
      })),
  ];
}

/**
 * Builds the full record the client needs. Every part has a slot, a bare one without ids, and
 * skills not yet learnt are listed as locked.
 */
function recordOf(player: Player, spirit: Spirit) {
  const { id, weapon } = spirit;
  const worn = wornBy(player, id);
  const slotOf = (Pos: number) => {
    const piece = worn.find((each) => partOf(each) === Pos);
    return { Pos, ItemId: piece?.IId, SItemId: piece?.Id };
  };
  const skillsBy = (owner: SkillOwner) => skillsOf(player, spirit).filter(({ IsSelf }) => IsSelf === owner);
  return {
    Zorvan: summaryOf(spirit),
    Equips: { FuncId: Zorvan, ObjId: id, EquipData: EQUIPMENT_PARTS.map(slotOf) },
    Skills: skillsBy(SkillOwner.companion),
    LWSkill: skillsBy(SkillOwner.weapon),
    LingWu: { Unlock: Number(weapon > 0), ObjId: weaponOf(id)?.Id, Level: weapon },
    LingDan: { DrugLevel: spirit.pills },
  };
}

function tell(player: Player): void {
  const { spirits } = state(player);
  player.send(ProtoId.S2CZVInfo_ID, {
    ZorvanList: spirits.map((spirit) => recordOf(player, spirit)),
    BattleId: companionInBattle(player),
  });
  // Noted with each sending, so that afterChange does not send the same skins again.
  state(player).told = wornSkins(player);
}

/**
 * Joins two numbers per companion in a fixed order, 0 for no skin, so that a plain comparison of
 * strings finds any change.
 */
const wornSkins = (player: Player) =>
  COMPANIONS.flatMap((id) =>
    [`Show_ZV${id}_Skin`, `Show_LW${id}_Skin`].map((name) => attrs(player)[name as ShownAttr] ?? 0),
  ).join();

/** Does the work for a companion, by default only for an active one, and sends what it changed. */
function act(player: Player, id: number, work: (spirit: Spirit) => number, mustBeActive = true): number {
  const spirit = state(player).spirits.find((each) => each.id === id);
  if (!spirit || !isOpen(player, RoleFn.companion)) return TAG.closed;
  // Tags other than 0 are refusals, and they end here without a message or a new strength.
  // Activation and combining pass false for mustBeActive, the first because its companion cannot
  // be active yet.
  const tag = mustBeActive && !spirit.isActive ? GHOST_TAG.inactive : work(spirit);
  if (tag) return tag;
  tell(player);
  refreshStrength(player);
  return tag;
}

function activate(player: Player, spirit: Spirit): number {
  const { PrevZVId = 0, Unlock } = tables.Cfg_Zorvan_Data[spirit.id] ?? {};
  if (spirit.isActive) return TAG.failed;
  // Ids count from 1 in the order of the list, hence the index less 1. If the unlock text asks for
  // 10 of companion 1, the first must have level 10. One that was never activated has level 0.
  if (PrevZVId && state(player).spirits[PrevZVId - 1].level < String2Item(Unlock).num) return GHOST_TAG.lowLevel;
  spirit.isActive = true;
  return TAG.done;
}

/**
 * Without a part, the pieces of all parts are considered. Pieces are ranked by their stars.
 */
function wear(player: Player, id: number, part?: number): number {
  const pieces = piecesOf(player, Zorvan, id).filter((piece) => part === undefined || partOf(piece) === part);
  if (!wearBest(player, pieces, starOf)) return GHOST_TAG.nothingBetter;
  // The first goes to battle as soon as it can, without the player looking for the button that sends it.
  if (!companionInBattle(player) && isDressed(player, id)) sendToBattle(player, id);
  return TAG.done;
}

/** One of the three stays as the result: the worn one, if it is among them. */
function combine(player: Player, { ObjId, EquipPart, Star, Id1, Id2, Id3 }: C2SEquipStars): number {
  // Searches the companion's own pieces for the ids, so an id sent twice still yields one piece,
  // and the count then falls short. Each must be of the wanted part and exactly one star below the
  // result.
  const fits = (piece: Held) =>
    [Id1, Id2, Id3].includes(piece.Id) && partOf(piece) === EquipPart && starOf(piece) === Star - 1;
  const pieces = piecesOf(player, Zorvan, ObjId).filter(fits);
  const row = starRow(ObjId, Star);
  if (!row) return TAG.atTop;
  const tag = pieces.length === PIECES_PER_STAR ? pay(player, row.Item) : TAG.fewItems;
  if (tag) return tag;
  // Worn pieces have a position above 0 and so come first, which keeps the worn one in place. The
  // sorted array is the filter's own, so the order of the bag is untouched.
  const [kept, ...spent] = pieces.sort((a, b) => b.Pos - a.Pos);
  removeItems(player, spent);
  tellItems(player, [Object.assign(kept, { Star })]);
  return TAG.done;
}

/**
 * Uses experience items, one or as many as the next level needs, and gains at most one level per
 * call. All parts must be dressed first.
 */
function gainExperience(player: Player, spirit: Spirit, toNextLevel: boolean): number {
  const next = levelRow(spirit.id, spirit.level + 1);
  if (!next) return TAG.atTop;
  if (!isDressed(player, spirit.id)) return GHOST_TAG.notDressed;
  const perUse = tables.Cfg_ZVConfig.ZVLevelItemPerExp;
  const spent = { uses: 0 };
  // With 40 of 100 experience and 25 per item, 60 are missing and three items are used. That makes
  // 115, so the level rises and 15 are carried over.
  const most = toNextLevel ? Math.ceil((next.Exp - spirit.exp) / perUse) : 1;
  // The uses are counted on a scratch object, because raise counts up a field by its name and
  // experience is not a level. The step stays the same row, so only the price and the limit end
  // it.
  const tag = raise(player, spent, 'uses', { step: () => next, cost: () => `${next.ItemId}:${next.ItemNum}`, most });
  spirit.exp += spent.uses * perUse;
  if (spirit.exp >= next.Exp) {
    spirit.level = next.Level;
    spirit.exp = spirit.exp - next.Exp;
  }
  return tag;
}

function raiseSkill(player: Player, spirit: Spirit, rowId: number, owner: SkillOwner): number {
  // The owner must match too, so a request for the companion's skills cannot raise one of the
  // weapon's.
  const row = skillRows(spirit.id).find(({ Id, IsSelf }) => Id === rowId && IsSelf === owner);
  if (!row || (owner === SkillOwner.weapon && !spirit.weapon)) return TAG.failed;
  const { UnlockItem, UnlockItemNum, ItemId, ItemNum, ItemNumInc } = row;
  // The entry has to be a number before raise can count it up.
  spirit.skills[rowId] ??= 0;
  return raise(player, spirit.skills, rowId, {
    step: (level) => (level < row.MaxLevel ? level : undefined),
    // The first level costs the unlock item, later ones a growing number of the other: with 5 and
    // an increase of 2, going on from level 3 costs 11.
    cost: (level) => (level ? `${ItemId}:${ItemNum + ItemNumInc * level}` : `${UnlockItem}:${UnlockItemNum}`),
    refusal: () => (spirit.level < row.Unlock ? GHOST_TAG.lowLevel : TAG.done),
  });
}

function raiseWeapon(player: Player, spirit: Spirit): number {
  const tag = raise(player, spirit, 'weapon', {
    // The row of the next level is both the price list and the proof that there is such a level.
    // Going from 0 to 1 unlocks the weapon.
    step: (level) => weaponLevel(spirit.id, level + 1),
    cost: (row) => row.CostItem,
    refusal: () => (spirit.level < (weaponOf(spirit.id)?.NeedLevel ?? 0) ? GHOST_TAG.lowLevel : TAG.done),
  });
  // Skills of the weapon come with it at level 1. Those already raised keep their level, so
  // repeating this at every weapon level changes nothing.
  for (const { Id, IsSelf } of skillRows(spirit.id)) if (!tag && IsSelf === SkillOwner.weapon) spirit.skills[Id] ||= 1;
  return tag;
}

/**
 * A worn piece counts by the increase of its star in ten-thousandths, and fully if there is no row
 * for it. Sets go by pairs, so five worn pieces look up set 2. Each pill adds the attributes of
 * the devoured item once, and a skill of level 3 gives its base and twice its growth.
 */
function shareOf(player: Player, { id, level, pills, weapon, skills }: Spirit): Share {
  const row = tables.Cfg_Zorvan_Data[id];
  const worn = wornBy(player, id);
  return [
    row?.AttrId,
    levelRow(id, level)?.AttrId,
    worn.map((piece) => sumOf(itemRow(piece)?.AttrId, (starRow(id, starOf(piece))?.AttrInc ?? 10_000) / 10_000)),
    tables.Cfg_EquipSuit_D[`${Zorvan}_${id}_${Math.floor(worn.length / 2)}`]?.Attr,
    sumOf(tables.Cfg_Item_Data[row?.Devour ?? 0]?.AttrId, pills),
    skillRows(id).map(({ Id, AttrBase, AttrLevel }) =>
      skills[Id] ? [AttrBase, sumOf(AttrLevel, skills[Id] - 1)] : undefined,
    ),
    weaponLevel(id, weapon)?.AttrId,
  ];
}

/** The five spirit companions. Their skins are played by the skins' feature. */
export default feature({
  client: 's/m/role/ghost',
  // Inactive companions add nothing, and their place in the list stays undefined.
  strength: (player) => state(player).spirits.map((spirit) => (spirit.isActive ? shareOf(player, spirit) : undefined)),
  skills: skillsInBattle,
  onVeteran(player) {
    grant(player, [
      EQUIPMENT_PARTS.map((part) => `${ghostPiece(1, part)}:${part <= 2 ? 6 : 1}`),
      Object.values(GHOST_ITEM).map((id) => `${id}:999`),
      `${ghostPill(1)}:60|${ghostSkin(1)}:12|${ghostWeaponSkin(1)}:3`,
    ]);
  },
  visits: [{ title: 'Spirit companion: the first is dressed, raised and in battle', query: { veteran: 1, spirit: 1 } }],
  onVisit(player, { spirit }) {
    const [first] = state(player).spirits;
    // An active first companion is left as it is, so the visit does not overwrite progress.
    if (!spirit || first.isActive) return;
    first.isActive = true;
    first.level = 12;
    first.exp = 40;
    first.pills = 18;
    first.weapon = 2;
    first.skills = { 1: 3, 2: 1, 5: 1 };
    // Sent before it is dressed, so wear finds a companion in battle and does not send one itself.
    sendToBattle(player, first.id);
    wear(player, first.id);
  },
  onLogin: tell,
  afterChange(player) {
    // A worn skin changes the skills in effect.
    if (state(player).told && state(player).told !== wornSkins(player)) tell(player);
  },
  equipment: {
    [Zorvan]: {
      wear: (player, id, part) => act(player, id, () => wear(player, id, part)),
      combine: (player, request) => act(player, request.ObjId, () => combine(player, request), false),
    },
  },
  answers: {
    C2SZVUnlock: (player, { ZVId }, respond) =>
      respond({
        ZVId,
        Tag: act(player, ZVId, (spirit) => activate(player, spirit), false),
      }),
    C2SZVBattlePos(player, { ZVId }, respond) {
      const Tag = act(player, ZVId, () => {
        // Only a fully dressed companion may go to battle.
        if (!isDressed(player, ZVId)) return GHOST_TAG.notDressed;
        sendToBattle(player, ZVId);
        return TAG.done;
      });
      respond({ Tag, ZVId });
    },
    C2SZVLevelUp(player, { ZVId, OneFull }, respond) {
      const Tag = act(player, ZVId, (spirit) => gainExperience(player, spirit, OneFull > 0));
      // On a refusal the summary is left out.
      respond({
        Tag,
        Zorvan: Tag ? undefined : summaryOf(state(player).spirits[ZVId - 1]),
      });
    },
    C2SZVDevour(player, { ZVId, Num }, respond) {
      const Tag = act(player, ZVId, (spirit) => {
        // The level sets how many pills fit in all. With a limit of 20 and 18 eaten, there is room
        // for 2.
        const room = (levelRow(ZVId, spirit.level)?.DevourMax ?? 0) - spirit.pills;
        return feed(player, tables.Cfg_Zorvan_Data[ZVId]?.Devour, Num, room, (count) => {
          spirit.pills += count;
        });
      });
      respond({ Tag });
    },
    C2SZVSkillLevelUp(player, { ZVId, SkillId }, respond) {
      const Tag = act(player, ZVId, (spirit) => raiseSkill(player, spirit, SkillId, SkillOwner.companion));
      respond({ Tag });
    },
    C2SZVLWSkillLevelUp(player, { ZVId, SkillId }, respond) {
      const Tag = act(player, ZVId, (spirit) => raiseSkill(player, spirit, SkillId, SkillOwner.weapon));
      respond({ Tag });
    },
    C2SZVLWLevelUp: (player, { ZVId }, respond) =>
      respond({ Tag: act(player, ZVId, (spirit) => raiseWeapon(player, spirit)) }),
  },
});

/*
 * Keeps each player's fairy boys, the drugs they have eaten and the level of the toy master, and
 * turns them into attributes, skills and fighting companions. Stored is little more than
 * experience and stage: activating, feeding and advancing all end in `settle`, which derives the
 * level again and brings the skin into line. Table rows are looked up from that record whenever
 * strength, skills or a reply are needed. After a change the looks are compared with the role's
 * attributes and the toy master may rise. The feature object at the end ties these functions to
 * the player's events and requests.
 */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { AttrType } from '#m/mgr/PlyArT';
import { String2Items } from '#m/uts/itemTexts';
import { compareRebornBreak, getB, getR } from '#m/uts/packedNumbers';
import { BOY, DRUG_CLASS, FayBoyFn, GIRL, PartnerSkillType, Sex, UnlockKind } from '#s/m/fayBoy/ids';
import { drugLimit } from '#s/m/fayBoy/rules';
import { FuncType } from '#s/m/grade/FuncType';
import { CardClass } from '#s/m/hdBook/ids';
import { ownedSkin, ownedSkins, tellSkins } from '#sandbox/features/growth/ownedSkins';
import { atBest, learntFrom, reachedSteps, skinSkills } from '#sandbox/features/growth/skinSkills';
import {
  type Amount,
  attrs,
  countOf,
  exchangeSpares,
  feature,
  grant,
  isInGame,
  isOpen,
  type Learnt,
  type Player,
  pay,
  raise,
  rowsOf,
  type Share,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { KID_DRUGS, KID_ITEM, KID_SKILL, KID_SKINS, KID_TAG, LOCKS_A_CONTRACT } from '#table/fayBoy';
import { TOY_PAINT, TOY_TOP_STAR, TOY_TOP_STRENGTH, TOYS } from '#table/toys';
import { type C2SPartnerLevelUp, Msg, type Partner, ProtoId, type Skill } from '#types/proto';
import { cardsIn, cardsOf } from './photoBook';

/**
 * The part of the record that is stored: level L, total experience E and stage S. `recordOf` adds
 * the rest from the tables when it is sent or evaluated.
 */
type Kid = Pick<Partner, 'Id' | 'L' | 'E' | 'S'>;

const T = FuncType.FairyBoy;
const SHOWN = {
  [Sex.boy]: ['Show_Kid_Boy', 'Show_Fairy_Boy', 'Show_KidsQN_Grade', 'Show_KidsQN_Level'],
  [Sex.girl]: ['Show_Kid_Girl', 'Show_Fairy_Girl', 'Show_KidsQN_Grade_Girl', 'Show_KidsQN_Level_Girl'],
} as const;
/** A fairy boy fights with its own attributes, this many times over. */
const FIGHTING = 2;
/** The fight value of all kids of the strongest in the ranking. */
const TOP_VALUE = 30_000;

export const kidsOf = slice(() => new Map<number, Kid>());
/**
 * `eaten` counts by drug type. A `master` of 0 means that no level has been earned yet.
 */
const state = slice(() => ({ eaten: new Map<number, number>(), master: 0 }));

const drugsEaten = (player: Player, type: number) => state(player).eaten.get(type) ?? 0;

const levelsOf = ({ Id }: Kid) => tables.Cfg_PartnerLevel_Data[T]?.[Id] ?? [];
const levelRow = (kid: Kid) => levelsOf(kid).find(({ Level }) => Level === kid.L);
const stageRow = ({ Id }: Kid, stage: number) => tables.Cfg_PartnerStar_Data[Id]?.find(({ Star }) => Star === stage);
/**
 * The first level that asks for a higher stage than the kid has. This level and those above it are
 * barred until the kid advances, and undefined means that no gate is left. The rows must be in
 * rising order.
 */
const gateOf = (kid: Kid) => levelsOf(kid).find(({ StarLimit }) => StarLimit > kid.S);
const shownBy = ({ Id }: Kid) => SHOWN[tables.Cfg_Partner_Data[Id]?.Sex as Sex];
const skillsIn = (text = ''): Skill[] => String2Items(text).map(({ id, num }) => ({ I: id, L: num }));

/**
 * Makes a new object, so changes to it don't reach the stored kid. PS comes from the level row and
 * AS from the stage row. An unknown kid gives undefined.
 */
function recordOf(kid: Kid | undefined): Partner | undefined {
  return kid && { ...kid, T, PS: skillsIn(levelRow(kid)?.SkillId), AS: skillsIn(stageRow(kid, kid.S)?.SkillId) };
}

/** The level follows the experience up to the gate, and the star of its own skin follows the stage. */
function settle(player: Player, kid: Kid): void {
  // Without a gate the bound is infinite, which leaves the experience alone to decide.
  const below = gateOf(kid)?.Level ?? Number.POSITIVE_INFINITY;
  // Compares total experience. If the gate is level 10 at 1000, a kid with 1500 stays at level 9
  // and keeps the 1500, so it climbs as soon as its stage lifts the gate.
  kid.L = levelsOf(kid).findLast(({ Level, NeedTotalExp }) => Level < below && NeedTotalExp <= kid.E)?.Level ?? 1;
  kidsOf(player).set(kid.Id, kid);
  const Id = tables.Cfg_Partner_Data[kid.Id]?.SkinId ?? 0;
  const skin = ownedSkin(player, Id) ?? { Id, L: 0, W: 0 };
  if (skin.L === kid.S) return;
  // Level 0 marks the skin made up just above, which the player doesn't own yet. An owned one is
  // changed in place and must not be added twice.
  if (!skin.L) ownedSkins(player).push(skin);
  skin.L = kid.S;
  if (isInGame(player)) tellSkins(player, [skin]);
}

function meets(player: Player, conditions: string): boolean {
  const { Level, MarryPartner } = attrs(player);
  // A kind that the text doesn't list asks for 0, so it holds no one back.
  const asked = (kind: UnlockKind) => String2Items(conditions).find(({ id }) => id === kind)?.num ?? 0;
  const isReborn =
    compareRebornBreak(getR(Level), getB(Level), asked(UnlockKind.rebirth), asked(UnlockKind.break)) >= 0;
  // Being married is required whatever the conditions say.
  return MarryPartner > 0 && Level >= asked(UnlockKind.level) && isReborn;
}

/** A contract can only activate the kid. One that is left over comes as what the kid's stages take. */
function takeAsLocks(player: Player, { IId, N }: Amount): boolean {
  const kid = rowsOf(tables.Cfg_Partner_Data).find(({ UnlockItem }) => UnlockItem === IId);
  // False leaves the item to be handled as usual, both for things that are no contract and for a
  // contract whose kid is still to be activated.
  if (!kid || !kidsOf(player).has(kid.Id)) return false;
  grant(player, { IId: KID_ITEM.lock, N: LOCKS_A_CONTRACT * N });
  return true;
}

/** Who meets the conditions does not spend the unlock item. */
function activate(player: Player, Id: number): number {
  const row = tables.Cfg_Partner_Data[Id];
  if (!isOpen(player, FayBoyFn.level)) return TAG.closed;
  if (!row || kidsOf(player).has(Id)) return TAG.failed;
  // The payment is tried only when the conditions are not met, because `&&` stops before it
  // otherwise. A failed payment is answered as unmet conditions.
  if (!meets(player, row.UnlockCond) && pay(player, { IId: row.UnlockItem, N: 1 })) return KID_TAG.unmet;
  settle(player, { Id, L: 1, E: 0, S: 1 });
  // Follows `settle`, since `takeAsLocks` turns a contract into locks only once its kid is owned.
  exchangeSpares(player, row.UnlockItem);
  player.send(ProtoId.S2CGetPartner_ID, { P: recordOf(kidsOf(player).get(Id)) });
  return TAG.done;
}

/** It takes the items that bring it to the gate, and no more. What the last one has over is kept. */
function feed(player: Player, { Id, ItemId, Times, Auto }: C2SPartnerLevelUp): number {
  const kid = kidsOf(player).get(Id);
  if (!kid) return KID_TAG.notOwned;
  const worth = String2Items(tables.Cfg_Partner_Data[Id]?.ExpItems).find(({ id }) => id === ItemId)?.num;
  if (!worth || Times < 1) return TAG.failed;
  const gate = gateOf(kid);
  // Before a gate the target is one point short of the gate's total, at the end of the road it is
  // the last level's total. With a gate at 1000 and 700 experience, 299 are missing.
  const room = (gate ? gate.NeedTotalExp - 1 : (levelsOf(kid).at(-1)?.NeedTotalExp ?? 0)) - kid.E;
  if (room <= 0) return gate ? KID_TAG.lowStage : TAG.atTop;
  // Rounded up, so those 299 take three items worth 100 each, even if ten were offered. The kid
  // then has 1000, and `settle` still holds it below the gate.
  const N = Math.min(Times, Math.ceil(room / worth));
  const tag = pay(player, { IId: ItemId, N }, { autoBuy: Auto > 0 });
  // Hands over a copy with the new total, so a refused payment leaves the stored kid as it was.
  if (!tag) settle(player, { ...kid, E: kid.E + N * worth });
  return tag;
}

function advance(player: Player, Id: number): number {
  const kid = kidsOf(player).get(Id);
  if (!isOpen(player, FayBoyFn.stage)) return TAG.closed;
  if (!kid) return KID_TAG.notOwned;
  // The row of the next stage gives both the price and the least level. A kid below that level is
  // refused.
  const tag = raise(player, kid, 'S', {
    step: (stage) => stageRow(kid, stage + 1),
    cost: ({ Cost }) => Cost,
    refusal: ({ LevelLimit }) => (kid.L < LevelLimit ? KID_TAG.lowLevel : TAG.done),
  });
  // The new stage can lift the gate, so the level is derived again from experience kept over, and
  // the skin follows.
  if (!tag) settle(player, kid);
  return tag;
}

function tellDrugs(player: Player): void {
  const DrugBase = [...state(player).eaten].map(([Type, Count]) => ({ Class: DRUG_CLASS, Type, Count }));
  player.send(ProtoId.S2CGetDrugBase_ID, { DrugBase });
}

function eat(player: Player, drugClass: number, type: number): { Tag: number; Count?: number } {
  const row = tables.Cfg_DrugBase_Data[drugClass]?.[type];
  if (!isOpen(player, FayBoyFn.drugs)) return { Tag: TAG.closed };
  if (!row) return { Tag: TAG.failed };
  if (kidsOf(player).size === 0) return { Tag: KID_TAG.notOwned };
  const { eaten, master } = state(player);
  const before = drugsEaten(player, type);
  // The limit depends on the toy master too, so a rise of the master can make room for a drug that
  // was full.
  const room = drugLimit(tables, row, master) - before;
  if (room <= 0) return { Tag: TAG.atTop };
  // Eats all that is held, up to the room: room 5 and 8 held makes 5. With none held it still asks
  // for one, so that `pay` supplies the answer.
  const Count = Math.min(room, Math.max(1, countOf(player, row.ItemId)));
  const Tag = pay(player, { IId: row.ItemId, N: Count });
  if (Tag) return { Tag };
  eaten.set(type, before + Count);
  return { Tag, Count };
}

/**
 * Adds up the stars of the toys and takes the last row whose stars, stage and rebirth are all
 * reached. The table must therefore run upwards.
 */
function earnedMaster(player: Player): number {
  const toys = cardsIn(player, (cardClass) => cardClass === CardClass.toys);
  const stars = toys.reduce((sum, { L }) => sum + L, 0);
  const { Level, CurrStage } = attrs(player);
  const earned = rowsOf(tables.Cfg_ToyMaster_Data).findLast(
    ({ Star, Stage, Reborn, Break }) =>
      stars >= Star && CurrStage >= Stage && compareRebornBreak(getR(Level), getB(Level), Reborn, Break) >= 0,
  );
  return earned?.Level ?? 0;
}

const tellMaster = (player: Player) => player.send(ProtoId.S2CToyMaster_ID, { Level: state(player).master });

/** Both follow the role, each with the potential of the skin that it wears. */
function show(player: Player, kid: Kid): void {
  const [partner, skin, grade, level] = shownBy(kid);
  // Looked up by the skin the role wears. Without a record for it grade and level are shown as 0,
  // which also clears those of the skin worn before.
  const potential = userData(player).SkinsExt?.find(({ Id }) => Id === attrs(player)[skin]);
  const looks = [
    [partner, kid.Id],
    [grade, potential?.Grade ?? 0],
    [level, potential?.Level ?? 0],
  ] as const;
  // Only values that differ are written, so a call with nothing new sets no attributes.
  const changed = looks.filter(([name, value]) => attrs(player)[name] !== value);
  if (changed.length) setAttrs(player, Object.fromEntries(changed));
}

const increaseSet = (id: number, level: number) => tables.Cfg_Increase_Data[id]?.[level]?.AttrId;

/**
 * Turns a skill into attributes. One kind has a row for each level, the other a base plus L - 1
 * increments: level 3 gives the base and two of them. Fighting skills give nothing here and go
 * through `skillsOf`.
 */
function skillShare({ I, L }: Skill): Share {
  const row = tables.Cfg_PartnerSkill[I];
  if (!row || L === 0) return undefined;
  if (row.SkillType === PartnerSkillType.increase) return increaseSet(row.SkillTagId, L);
  return row.SkillType === PartnerSkillType.attributes ? [row.SkillTagId, sumOf(row.SkillIncId, L - 1)] : undefined;
}

/**
 * Kept apart from `shareOf` because the ranking counts growth without skills.
 */
const growthShare = (kid: Kid): Share => [levelRow(kid)?.AttrId, stageRow(kid, kid.S)?.AttrId];
const shareOf = (kid: Kid): Share => [growthShare(kid), recordOf(kid)?.PS.map(skillShare)];
/** Undefined for one that the player doesn't have. */
export function kidWorth(player: Player, id: number): number | undefined {
  const kid = kidsOf(player).get(id);
  return kid && sumOf(shareOf(kid)).FightValue;
}

/**
 * The level of these skills is the GCGrade of the skin's step, not the number in its skill text.
 */
const IMPROVED: number[] = [KID_SKILL.trueFire, KID_SKILL.trueCarp];
const isForFights = ({ I, L }: Skill) =>
  L > 0 && [PartnerSkillType.active, PartnerSkillType.passive].includes(tables.Cfg_PartnerSkill[I]?.SkillType ?? 0);
const masterSkills = (player: Player) => learntFrom(tables.Cfg_ToyMaster_Data[state(player).master]?.SkillId);

/** From the kid's growth, from the skin that it wears with its potential, and from the toy master. */
function skillsOf(player: Player, kid: Kid): Learnt[] {
  const { AS = [], PS = [] } = recordOf(kid) ?? {};
  // When the role shows no skin of this kind, the kid's own skin counts.
  const worn = attrs(player)[shownBy(kid)[1]] || (tables.Cfg_Partner_Data[kid.Id]?.SkinId ?? 0);
  const steps = reachedSteps(player, worn);
  const improvements = steps.flatMap(({ GCGrade, ShowSkillId }) =>
    String2Items(ShowSkillId).flatMap(({ id }) => (IMPROVED.includes(id) ? { id, level: GCGrade } : [])),
  );
  // Growth skills and skin skills are reduced separately and then joined. The guard skill is left
  // out, as the role itself gets it.
  return [
    ...atBest([...AS, ...PS].filter(isForFights).map(({ I, L }) => ({ id: I, level: L }))),
    ...atBest([
      ...skinSkills(player, worn),
      ...improvements,
      ...learntFrom(...steps.map((row) => row.ShowPassiveSkillId)),
    ]),
    ...masterSkills(player).filter(({ id }) => id !== KID_SKILL.guard),
  ];
}

/** Half-way, or with `isTop` at the end of every road. */
function bringUp(player: Player, isTop: boolean): void {
  // A second visit by the same player must not reset the kids or add the skin again.
  if (kidsOf(player).size > 0) return;
  // L is a placeholder that `settle` replaces by the level which the experience and stage allow.
  settle(player, { Id: BOY, L: 1, ...(isTop ? { E: 24_500, S: 5 } : { E: 2250, S: 2 }) });
  settle(player, { Id: GIRL, L: 1, ...(isTop ? { E: 24_500, S: 5 } : { E: 1100, S: 1 }) });
  for (const [at, { Id }] of TOYS.entries()) {
    if (isTop) cardsOf(player).set(Id, { Id, L: TOY_TOP_STAR, SL: TOY_TOP_STRENGTH });
    else if (at % 3 !== 2) cardsOf(player).set(Id, { Id, L: 1 + (at % 2), SL: 1 + at });
  }
  for (const { Type } of KID_DRUGS) state(player).eaten.set(Type, isTop ? 80 : 20 - 3 * Type);
  const [{ Id }] = KID_SKINS;
  const potential = isTop ? { Grade: 3, Level: 4 } : { Grade: 1, Level: 2 };
  ownedSkins(player).push({ Id, L: isTop ? 25 : 10, W: 0 });
  const record = new Msg.SkinsExtData({ Id, FuncId: T, Status: 1, ...potential });
  userData(player).SkinsExt = [...(userData(player).SkinsExt ?? []), record];
  // Puts the skin on, so that its potential shows and its skills count for the boy.
  setAttrs(player, { Show_Fairy_Boy: Id });
}

/** The fairy boys, their drugs and the toy master. Their skins are kept by `skin.ts`, their toys by `photoBook.ts`. */
export default feature({
  client: 's/m/fayBoy',
  rankings: [
    {
      param: AttrType.AttrType_FairysysFv,
      // Their two pages leave out the skills.
      contest: (player) => ({
        own: sumOf([...kidsOf(player).values()].map(growthShare)).FightValue,
        others: TOP_VALUE,
      }),
    },
  ],
  takes: takeAsLocks,
  // Kids count with growth and attribute skills, a drug with its attributes times the number
  // eaten, and the master with its own row plus the increases it lists.
  strength(player) {
    const { eaten, master } = state(player);
    const row = tables.Cfg_ToyMaster_Data[master];
    return [
      [...kidsOf(player).values()].map(shareOf),
      [...eaten].map(([type, count]) => sumOf(tables.Cfg_DrugBase_Data[DRUG_CLASS]?.[type]?.AttrId, count)),
      [row?.Attr, String2Items(row?.IncreaseId).map(({ id, num }) => increaseSet(id, num))],
    ];
  },
  // What guards the role counts once, however many kids there are.
  skills: (player) => (kidsOf(player).size ? masterSkills(player).filter(({ id }) => id === KID_SKILL.guard) : []),
  afterChange(player) {
    for (const kid of kidsOf(player).values()) show(player, kid);
    const earned = earnedMaster(player);
    // The master only rises. Should less be earned later, the level reached is kept and nothing is
    // sent.
    if (earned <= state(player).master) return;
    state(player).master = earned;
    if (isInGame(player)) tellMaster(player);
  },
  onVeteran: (player) =>
    grant(player, [
      `${KID_ITEM.boy}:1|${KID_ITEM.girl}:1|${KID_ITEM.lock}:100|${KID_ITEM.dew}:999|${TOY_PAINT}:999`,
      KID_ITEM.sweets.map((id) => `${id}:200`),
      KID_SKINS.map(({ item }) => `${item}:25`),
      KID_DRUGS.map(({ ItemId }) => `${ItemId}:80`),
      TOYS.map(({ Id }) => `${Id}:9`),
    ]),
  visits: [
    { title: 'Fairy boys: both owned, toys and potential begun', query: { veteran: 1, kids: 1 } },
    { title: 'Fairy boys: at the top of every road', query: { veteran: 1, kids: 'top' } },
  ],
  onVisit: (player, { kids }) => kids && bringUp(player, kids === 'top'),
  onLogin(player) {
    const Partners = [...kidsOf(player).values()].flatMap((kid) => recordOf(kid) ?? []);
    player.send(ProtoId.S2CGetAllPartnerByType_ID, { Type: T, Partners });
    tellMaster(player);
  },
  companions: (player) =>
    [...kidsOf(player).values()].map((kid) => {
      const row = tables.Cfg_Partner_Data[kid.Id];
      const skin = tables.Cfg_Skin_Data[attrs(player)[shownBy(kid)[1]] || (row?.SkinId ?? 0)];
      // Doubles the sum by `FIGHTING`, so 50 attack becomes 100. Missing values fall back to 1
      // health, 1 attack and 0 defence.
      const { Attr_1: hp = 1, Attr_2: atk = 1, Attr_3: def = 0 } = sumOf(shareOf(kid), FIGHTING);
      return {
        name: row?.Name ?? '',
        kind: UNIT_TYPE.SoulBoy,
        look: Number(skin?.AnimId),
        hp,
        atk,
        def,
        attrs: { Show_FaZheng_Kid: attrs(player).Show_FaZheng_Kid },
        skills: skillsOf(player, kid),
      };
    }),
  answers: {
    C2SGetPartner: (player, { Id }, respond) => respond({ P: recordOf(kidsOf(player).get(Id)) }),
    C2SUnlockNewPartner: (player, { Id, Type }, respond) => respond({ Tag: activate(player, Id), Id, Type }),
    // Tag comes first on purpose: its call feeds the kid and stores a new object, and P then reads
    // that from the map.
    C2SPartnerLevelUp: (player, request, respond) =>
      respond({
        Tag: feed(player, request),
        P: recordOf(kidsOf(player).get(request.Id)),
      }),
    C2SPartnerStarUp: (player, { Id }, respond) =>
      respond({ Tag: advance(player, Id), P: recordOf(kidsOf(player).get(Id)) }),
    C2SGetDrugBase: tellDrugs,
    // Count is in the answer only when something was eaten.
    C2SDrugBaseEat: (player, { Class, Type }, respond) => respond({ ...eat(player, Class, Type), Class, Type }),
  },
});

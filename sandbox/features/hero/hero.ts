/*
 * Turns the client's requests about heroes and bonds into changes of the player's stored records.
 * Growth requests find their record through onHero or onBond and run one step on it in place,
 * which hands back a tag: a falsy one means done, another is the refusal. The client gets this tag
 * first, and the fresh record, where one is sent, after it. When something has changed, follow
 * derives the weapon count, the shown saint and the achievement badges anew from the saints and
 * stars, so the steps themselves need not care for them.
 */
import { AttrType } from '#m/mgr/PlyArT';
import { FuncType } from '#s/m/grade/FuncType';
import { ARRAY_EXP_A_USE, HeroControl, heroBadge } from '#s/m/hero/ids';
import { type HeroRecord, membersOf, nextStar, passiveLevel, passivesOf } from '#s/m/hero/rules';
import { RId } from '#s/m/redDot/RId';
import { setBadge } from '#sandbox/features/badges';
import { ownedSkins } from '#sandbox/features/growth/ownedSkins';
import { skinsShare } from '#sandbox/features/growth/skin';
import {
  type Amount,
  amountsOf,
  attrs,
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  raise,
  rowsOf,
  setAttrs,
  sumOf,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { HERO_ITEM, HERO_SKILL, HERO_TAG, heroPiece } from '#table/hero';
import { Msg, ProtoId } from '#types/proto';
import { fighterOf, skillsOf } from './fighter';
import {
  achievementsOf,
  type Bond,
  giveHero,
  heroes,
  heroOf,
  heroShare,
  ownerOfSkin,
  ownShare,
  piecesOf,
  saintsOf,
  tellPieces,
} from './heroes';

const TOP_VALUE = 160_000;

function tellHero(player: Player, heroId: number): void {
  const Data = heroOf(player, heroId);
  player.send(ProtoId.S2CGetHeroInfo_ID, Data ? { Data } : { Tag: HERO_TAG.inactive });
}

function tellBond(player: Player, BondId: number): void {
  const { Lev = 0, LevExp = 0, special = 0 } = heroes(player).bonds.get(BondId) ?? {};
  const SpeSkill = special ? { I: tables.Cfg_BondSkilLevelUp[`${BondId}_${special}`]?.SkillId, L: special } : null;
  player.send(ProtoId.S2CGetHeroBondInfo_ID, { Lev, LevExp, SpeSkill });
}

/** A step on an activated hero, which changes his record. */
function onHero(player: Player, heroId: number, step: (hero: HeroRecord) => number, reply: (Tag: number) => void) {
  const hero = heroOf(player, heroId);
  const tag = hero ? step(hero) : HERO_TAG.inactive;
  // The reply goes out first and carries the outcome alone; the changed record follows it, and
  // after a refusal nothing does.
  reply(tag);
  if (!tag) tellHero(player, heroId);
}

function onBond(player: Player, bondId: number, step: (bond: Bond) => number): number {
  const bond = heroes(player).bonds.get(bondId);
  return bond ? step(bond) : HERO_TAG.noBond;
}

type Food = Amount & { exp: number };

/** Feeds until so many levels are gained or nothing is left, and pays for all of it at once. `menuAt` is in the order of eating. */
function feed<Row extends { ExpMax: number }>(
  player: Player,
  pool: { Lev: number; LevExp: number },
  levels: number,
  rowAt: (level: number) => Row | undefined,
  menuAt: (next: Row) => Food[],
): number {
  // `levels` counts from the present level, and at least one is tried: 5 at level 12 aims at 17,
  // and 0 aims at 13.
  const target = pool.Lev + Math.max(1, levels);
  const eaten = new Map<number, number>();
  // Nothing is paid before the end, so what is already eaten has to be reckoned against the bag:
  // with 3 in the bag and 3 eaten, a fourth fails, as 3 is less than 3 + 1.
  const isLeft = ({ IId, N }: Food) => countOf(player, IId) >= (eaten.get(IId) ?? 0) + N;
  for (let next = rowAt(pool.Lev + 1); next; next = rowAt(pool.Lev + 1)) {
    // Stored experience is turned into levels before the target is looked at, so a surplus may
    // carry the pool past it. With an ExpMax of 100 and food worth 60, the second helping makes
    // 120, which gives the level and leaves 20.
    if (pool.LevExp >= next.ExpMax) {
      pool.Lev = pool.Lev + 1;
      pool.LevExp = pool.LevExp - next.ExpMax;
      continue;
    }
    if (pool.Lev >= target) break;
    const menu = menuAt(next);
    const food = menu.find(isLeft);
    // The refusal names what is missing.
    if (!food && eaten.size === 0) return menu.length > 0 ? pay(player, menu[menu.length - 1]) : TAG.failed;
    // Something was eaten before the bag ran dry: that is kept and paid for, though the target is
    // missed.
    if (!food) break;
    eaten.set(food.IId, (eaten.get(food.IId) ?? 0) + food.N);
    pool.LevExp += food.exp;
  }
  // By now the pool has already risen. The payment must therefore not be refused, which the count
  // in isLeft provides for.
  const cost = [...eaten].map(([IId, N]) => ({ IId, N }));
  return cost.length > 0 ? pay(player, cost) : TAG.atTop;
}

/** In the order in which they are shown. */
const drinks = (): Food[] => tables.Cfg_HeroLevelUpItem.map(({ Id, Exp }) => ({ IId: Id, N: 1, exp: Exp }));

function activate(player: Player, heroId: number): number {
  const row = tables.Cfg_Hero[heroId];
  if (!row) return TAG.failed;
  if (!isOpen(player, FuncType.Hero)) return TAG.closed;
  // An owned hero is refused before anything is paid; giveHero would otherwise put a new record in
  // place of the grown one.
  const tag = heroOf(player, heroId) ? HERO_TAG.active : pay(player, { IId: row.UnLockItem, N: 1 });
  if (tag) return tag;
  giveHero(player, heroId);
  // The first fights at once, without the player looking for the button that does it.
  if (!attrs(player).Show_HeroId) setAttrs(player, { Show_HeroId: heroId });
  return TAG.done;
}

function starUp(player: Player, hero: HeroRecord): number {
  const next = nextStar(tables, hero);
  if (!next) return TAG.atTop;
  const tag = pay(player, { IId: tables.Cfg_Hero[hero.Id]?.UnLockItem ?? 0, N: next.NeedNum });
  if (!tag) {
    hero.Quality = next.Quality;
    hero.Star = next.Star;
  }
  return tag;
}

function learn(player: Player, hero: HeroRecord, skillId: number): number {
  const slot = passivesOf(tables, hero.Id).find(({ SkillId }) => SkillId === skillId);
  // The level to be reached, which is checked against the slot's top and passed to pay as `times`.
  const L = passiveLevel(hero, skillId) + 1;
  if (!slot) return TAG.failed;
  if (L > slot.MaxLevel) return TAG.atTop;
  const tag = hero.Lev < slot.NeedHeroLevel ? HERO_TAG.lowLevel : pay(player, slot.ItemData, { times: L });
  // The old entry has to go, or the hero would have the skill twice, at two levels. The list is
  // replaced, and the skill moves to its end.
  if (!tag) hero.Skills = [...hero.Skills.filter(({ I }) => I !== skillId), { I: skillId, L }];
  return tag;
}

/** The weapons follow the saints, which rise with the skins; the achievements follow the stars. */
function follow(player: Player): void {
  const now = attrs(player);
  const weapons = rowsOf(tables.Cfg_HeroWeaponList).filter(({ BoundId }) => saintsOf(player, BoundId).length > 0);
  const chosen = weapons.find(({ SkillID }) => SkillID === now.Hero_WS_GodSkillId);
  // saintsOf puts the furthest first, so [0] is the one to show. Without a chosen weapon, or a
  // saint for it, all three become 0 and clear what was shown.
  const { Id = 0, Grade = 0, Level = 0 } = (chosen && saintsOf(player, chosen.BoundId)[0]) ?? {};
  // Compares with the count from before, so it has to come ahead of setAttrs below. Only a rise
  // sets the badge.
  if (weapons.length > now.Hero_WS_GodCount) setBadge(player, RId.Hero_SaintShenQi2, 1);
  const wanted = {
    Hero_WS_GodCount: weapons.length,
    Show_GodSkill_Skin: Id,
    Show_GodSkill_Grade: Grade,
    Show_GodSkill_Level: Level,
  };
  if (Object.entries(wanted).some(([name, value]) => now[name as keyof typeof wanted] !== value))
    setAttrs(player, wanted);

  // Remembers which achievements have set their badges, so that each does it once and not after
  // every later change.
  const { announced } = heroes(player);
  for (const { Id, BondId } of achievementsOf(player).filter(({ Id }) => !announced.has(Id))) {
    announced.add(Id);
    for (const heroId of membersOf(tables, BondId)) setBadge(player, heroBadge(heroId, HeroControl.bond), 1);
  }
}

/** The first bond whole and grown, with a saint; one hero of the second, and the last hero at every top. */
function raiseSome(player: Player): void {
  const Skills = [1, 2].map((slot) => ({ I: HERO_SKILL.passive + slot, L: 4 - slot }));
  giveHero(player, 1, { Lev: 24, LevExp: 180, GradeLev: 3, Quality: 4, Star: 3, Skills });
  for (const id of [2, 3, 4]) giveHero(player, id, { Lev: 12 - id, GradeLev: 1, Star: 2 });
  giveHero(player, 9, { Lev: 60, GradeLev: 10, Quality: 6, Star: 5 });
  heroes(player).bonds.set(1, { Lev: 6, LevExp: 30, special: 2, group: 2 });
  const wear = (heroId: number, part: number, quality: number, levels: object) => {
    const piece = { ItemId: heroPiece(heroId, part, quality), SItemId: `hero-${heroId}-${part}`, ...levels };
    // Fills a slot that giveHero has made, so the hero must be given first: without him piecesOf
    // is empty and the assignment throws.
    Object.assign(piecesOf(player, heroId)[part - 1], piece);
  };
  // Part 1 gets quality 5, SL 12 and RL 2; part 2 gets 4, 8 and 1; part 3 gets 3, 4 and 0.
  for (const part of [1, 2, 3]) wear(1, part, 6 - part, { SL: 16 - 4 * part, RL: 3 - part, RLExp: 20 });
  wear(9, 1, 6, { SL: 30, RL: 10 });
  const Id = Number(Object.keys(tables.Cfg_Hero_WuSheng).find((id) => ownerOfSkin(Number(id)) === 1));
  ownedSkins(player).push({ Id, L: 15, W: 1 });
  const saint = new Msg.SkinsExtData({ Id, FuncId: FuncType.HeroSknExt, Status: 1, Grade: 1, Level: 3 });
  userData(player).SkinsExt = [...(userData(player).SkinsExt ?? []), saint];
  // With the count set to 1 beforehand, follow sees no rise for a single weapon and sets no badge
  // for it.
  setAttrs(player, { Show_HeroId: 1, Show_Hero1_Skin: Id, Hero_WS_GodCount: 1 });
}

/** Heroes: activation, growth, passive skills, bonds with their arrays and group skills, and the god skill. */
/** What the heroes' pages add up to, with their skins. */
const ownedHeroes = (player: Player) =>
  [...heroes(player).owned.values()].map((hero) => [
    ownShare(player, hero),
    skinsShare(player, FuncType.HeroSknExt, hero.Id),
  ]);

export default feature({
  client: 's/m/hero',
  strength: heroShare,
  rankings: [
    {
      param: AttrType.AttrType_HeroSysFV,
      // Counts the heroes with their pieces and skins, but not what bonds and achievements add,
      // which heroShare does include.
      contest: (player) => ({ own: sumOf(ownedHeroes(player)).FightValue, others: TOP_VALUE }),
    },
  ],
  onOpened(player, functionId) {
    // So that the window has something to do at its first opening.
    if (functionId === FuncType.Hero) grant(player, `${HERO_ITEM.token + 1}:1|${HERO_ITEM.wine}:20`);
  },
  onVeteran(player) {
    const { wine, oldWine, divineWine, seal, manual, flag, tally, scroll } = HERO_ITEM;
    // Activation takes one of a hero's 20 unlocking items, so 19 are left for his stars.
    grant(player, [
      rowsOf(tables.Cfg_Hero).map(({ UnLockItem }) => `${UnLockItem}:20`),
      [wine, oldWine, divineWine, seal, manual, flag, tally, scroll].map((id) => `${id}:500`),
    ]);
  },
  visits: [{ title: 'Heroes: a whole bond with a saint, and one hero at the top', query: { veteran: 1, heroes: 1 } }],
  // Only for a player without heroes: a second run would overwrite the records and add the skin
  // and its saint again.
  onVisit: (player, query) => query.heroes && heroes(player).owned.size === 0 && raiseSome(player),
  afterChange: (player) => heroes(player).owned.size > 0 && follow(player),
  partners: { [FuncType.Hero]: (player) => attrs(player).Show_HeroId },
  companions: fighterOf,
  answers: {
    C2SGetHeroList: (player, _, respond) => respond({ HeroDevelopData: [...heroes(player).owned.values()] }),
    C2SGetHeroInfo: (player, { Id }) => tellHero(player, Id),
    C2SHeroActive(player, { Id }, respond) {
      const Tag = activate(player, Id);
      respond({ Tag, Id });
      if (Tag) return;
      tellHero(player, Id);
      tellPieces(player, Id);
    },
    C2SHeroIntoBattle(player, { Id }, respond) {
      if (heroOf(player, Id)) setAttrs(player, { Show_HeroId: Id });
      respond({ Tag: heroOf(player, Id) ? TAG.done : HERO_TAG.inactive });
    },
    C2SHeroLevelUp(player, { Id, Level }, respond) {
      const rowAt = (level: number) => tables.Cfg_HeroLevel[level];
      const step = (hero: HeroRecord) => feed(player, hero, Level, rowAt, drinks);
      onHero(player, Id, step, (Tag) => respond({ Tag }));
    },
    C2SHeroGradeLevUp(player, { Id }, respond) {
      const step = (hero: HeroRecord) =>
        raise(player, hero, 'GradeLev', {
          step: (grade) => tables.Cfg_HeroGrade[grade + 1],
          cost: (row) => row.ItemData,
          refusal: (row) => (hero.Lev < row.NeedLevel ? HERO_TAG.lowLevel : TAG.done),
        });
      onHero(player, Id, step, (Tag) => respond({ Tag }));
    },
    C2SHeroStarUp(player, { Id }, respond) {
      // Read before the step, because starUp changes this same record in place. For a hero who is
      // not there both sides are undefined, and QualityUp is 0.
      const before = heroOf(player, Id)?.Quality;
      onHero(
        player,
        Id,
        (hero) => starUp(player, hero),
        (Tag) => {
          const QualityUp = Number(heroOf(player, Id)?.Quality !== before);
          respond({ Tag, HeroId: Id, QualityUp });
        },
      );
    },
    C2SHeroSkillLevelUp(player, { HeroId, SkillId }, respond) {
      const step = (hero: HeroRecord) => learn(player, hero, SkillId);
      onHero(player, HeroId, step, (Tag) => respond({ Tag }));
    },
    C2SHeroSkillInfo(player, { HeroId }, respond) {
      const hero = heroOf(player, HeroId);
      const outcome = hero ? { Skills: skillsOf(player, hero) } : { Tag: HERO_TAG.inactive };
      respond({ HeroId, ...outcome });
    },
    C2SGodSkillSelect(player, { SkillId }, respond) {
      const weapon = rowsOf(tables.Cfg_HeroWeaponList).find(({ SkillID }) => SkillID === SkillId);
      // One saint of the weapon's bond is enough, the same rule by which follow counts the
      // weapons.
      const isUnlocked = weapon && saintsOf(player, weapon.BoundId).length > 0;
      if (isUnlocked) setAttrs(player, { Hero_WS_GodSkillId: SkillId });
      respond({ Tag: isUnlocked ? TAG.done : HERO_TAG.noWeapon });
    },
    C2SGetHeroBondInfo: (player, { BondId }) => tellBond(player, BondId),
    C2SHeroBondLevelUp(player, { BondId, Level }, respond) {
      const rowAt = (level: number) => tables.Cfg_HeroBondLevelUp[`${BondId}_${level}`];
      // The items of a row are alternatives here, not one price: feed eats the first kind that the
      // bag still covers, and each helping gives the same experience.
      const Tag = onBond(player, BondId, (bond) =>
        feed(player, bond, Level, rowAt, ({ ItemData }) =>
          amountsOf(ItemData).map((amount) => ({ ...amount, exp: ARRAY_EXP_A_USE })),
        ),
      );
      respond({ Tag });
      if (!Tag) tellBond(player, BondId);
    },
    C2SHeroBondSkillLevelUp(player, { BondId }, respond) {
      const step = (level: number) => tables.Cfg_BondSkilLevelUp[`${BondId}_${level + 1}`];
      const Tag = onBond(player, BondId, (bond) =>
        raise(player, bond, 'special', { step, cost: (row) => row.ItemData }),
      );
      respond({ Tag });
      if (!Tag) tellBond(player, BondId);
    },
    C2SGetHeroGroupSkill: (player, { BondId }, respond) =>
      respond({ BondId, SkillLevel: heroes(player).bonds.get(BondId)?.group }),
    C2SHeroGroupSkillLevelUp(player, { BondId }, respond) {
      const step = (level: number) => tables.Cfg_HeroGroupSkill[`${BondId}_${level + 1}`];
      const Tag = onBond(player, BondId, (bond) => raise(player, bond, 'group', { step, cost: (row) => row.ItemData }));
      // No tellBond here, since its message leaves out the group level.
      respond({ Tag });
    },
  },
});

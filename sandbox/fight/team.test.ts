/*
 * Checks who goes into a fight beside the role, and with what skills and strength. The tests build
 * players from one set of features, change their records in place, and then ask for the team anew,
 * since a team already built is a plain list to compare with. Much is judged by comparison, such
 * as a raised fairy against a plain one or the last step of a skin against its first, so that the
 * sums behind a strength needn't be repeated here.
 */
import { expect, test } from 'vitest';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { SearchPartnerType } from '#s/m/newAct/shenYu/SYConfig';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import { openLine } from '#sandbox/core/line.fixture';
import type { Feature } from '#sandbox/feature';
import { powerOf } from '#sandbox/features/domain/search';
import { membersOf } from '#sandbox/features/dungeon/forestTeam';
import { lineUp } from '#sandbox/features/pet/lineUp';
import { petsOf } from '#sandbox/features/pet/pets';
import { PLACES } from '#sandbox/features/team/companions';
import { sideBySide } from '#sandbox/features/team/teams';
import * as s from '#sandbox/services';
import { SKILL } from '#table/battle';
import { SOUL_SUITS } from '#table/eqpDev';
import { PASSIVE } from '#table/fairy';
import { KID_SKILL } from '#table/fayBoy';
import { COMPANION_SKILLS } from '#table/ghost';
import { HERO_SKILL, HERO_WEAPONS } from '#table/hero';
import { Cfg_King_Suit } from '#table/kingSuit';
import { PLAIN_GOD } from '#table/mars';
import { BEAST_SKILL } from '#table/rahi';
import { MAGIC_SKILLS } from '#table/skillPages';
import { defaultsOf } from '#tests/support/leftOut';
import { listServerFeatures } from '#tools/lib/files';
import { Msg } from '#types/proto';
import { Bout, isDragon, withCompanions } from './Bout';
import { kitOf } from './skills';

const FEATURES = [...(await defaultsOf<Feature>(listServerFeatures())).values()];
const GROWN = { merged: 1, heroes: 1, mecha: 1, kids: 1, dragon: 'grown', beasts: 1, king: 1, forged: 1, spirit: 1 };

/** With everything lined up. */
function grown(query = {}) {
  // `query` is spread last, so that a test can add to the full set or override an entry of it.
  const { player } = openLine(FEATURES, { veteran: 1, ...GROWN, ...query });
  return player;
}

/**
 * Looks through all fighters of the kind and takes the last match. A skill handed over without a
 * level counts as level 1, while one that nobody of that kind has gives undefined, and so can't be
 * mistaken for level 1.
 */
const levelOf = (player: s.Player, kind: UNIT_TYPE, id: number) =>
  s
    .ownTeam(player)
    .filter((who) => who.kind === kind)
    .flatMap(({ skills = [] }) => skills.filter((skill) => skill.id === id))
    .map(({ level = 1 }) => level)
    .at(-1);

test('each growth line hands its skills to a fight, at the levels that they have', () => {
  const player = grown();
  const { Player, PetA, SoulBoy, YanJia, Hero, Warrior, Dragon, Alien } = UNIT_TYPE;
  // A row holds a label, the kind of fighter, the skill and the level expected. The map turns it
  // into label, expected level and level handed over.
  const found = (
    [
      ['role', Player, SKILL.thunder, 1],
      ['companion', Player, COMPANION_SKILLS[0].SkillId, 3],
      ['king suit', Player, Cfg_King_Suit[0].SuitSkillId, 1],
      ['cast souls', Player, SOUL_SUITS[0].id, 1],
      ['fairy', PetA, PASSIVE.attack, 1],
      ['kid', SoulBoy, KID_SKILL.fireCloud, 3],
      ['potential', SoulBoy, KID_SKILL.trueFire, 1],
      ['mecha', YanJia, SKILL.flame, 1],
      ['hero', Hero, HERO_SKILL.active + 1, 8],
      ['war god', Warrior, SKILL.bloodBlade, 1],
      ['dragon', Dragon, 14_103, 2],
      ['beast', Alien, BEAST_SKILL.cute + 1, 2],
    ] as const
  ).map(([line, kind, id, level]) => [line, level, levelOf(player, kind, id)]);
  // Keeping the mismatches alone makes a failure name each growth line that is wrong, with both
  // levels beside it.
  expect(found.filter(([, level, handed]) => level !== handed)).toEqual([]);
});

test('a chosen weapon and a strengthened magic reach the fight with what they have gained', () => {
  const player = grown({ realm: 12 });
  const [{ id: magic }] = MAGIC_SKILLS;
  // Has to come before `ownTeam`, so that the team is built with the weapon and the magic already
  // chosen.
  s.setAttrs(player, { Hero_WS_GodSkillId: HERO_WEAPONS[0], Hero_WS_GodCount: 1, RoleGodSkill: '1' });
  const [role, ...companions] = s.ownTeam(player);
  const hero = companions.find(({ kind }) => kind === UNIT_TYPE.Hero);
  expect(hero?.skills?.find(({ id }) => id === HERO_WEAPONS[0])?.more?.[0]).toBe(10);
  // The magic is cut down to its bare id, and the rest of the role stays as it was. Any difference
  // in strength thus comes from what this magic has gained. Were the magic missing from the role,
  // both kits would be equal and the strict comparison would fail.
  const plain = role.skills?.map((skill) => (skill.id === magic ? { id: magic } : skill));
  expect(kitOf(role).strength.atk).toBeGreaterThan(kitOf({ ...role, skills: plain }).strength.atk);
});

test('into a team fight come those that are lined up, the third only behind a captain', () => {
  const player = grown();
  const others = s.CAST.slice(0, 2);
  const kinds = (isCaptain: boolean) => {
    // The three places skipped are the player's and those of the two others. Dragons are filtered
    // out first, so that one standing among them can't shift the count.
    const [, , , ...companions] = sideBySide(player, others, isCaptain).filter((who) => !isDragon(who));
    return companions.slice(0, isCaptain ? PLACES.captain : PLACES.member).map(({ kind }) => kind);
  };
  const strongest = [UNIT_TYPE.Hero, UNIT_TYPE.Alien, UNIT_TYPE.YanJia];
  // Both sides are sorted, because who comes matters here and not in which order.
  expect(kinds(true).sort()).toEqual(strongest.sort());
  // From here on the player's own choice counts instead of strength. Positions start at 1: YanJia
  // gets 1, Fairy 2 and Hero 3, so a member who isn't captain goes without the hero.
  lineUp(player).units = [FuncType.YanJia, FuncType.Fairy, FuncType.Hero].map((Type, at) => ({
    Id: String(Type),
    Type,
    Pos: at + 1,
  }));
  expect(kinds(true).sort()).toEqual([UNIT_TYPE.PetA, UNIT_TYPE.YanJia, UNIT_TYPE.Hero].sort());
  expect(kinds(false).sort()).toEqual([UNIT_TYPE.PetA, UNIT_TYPE.YanJia].sort());
  // A pet keeps its place there while it rests.
  const [pet] = petsOf(player);
  lineUp(player).units = [{ Id: pet.Id, Type: FuncType.Pet, Pos: 1 }];
  // Read without sorting, as the place itself is tested: the pet at position 1 comes first
  // although its `B` is 0.
  expect([pet.B, kinds(true)[0]]).toEqual([0, UNIT_TYPE.Pet]);
});

test('a partner is as strong in a team that is picked by hand as beside the role', () => {
  const player = grown();
  // Kids are left out of the comparison; the others are reduced to kind, health, attack and
  // defence.
  const strengths = (team: readonly s.Combatant[]) =>
    team.flatMap(({ kind, hp, atk, def }) => (kind === UNIT_TYPE.SoulBoy ? [] : [[kind, hp, atk, def]]));
  const picked = membersOf(player).map(({ fighter }) => fighter);
  // `arrayContaining` is content with an empty list, so this makes sure that there is something to
  // compare.
  expect(picked.length).toBeGreaterThan(4);
  expect(strengths(s.companionsOf(player))).toEqual(expect.arrayContaining(strengths(picked)));
});

test('the merged fairy fights with all that she has been raised with', () => {
  // Opens a new player for each query, so the ways of raising her don't add up. A fairy missing
  // from a raised team counts as 0, which can't exceed the plain attack and is therefore reported.
  const attack = (query = {}) => s.ownTeam(grown(query)).find(({ kind }) => kind === UNIT_TYPE.PetA)?.atk ?? 0;
  const plain = attack();
  const raised = [{ topGrade: FuncType.FairyClass }, { topGrade: FuncType.FaQi }, { dressed: 1 }];
  expect(raised.filter((query) => attack(query) <= plain)).toEqual([]);
});

test("to the domain's sites go only partners that the player has, each with its own worth", () => {
  const player = grown();
  const { Warrior, YanJa, Hero, FairyBoy, YIShow } = SearchPartnerType;
  const { Show_YanJiaId, Show_HeroId, Show_Kid_Boy, Show_Alien_Id } = s.attrs(player);
  // Runs parallel to the kinds in the next line, which are matched by index: the two lists must
  // keep the same order.
  const own = [PLAIN_GOD, Show_YanJiaId, Show_HeroId, Show_Kid_Boy, Show_Alien_Id];
  // An unknown partner would give undefined. It becomes 0 here, and the check for a minimum above
  // 0 catches it.
  const powers = [Warrior, YanJa, Hero, FairyBoy, YIShow].map((kind, at) => powerOf(player, kind, own[at]) ?? 0);
  expect(Math.min(...powers)).toBeGreaterThan(0);
  // A set drops duplicates, so equal sizes mean that no two partners share one power.
  expect(new Set(powers).size).toBe(powers.length);
  expect([Warrior, YanJa, Hero, FairyBoy, YIShow].map((kind) => powerOf(player, kind, 99))).toEqual(
    Array(5).fill(undefined),
  );
});

test('who has more companions than there are seats fights without the weakest', () => {
  const player = grown();
  const [, , , pet] = petsOf(player);
  // Sends one more pet along, so that there are more companions than seats.
  pet.B = 3;
  const team = s.ownTeam(player);
  expect(team.filter((who) => !isDragon(who))).toHaveLength(10);
  // A helper takes the seat of the weakest, not of the last.
  const [role, ...companions] = team;
  // Two are seated already, the role and a helper from the cast. The ten counted above are the
  // role and nine companions; with the helper they would be eleven, so one has to go.
  const left = withCompanions([role, s.teamOf(s.CAST[0])[0]], companions);
  // Weakness is health times attack; defence has no part in it, and dragons are passed over.
  // `filter` gives a new list, so sorting leaves the order of `companions` alone. The next check
  // compares by identity, so `withCompanions` has to hand on the same objects.
  const weakest = companions.filter((who) => !isDragon(who)).sort((a, b) => a.hp * a.atk - b.hp * b.atk)[0];
  expect(companions.filter((who) => !left.includes(who))).toEqual([weakest]);
  expect(s.startFight(player, { kind: BATTLE_TYPE.QieCuo, enemies: [{ name: '', hp: 1, atk: 1, def: 1 }] })?.won).toBe(
    true,
  );
});

/** What the fighters of a kind deal with the skills that they have, all else being equal. */
function dealtBy(player: s.Player, kind: UNIT_TYPE): number {
  // Health, attack and defence are made equal on copies of the fighters, which leaves their skills
  // to decide the damage.
  const team = s
    .ownTeam(player)
    .filter((who) => who.kind === kind)
    .map((who) => ({ ...who, hp: 1e9, atk: 10_000, def: 0 }));
  const target = { name: '', hp: 1e9, atk: 1, def: 10_000 };
  // The function that returns 0.5 gives the same value at each call, so two runs differ by the
  // skills and not by chance.
  return new Bout(team, [target, target, target, target, target], () => 0.5).decide(15).damage;
}

test.each([
  ['升仙', UNIT_TYPE.PetA, 'Show_MergePetA_Skin', FuncType.FairyCx],
  ['铸甲', UNIT_TYPE.YanJia, 'Show_YanJia_Skin', FuncType.YanJa],
  ['星变', UNIT_TYPE.Warrior, 'Show_WarriorId', FuncType.Warrior],
  ['潜能', UNIT_TYPE.SoulBoy, 'Show_Fairy_Boy', FuncType.FairyBoy],
  ['化神', UNIT_TYPE.Player, 'Show_ZV1_Skin', ZORVAN_SKINS[0]],
])('%s strengthens the moves of the partner who wears the skin', (_name, kind, slot, type) => {
  const player = grown();
  const skin = s.rowsOf(s.tables.Cfg_Skin_Data).find(({ SpeFuncType }) => SpeFuncType === type);
  const Id = skin?.Id ?? 0;
  // The rows for this skin are flattened into one list, so that its ends are the first and the
  // last step. A type without an extension table of its own falls back to `Cfg_ZV_HuanShen`.
  const steps = s.rowsOf(s.tables[EXTENSION_KINDS[type]?.table ?? 'Cfg_ZV_HuanShen'][Id]).flat();
  const dealt = [steps[0], steps[steps.length - 1]].map(({ GCGrade, GCLevel }) => {
    // Both records are replaced as a whole on each pass, so the second run keeps nothing of the
    // first step.
    s.userData(player).Skins = [{ Id, L: 25, W: 1 }];
    s.userData(player).SkinsExt = [
      new Msg.SkinsExtData({ Id, FuncId: type, Status: 1, Grade: GCGrade, Level: GCLevel }),
    ];
    s.setAttrs(player, { [slot]: Id });
    return dealtBy(player, kind);
  });
  expect(dealt[1]).toBeGreaterThan(dealt[0]);
});

/*
 * Builds ready-made fights from the attributes of the role that looks on. Each function in
 * SAMPLE_FIGHTS returns the kind of battle, a seed and both teams. Two small builders turn a
 * single multiplier into health, attack and defence, and special figures are laid over these where
 * a fight needs them.
 */
import { ROSTER } from '#look/figures/roster';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { SKILL } from '#table/battle';
import type { Combatant } from './Combatant';

export interface SampleFight {
  kind: BATTLE_TYPE;
  allies: Combatant[];
  enemies: Combatant[];
  seed: number;
  formations?: [own: number, enemy: number];
}

/** A monster or pet with its own name. `might` 1 is about a fresh role. */
function beast(look: number, might: number, more: Partial<Combatant> = {}): Combatant {
  // A look that the roster does not know yields no error: the unit gets an empty name and counts
  // as a monster.
  const figure = ROSTER.find(({ id }) => id === look);
  const kind = figure?.kind === 'pet' ? UNIT_TYPE.Pet : UNIT_TYPE.Monster;
  // `more` comes last and so wins: `might` 1 with `{ hp: 2000 }` has 2000 health but still 100
  // attack and 50 defence. Without `skills` in it, `skillsOf` picks them by look.
  return { name: figure?.name ?? '', look, kind, hp: 600 * might, atk: 100 * might, def: 50 * might, ...more };
}

function player(attrs: Partial<RoleAttrs>, might: number, skills: number[]): Combatant {
  // Speed stays at 120 whatever the might, ahead of the usual 100 of beasts. Might 2 gives 2000
  // health, 260 attack and 100 defence.
  const strength = { hp: 1000 * might, atk: 130 * might, def: 50 * might, speed: 120 };
  return { name: attrs.Nick ?? '', kind: UNIT_TYPE.Player, attrs, skills: skills.map((id) => ({ id })), ...strength };
}

const RIVAL = {
  Nick: '凌波仙子',
  WorldName: 'S2',
  UserId: 7,
  RoleId: 2,
  Show_Head: 2,
  Show_HeadFrame: 101,
  RealmLevel: 2,
};
/**
 * Each call makes a new array, so `duel` can reverse the enemy's row in place without turning that
 * of the allies.
 */
const pets = (might: number) => [7002, 7003, 7004, 7005, 7001, 7006, 7007, 7008].map((look) => beast(look, might));

/** Fights to look at. Each always takes the same course, whatever the role's strength. */
export const SAMPLE_FIGHTS = {
  boss: (own) => ({
    kind: BATTLE_TYPE.STAGE_BOSS,
    seed: 1,
    allies: [player(own, 2, [SKILL.swordRain, SKILL.bloodBlade]), beast(7003, 1.4)],
    enemies: [beast(2101, 1, { hp: 2000 }), beast(2001, 0.8), beast(2007, 0.8)],
  }),
  duel: (own) => ({
    kind: BATTLE_TYPE.QieCuo,
    seed: 2,
    formations: [1, 2],
    allies: [player({ ...own, RealmLevel: 5 }, 40, [SKILL.judgement, SKILL.swordRain]), ...pets(26), beast(2004, 26)],
    enemies: [player(RIVAL, 34, [SKILL.doubles, SKILL.frost]), ...pets(22).reverse(), beast(2006, 22)],
  }),
  // Brings servants, reserves, thorns and a second life into one fight. Whoever has the summoning
  // skill needs a `servant` beside it. The `skills` given to 2103 replace those of its look, they
  // do not add to them.
  long: (own) => ({
    kind: BATTLE_TYPE.STAGE_BOSS,
    seed: 5,
    allies: [
      { ...player(own, 4, [SKILL.summon, SKILL.doubles, SKILL.thunder]), servant: beast(7007, 2), secondLife: 0.5 },
      beast(7002, 2, { reserve: beast(7004, 3) }),
      beast(7008, 3),
    ],
    enemies: [
      beast(2103, 4, { hp: 9500, skills: [{ id: SKILL.summon }, { id: SKILL.bloodBlade }], servant: beast(2005, 2) }),
      beast(2002, 2, { thorns: 0.2, reserve: beast(2009, 2) }),
      beast(2003, 2),
    ],
  }),
  legends: (own) => ({
    kind: BATTLE_TYPE.STAGE_BOSS,
    seed: 3,
    allies: [
      player(own, 6, [SKILL.swordRain]),
      ...[8303, 8107, 8151, 8211, 8404, 1703, 7215, 8503, 50001].map((look) => beast(look, 4)),
    ],
    enemies: [2110, 2108, 2109, 2112, 7603, 7703, 1341, 2107].map((look) => beast(look, 4)),
  }),
  lost: (own) => ({
    kind: BATTLE_TYPE.STAGE_BOSS,
    seed: 4,
    allies: [player(own, 1, [SKILL.swordRain])],
    enemies: [beast(2102, 3, { hp: 6000 })],
  }),
} satisfies Record<string, (own: Partial<RoleAttrs>) => SampleFight>;

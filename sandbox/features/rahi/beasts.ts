/** What a player has of alien and illusion beasts, and what they are worth. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { abilityFactor, levelAmounts, lineSkillLevel } from '#s/m/rahi/huanshou/rules';
import { HSLine, SKILL_ABILITIES, SuitEffect } from '#s/m/rahi/ids';
import { plateSets, skillLevelAt, suitSteps } from '#s/m/rahi/rules';
import { besideRole } from '#sandbox/fight/besideRole';
import { attrs, type Learnt, type Player, type Share, type Strength, slice, sumOf, tables } from '#sandbox/services';
import { boostSet } from '#table/huanShou';
import type { HSData, HSPhotoBookData, PlayerAlien } from '#types/proto';

export const FIRST_BAG_SIZE = 20;

export const aliens = slice(() => new Map<number, PlayerAlien>());

export const illusions = slice(() => ({
  owned: new Map<number, HSData>(),
  codex: new Map<number, HSPhotoBookData>(),
  lastId: 0,
  bagSize: FIRST_BAG_SIZE,
  breedTime: 0,
}));

const attachedOf = (player: Player) => illusions(player).owned.get(attrs(player).Show_HS);

/** Without its plate. */
const ownShare = ({ Active, Id, Lev }: PlayerAlien): Share =>
  Active ? [tables.Cfg_Alien[Id]?.ActiveAttr, tables.Cfg_AlienLevel[Lev]?.AttrId] : [];

function alienShare(record: PlayerAlien): Share {
  const { suit, base, percent, strength, master, stars } = plateSets(tables, record);
  return [ownShare(record), suit, strength, master, stars, sumOf(base, percent / WHOLE)];
}

/** Without its skills. */
const bodyShare = (beast: HSData): Share => [
  tables.Cfg_HS_Tab[beast.IId]?.BaseAttrId,
  Object.fromEntries(levelAmounts(tables, beast).map(({ k, v }) => [`Attr_${k}`, Math.floor(v)])),
];

function illusionShare(beast: HSData): Share {
  const kind = tables.Cfg_HS_Tab[beast.IId];
  const superLevel = lineSkillLevel(tables, beast.SELev, HSLine.superEvolution);
  return [
    bodyShare(beast),
    beast.SkillStudy.map(({ SkillId }) => boostSet(SkillId)),
    kind && superLevel ? boostSet(kind.SuperEvolutionSkills, superLevel) : undefined,
  ];
}

export function codexShare({ Id, Active, Star }: HSPhotoBookData) {
  return sumOf(
    tables.Cfg_HS_PhotoBook[Id]?.BaseAttrId,
    Active ? (tables.Cfg_HS_PhotoBookStar[Star]?.AttrTimes ?? 0) : 0,
  );
}

export function beastShare(player: Player): Share {
  const attached = attachedOf(player);
  return [
    [...aliens(player).values()].map(alienShare),
    attached && illusionShare(attached),
    [...illusions(player).codex.values()].map(codexShare),
  ];
}

/** What the beast's page adds up to, with the illusion beast that the one in battle carries. */
export function alienWorth(player: Player, record: PlayerAlien): number {
  const attached = attrs(player).Show_Alien_Id === record.Id ? attachedOf(player) : undefined;
  return sumOf([ownShare(record), attached && bodyShare(attached)]).FightValue;
}

/** With its plate, and the illusion beast that every alien beast carries into battle. */
export function alienStrength(player: Player, record: PlayerAlien, role?: Strength) {
  const attached = attachedOf(player);
  return besideRole(player, sumOf([alienShare(record), attached && illusionShare(attached)]).FightValue, role);
}

/** Its own, those of its plate, and those of the illusion beast that is attached. */
export function beastSkills(player: Player, record: PlayerAlien): Learnt[] {
  const row = tables.Cfg_Alien[record.Id];
  const attached = attachedOf(player);
  const kind = attached && tables.Cfg_HS_Tab[attached.IId];
  if (!row) return [];
  const level = skillLevelAt(tables, row.MPId, record.Star).curlev;
  const [cute, fierce] = SKILL_ABILITIES.map((ability) => abilityFactor(tables, attached, ability));
  return [
    ...(kind ? [{ id: String2Item(kind.ActiveSkillId).id, level: domainLevel(attached) }] : []),
    { id: row.SkillAId, level, factor: cute },
    { id: row.ShowSkillBId, level, factor: fierce },
    ...suitSteps(tables, record, SuitEffect.skill).map(({ SkillId }) => ({ id: SkillId })),
    ...(kind?.ReturnHpSkillId ? [{ id: kind.ReturnHpSkillId }] : []),
  ];
}

const domainLevel = (attached: HSData | undefined) =>
  attached ? lineSkillLevel(tables, attached.ELev, HSLine.evolution) : 0;

/** The alien beast that goes into the role's fights, in its fierce form. */
export function fighterOf(player: Player, role: Strength) {
  const record = aliens(player).get(attrs(player).Show_Alien_Id);
  const row = record && tables.Cfg_Alien[record.Id];
  if (!record || !row) return [];
  return [
    {
      name: row.Name,
      templateId: row.Id,
      kind: UNIT_TYPE.Alien,
      look: numbersOf(row.AnimId).at(-1),
      ...alienStrength(player, record, role),
      skills: beastSkills(player, record),
    },
  ];
}

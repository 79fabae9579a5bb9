/*
 * Builds the figures that stand on the battlefield, and the effects and depths that go with them.
 * showUnit gets a role model for a unit's record, lets the record's type decide between a dressed
 * player and a creature, and then adds the bar, the hound and the spirit companion. A creature's
 * look comes from the record if it names one, otherwise from the monster's configuration or the
 * owner's data.
 */
import type { Node, Vec2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { NPC } from '#m/act/NPC';
import { facingOf, isTeamDown, isTeamUp } from '#m/battle/seats';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MONSTER_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config, type Keyed } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { NUMBER_ATTRS } from '#m/mgr/roleAttrs';
import type { FightUnit } from '#types/proto';

const { STAND, DEFAULT } = ACTION_TYPE;
const { ROLE, PET, SKILL } = ACTION_RES_TYPE;
const OWN_BAR_COLOR = '#46e070';
const NPC_NAME_COLOR = '#6ce1fc';
/** The order of skill effects in the battle layer. Units stand below it, sorted by their height on the screen. */
export const skillDeep = 60;
/** It lies under every part of the figure. */
export const CIRCLE = { name: 'battleArray', order: -1 };
const CIRCLE_ATTRS: Keyed<keyof typeof NUMBER_ATTRS> = {
  [UNIT_TYPE.Pet]: 'Show_FaZheng_Pet',
  [UNIT_TYPE.PetA]: 'Show_FaZheng_PetA',
  [UNIT_TYPE.Warrior]: 'Show_FaZheng_Warrior',
  [UNIT_TYPE.SoulBoy]: 'Show_FaZheng_Kid',
  [UNIT_TYPE.YanJia]: 'Show_FaZheng_YanJia',
  [UNIT_TYPE.Hero]: 'Show_FaZheng_Hero',
};
const FARTHEST_Y = 400;
const PIXELS_PER_ORDER = 16;

/**
 * The lower on the screen, the further in front: y 80 gives (400 - 80) / 16 = 20, and y -80 gives
 * 30. Results are held between 1 and 59, so even y -600 stays below the skill effects at 60.
 */
export function depthAt({ y }: Vec2): number {
  return Math.min(skillDeep - 1, Math.max(1, Math.round((FARTHEST_Y - y) / PIXELS_PER_ORDER)));
}

function getRole(model: RoleM, direct: number): AiaPly {
  const figure = AiaMgr.I.getRoleNodeByRoleModel(model, false, true);
  figure.playAction(STAND, direct);
  return figure;
}

function getNPC(resId: number, direct: number, monsterKind = 0): AiaPly {
  const figure = new NPC(resId, monsterKind === MONSTER_TYPE.Soul_MONSTER ? ROLE : PET, direct, STAND, true, true);
  figure.plates.setNameColor(NPC_NAME_COLOR);
  return figure;
}

/** The dressed figure of a unit, facing the other side. */
export function showUnit(record: FightUnit): AiaPly {
  const model = RoleM.I.GetUser(record);
  const direct = facingOf(isTeamUp(record.P));
  const figure = record.T === UNIT_TYPE.Player ? getRole(model, direct) : creature(record, model, direct);
  figure.name = `unit_${record.P}`;
  figure.fightUnitType = record.T;
  figure.fightI = record.I;
  figure.scale = MapCfg.I.FIGHT_SCALE;
  figure.plates.showHealthBar(true);
  const bar = figure.plates.healthBar?.barSprite;
  if (bar && isTeamDown(record.P)) bar.node.color = OWN_BAR_COLOR;
  if (record.DogAnimId) figure.companions.setDog(record.DogAnimId);
  if (record.ZorvanId) addZV(figure, record.ZorvanId);
  return figure;
}

/** As its owner shows it. */
function lookOf(kind: number, { d }: RoleM): number {
  if (kind === UNIT_TYPE.Dragon) return CfgPse.I.getDragonAnimID(d);
  return CfgPse.I.getFollowerSkinResID(d).find(({ t }) => t === kind)?.roleResID ?? 0;
}

function creature(record: FightUnit, model: RoleM, direct: number): AiaPly {
  const template = record.T === UNIT_TYPE.Monster ? Config.I.Cfg_Monster_Data[record.I] : undefined;
  // An id in the record wins; a monster without one takes its template's, and other kinds the look
  // in the owner's data, which is 0 for a follower that is not found.
  const resId = record.AnimId || (template ? template.AnimId : lookOf(record.T, model));
  const figure = getNPC(resId, direct, template?.UnitType);
  // addZV later reads the model from the figure, so it has to be set by then.
  figure.setRoleModel(model);
  figure.plates.userName = model.d.Nick || (template?.Name ?? '');
  addCircle(figure, record, model);
  return figure;
}

/** A partner's circle is a child of its own, so that a reserve can take it over. */
function addCircle(figure: AiaPly, { T, P }: FightUnit, { d }: RoleM): void {
  const shownIn = CIRCLE_ATTRS[T];
  const resId = shownIn ? CfgPse.I.getFaZhengAnimID(d[shownIn]) : 0;
  // There is no circle for a kind without an attribute above or without an id, nor for the upper
  // side while PBFZ is set.
  if (!resId || (isTeamUp(P) && AiaCfg.I.setting(STEPB.PBFZ))) return;
  figure.addChild(new AiaCom(resId, ACTION_RES_TYPE.CRICLE, ACTION_DIRECT.DEFAULT, STAND), CIRCLE.order, CIRCLE.name);
}

/** Puts a spirit companion at the figure's back. */
export function addZV(figure: AiaPly, companionId: number, skinId = 0): void {
  const { d } = figure.roleModel;
  const worn = d.Show_ZV1_Skin || d.Show_ZV2_Skin || d.Show_ZV3_Skin || d.Show_ZV4_Skin || d.Show_ZV5_Skin;
  // A skin passed in comes first, then the first nonzero one of those worn, then the companion's
  // own; if the chosen one is not configured, nothing is added.
  const skin = Config.I.Cfg_Skin_Data[skinId || worn || (Config.I.Cfg_Zorvan_Data[companionId]?.SkinId ?? 0)];
  if (!skin) return;
  const direct = figure.role.resourceDirect;
  // A back part that is still valid is kept and given the new look; otherwise one is built below.
  if (figure.companions.backPart?.isValid) {
    figure.companions.addAiaBack(skin.AnimId, direct);
    return;
  }
  figure.companions.backPart = getNPC(Number(skin.AnimId), direct);
  figure.companions.addAiaBack();
}

/** An effect under `parent`. One that does not loop plays at the speed of the fight, and then goes. */
export function getSkill(resId: number, parent: Node, order: number, loop = false): AiaCom {
  // effect is assigned only below, so finish must not run before the constructor returns.
  // Field.playSkill passes loop as true even for effects that it plays once, because this destroy
  // would take them from its spares.
  const finish = loop ? null : () => effect.destroy();
  const speed = loop ? 1 : 1 / AiaCfg.I.SPEED;
  const effect = new AiaCom(
    resId,
    SKILL,
    ACTION_DIRECT.SHOW,
    DEFAULT,
    loop ? 'loop' : 'once',
    finish,
    null,
    true,
    speed,
  );
  parent.addChild(effect, order);
  return effect;
}

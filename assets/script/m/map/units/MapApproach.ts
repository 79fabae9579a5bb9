import { isValid, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_RES_TYPE } from '#m/cfg/AiaCfg';
import { BtlCfg, MONSTER_TYPE, UNIT_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { isWithin } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import type { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Tool } from '#m/uts/Tool';
import { type C2SStartFight, ProtoId } from '#types/proto';
import { standCell } from './cells';
import { isOnInstance } from './dressing';
import { AT_GOODS, AT_MONSTER, AT_NPC, AT_PLAYER, ONE_FOE } from './handOver';
import { SECT_PET, unitLook } from './unitLook';

const NO_AIM = -1;
const REACH_CELLS = 5;
/** Longer than the wait for a route: a role that then stands has failed to set out. */
const GIVE_UP_SECONDS = 6;
const CORNERS = [v2(0, 0), v2(-1, -1), v2(1, -1), v2(1, 1), v2(-1, 1)];

/** Leads the own role to a touched figure, and starts what belongs to it. */
export class MapApproach {
  /** Whom the role is walking to; -1 for nobody. */
  aimID = NO_AIM;
  /** The last unit that it has set out for. */
  tempAimID = NO_AIM;

  private onArrival: (() => void) | null = null;

  constructor(private readonly map: MapMgr) {}

  chacterFightClick(kind: ACTION_RES_TYPE, model: RoleM, walkFirst: boolean): void {
    trace('===开始寻找攻击目标====');
    const id = model.userID;
    // A player in disguise wears the sheets of a monster.
    const isOfRole = kind === ACTION_RES_TYPE.ROLE || this.map.getCharacter(id)?.roleModel === model;
    // These two maps keep their made-up players among the units.
    const isPlayer = isOfRole && !isOnInstance(MapType.TXQY) && !isOnInstance(MapType.SYDT);
    if (!isPlayer) {
      if (walkFirst) this.autoFightMonster(id);
      else this.fightUnitAtOnce(id);
    } else if (walkFirst) {
      this.autoFightRole(id);
      E.I.onE(EId.On_MOVE_AND_ATTACK_ROLE, id);
    } else {
      this.fightPlayerAtOnce(id);
    }
  }

  /** An NPC or a collectable is always walked to. */
  chacterWalkClick(_kind: ACTION_RES_TYPE, { userID }: RoleM, _walkFirst = true): void {
    this.autoFightMonster(userID);
  }

  /** Corners count clockwise from the upper left one, which is 1; any other number is the unit's own cell. */
  chacterHerbWalkClick(kind: ACTION_RES_TYPE, { userID: id }: RoleM, corner: number): void {
    const cell = this.map.figures.unit(id)?.roleCellSerial;
    if (kind === ACTION_RES_TYPE.ROLE || !cell) return;
    const { x, y } = CORNERS[corner] ?? CORNERS[0];
    this.approach(id, v2(cell.x + x, cell.y + y), this.moveToBox);
  }

  autoFightMonster(id: number): void {
    const { currentMap, currentMapProto } = MapCfg.I;
    const unit = this.map.figures.unit(id);
    if (isDead() || !unit || currentMap?.MapId !== currentMapProto?.MapId) return;
    if (this.isHeadingFor(id) && unit.unitType !== MONSTER_TYPE.NPC) return;
    trace(`dong_: 自动去攻击怪物:${id}`);
    this.tempAimID = id;
    this.approach(id, this.getStandCellSerial(unit), this.moveEndCallFuncNPC);
  }

  autoFightRole(id: number): void {
    if (isDead() || this.isHeadingFor(id)) return;
    this.approach(id, this.getStandCellSerial(this.map.getCharacter(id)), this.moveEndCallFuncRole);
  }

  /** Null when the target is gone. */
  getStandCellSerial(target: AiaPly | null): Vec2 | null {
    return isValid(target) ? standCell(target.roleCellSerial, MapMove.I.roleCellSerial) : null;
  }

  resetAutoFightAimID(): void {
    this.aimID = NO_AIM;
    if (this.onArrival) E.I.remE(EId.On_MOVE_END, this.onArrival, this);
    this.onArrival = null;
    this.map.timers.cancel('approach');
  }

  moveEndCallFuncNPC(): void {
    const unit = this.unitArrivedAt();
    const kind = unit && unitTypeOf(unit);
    if (!unit || kind === undefined || kind === MONSTER_TYPE.BSJ_NPC || kind === MONSTER_TYPE.Zoo_NPC) return;
    const request = requestAgainst(unit);
    if (kind === MONSTER_TYPE.Goods) {
      AT_GOODS[instanceType()]?.(unit, request);
    } else if (isOnInstance(MapType.TXQY)) {
      E.I.onE(EId.On_QYFIGHT);
    } else if (kind === MONSTER_TYPE.NPC) {
      AT_NPC[instanceType()]?.(unit, request);
    } else {
      E.I.onE(EId.On_CLICK_MONSTER, unit.roleModel);
      const handOver = AT_MONSTER[instanceType()];
      if (handOver) handOver(unit, request);
      else if (isWithin(unit.roleCellSerial, MapMove.I.roleCellSerial, REACH_CELLS)) this.fightNet(request);
    }
  }

  moveEndCallFuncRole(): void {
    const id = this.aimID;
    this.resetAutoFightAimID();
    if (!MapCfg.I.isLoadMapComplete) return;
    const player = this.map.getCharacter(id);
    if (!player) {
      trace(`${id},编号人物已清除`);
      return;
    }
    E.I.onE(EId.On_CLICK_ROLE, player.roleModel);
    // Not by its sheets: a player in disguise wears those of a monster.
    const request = { Type: UNIT_TYPE.Player, Id: id };
    const handOver = AT_PLAYER[instanceType()];
    if (handOver) handOver(player, request);
    else this.fightNet(request);
  }

  moveToBox(): void {
    const box = this.unitArrivedAt();
    if (box) AT_GOODS[instanceType()]?.(box, requestAgainst(box));
  }

  /** One fight at a time. */
  fightNet(request: C2SStartFight): void {
    if (!BtlCfg.I.isFight) NetMgr.I.sendMessage(ProtoId.C2SStartFight_ID, request);
  }

  private fightUnitAtOnce(id: number): void {
    const unit = this.map.figures.unit(id);
    const challenge = ONE_FOE[instanceType()];
    if (isOnInstance(MapType.LSY)) return;
    if (challenge) {
      challenge();
    } else if (unit) {
      E.I.onE(EId.On_CLICK_MONSTER, unit.roleModel);
      this.fightNet({ Type: UNIT_TYPE.Monster, Id: id });
    } else {
      Tool.I.log(`${id},编号怪物已清除`);
    }
  }

  private fightPlayerAtOnce(id: number): void {
    const player = this.map.getCharacter(id);
    if (player) {
      E.I.onE(EId.On_CLICK_ROLE, player.roleModel);
      this.fightNet({ Type: UNIT_TYPE.Player, Id: id });
    } else {
      Tool.I.log(`${id},编号人物已清除`);
    }
  }

  private isHeadingFor(id: number): boolean {
    return this.aimID === id && MapMove.I.isMove;
  }

  private approach(id: number, cell: Vec2 | null, onArrival: () => void): void {
    this.resetAutoFightAimID();
    if (!cell) {
      this.map.complain(`${id} is gone: there is nobody to walk to`);
      return;
    }
    this.aimID = id;
    this.onArrival = onArrival;
    E.I.addE(EId.On_MOVE_END, onArrival, this);
    this.map.timers.every('approach', GIVE_UP_SECONDS, () => MapMove.I.isMove || this.resetAutoFightAimID());
    E.I.onE(EId.On_SET_ROLE_MOVE, cell);
  }

  /** Ends the approach before anybody hears of it, so that they may start the next one. */
  private unitArrivedAt(): AiaPly | null {
    if (!MapCfg.I.isLoadMapComplete) return null;
    const id = this.aimID;
    this.resetAutoFightAimID();
    const unit = this.map.figures.unit(id);
    if (unit) return unit;
    trace(`${id},编号怪已清除`);
    E.I.onE(EId.On_MoveToNPCEnd_MstLost, id);
    return null;
  }
}

const instanceType = () => MapCfg.I.currentMap?.InstanceType ?? MapType.Default;

function trace(text: string): void {
  if (NetMgr.I.Debug) console.log(text);
}

function isDead(): boolean {
  const dead = RoleM.I.d.LifeState > 0;
  if (dead) Tool.I.log('人物死亡状态,不能移动');
  return dead;
}

function requestAgainst({ role, roleModel }: AiaPly): C2SStartFight {
  return {
    Type: role.resourceType === ACTION_RES_TYPE.ROLE ? UNIT_TYPE.Player : UNIT_TYPE.Monster,
    Id: roleModel.userID,
  };
}

/** In the sect's pasture all but the raging beast are pets. */
function unitTypeOf({ roleModel: { userTemplateID }, MT }: AiaPly): number | undefined {
  const isPet = isOnInstance(MapType.LSY) && userTemplateID !== Config.I.Cfg_Sect_Animal_Rage_Data[1]?.MonsterId;
  return unitLook(userTemplateID, isPet ? SECT_PET : MT)?.UnitType;
}

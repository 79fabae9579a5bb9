import type { Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { isSameCell, MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { numbersOf } from '#m/uts/itemTexts';
import { randomNum } from '#m/uts/numbers';
import type { StageRow } from './stageLine';

export interface Roamer {
  /** Its place in the map's monster group, from 1. */
  Id: number;
  IID: number;
  Pos: Vec2;
  dirEct: ACTION_DIRECT;
}

/** Picks the monsters that the role meets, one after another, along the trace of a stage map. */
export class Roamers {
  monIndex = 1;
  /** Below 0: the walk goes on from the point on which the role stands. */
  posIndex = 1;

  next(row: StageRow | undefined): Roamer | undefined {
    const map = MapData.I;
    const mapId = map.currentMap?.MapId ?? 0;
    if (map.previousMapID !== mapId) {
      map.previousMapID = mapId;
      this.monIndex = this.posIndex = 1;
    }
    if (!map.isFieldMap) return undefined;

    const roamer = { Id: 0, IID: 0, Pos: { x: 0, y: 0 }, dirEct: ACTION_DIRECT.RIGHT_DOWN };
    if (!row) return roamer;
    const bosses = numbersOf(row.BossGroup);
    MapCfg.I.bossResID = Config.I.getCfgMonster(bosses[randomNum(0, bosses.length - 1)])?.AnimId ?? 0;
    return { ...roamer, ...this.nextKind(numbersOf(row.MonsterGroup)), ...this.nextPlace(map.curMapTracePosArr) };
  }

  private nextKind(group: number[]) {
    const index = this.monIndex;
    this.monIndex = following(index, group);
    return index < group.length ? { Id: index + 1, IID: Config.I.getCfgMonster(group[index])?.MonsterId ?? 0 } : {};
  }

  /** The monster stands beyond its point and looks back, so that the role stops on the trace and faces it. */
  private nextPlace(trace: Vec2[]) {
    const index = this.posIndex < 0 ? trace.findIndex((at) => isSameCell(at, MapMove.I.roleCellSerial)) : this.posIndex;
    this.posIndex = following(index, trace);
    const point = trace[index];
    if (!point) return {};
    const before = trace.at(index - 1) ?? point;
    const push = MapCfg.I.disRoleVMMonster - 1;
    const Pos = { x: point.x + (point.x > before.x ? push : -push), y: point.y + (point.y > before.y ? push : -push) };
    MapData.I.currentVMMonsterPos = { ...point };
    return { Pos, dirEct: MapCfg.I.useCellSerial2Direct(Pos.x, Pos.y, point.x, point.y) };
  }
}

const following = (index: number, list: unknown[]) => (index + 1 < list.length ? index + 1 : 0);

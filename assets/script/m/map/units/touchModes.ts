import { type AiaPly, FightType } from '#m/act/AiaPly';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import type { MapRow } from '#m/map/MapData';
import { RoleM } from '#m/mgr/RoleM';

const { Player: BY_BUTTON, Fight: AT_ONCE, Talk, None } = FightType;

/** By the map's `BattleType`. */
const FIGHT_TYPES: Record<number, { units?: FightType; players?: FightType } | undefined> = {
  1: { units: BY_BUTTON },
  2: { players: BY_BUTTON },
  3: { units: AT_ONCE },
  4: { players: AT_ONCE },
  5: { units: BY_BUTTON, players: BY_BUTTON },
  6: { units: BY_BUTTON, players: AT_ONCE },
  7: { units: AT_ONCE, players: BY_BUTTON },
  8: { units: AT_ONCE, players: AT_ONCE },
};

enum AttackType {
  nobody,
  everybody,
  otherServers,
}

/** The row of the map that the server has named last. */
export function serverMap(): MapRow | undefined {
  return Config.I.Cfg_Map_Data[MapCfg.I.currentMapProtoA?.MapId ?? 0];
}

export function givePlayerTouchMode(figure: AiaPly): void {
  const map = serverMap();
  if (!map) return;
  const isOwnServer = figure.roleModel.d.ShowAreaId === RoleM.I.d.ShowAreaId;
  const isSpared = map.AttackType === AttackType.nobody || (map.AttackType === AttackType.otherServers && isOwnServer);
  giveMode(figure, map, FIGHT_TYPES[map.BattleType]?.players);
  if (isSpared) figure.fightType = None;
}

export function giveUnitTouchMode(unit: AiaPly): void {
  const map = serverMap();
  if (!map) return;
  giveMode(unit, map, FIGHT_TYPES[map.BattleType]?.units);
  const kind = unit.unitType;
  if (kind === MONSTER_TYPE.Soul_NPC || kind === MONSTER_TYPE.Monster_NPC) unit.clickEnabled = false;
  if (kind !== MONSTER_TYPE.NPC && kind !== MONSTER_TYPE.Goods) return;
  unit.clickEnabled = true;
  unit.fightType = kind === MONSTER_TYPE.Goods && map.InstanceType === MapType.SYDT ? None : Talk;
}

function giveMode(figure: AiaPly, map: MapRow, type = None): void {
  figure.fightType = type;
  if (type === None) return;
  figure.walkType = map.WalkType === 1;
  figure.clickEnabled = true;
}

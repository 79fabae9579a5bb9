import { ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { isWithin, MapData } from '#m/map/MapData';
import type { MapMove } from '#m/map/MapMove';
import { type FieldMonster, mapLife } from '#m/map/mapLife';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';

const HIDDEN_FIGHT_MS = 1500;
/** The last cells of a walk are too few for a sprint. */
const SHORTEST_SPRINT = 2;

/** On a field map: sprints the role towards the next monster, and holds it there until that monster is gone. */
export class FieldMeeting {
  /** 0 while none is met. */
  monsterId = 0;
  private hiddenFight: TimerHandle | null = null;

  constructor(private readonly map: MapMove) {}

  /** True while the walk must wait. */
  check(): boolean {
    if (!MapData.I.isFieldMap) return false;
    E.I.onE(EId.On_CLIENT_BATTLE_CHECK_WINDOW);
    // Behind a window or a battle nobody would see the walk, nor the fight at its end.
    if (!this.map.actionLayer.active) return true;
    const monster = this.checkMonster();
    if (monster) this.atkMeetMonster(monster);
    else this.monsterId = 0;
    return monster !== undefined;
  }

  /** The next monster may have the same id and stand close by: it must count as a new one. */
  onRemoved(id: number): void {
    if (id === this.monsterId) this.forget();
  }

  forget(): void {
    this.monsterId = 0;
    TaskQueue.I.clearTimeout(this.hiddenFight);
    this.setSprint(false);
  }

  private checkMonster(): FieldMonster | undefined {
    const { roleCellSerial, movePathArray } = this.map;
    const { disRoleVMMonster, sprintLen } = MapCfg.I;
    const monsters = mapLife.current?.fieldMonsters() ?? [];
    const near = monsters.find(({ cell }) => isWithin(cell, roleCellSerial, disRoleVMMonster));
    const isLastStretch = movePathArray.length > SHORTEST_SPRINT && movePathArray.length <= sprintLen;
    if (near || monsters.length === 0 || movePathArray.length === 0) this.setSprint(false);
    else if (isLastStretch && !AiaCfg.I.setting(STEPB.PBVF)) this.setSprint(true);
    return near;
  }

  private atkMeetMonster({ id, cell }: FieldMonster): void {
    if (this.monsterId === id) return;
    this.forget();
    this.monsterId = id;
    const figure = this.map.meRole;
    figure?.walking.initPositionFollower();
    if (!AiaCfg.I.setting(STEPB.PBVF)) {
      mapLife.current?.initMe();
      return;
    }
    figure?.playAction(ACTION_TYPE.STAND);
    this.hiddenFight = TaskQueue.I.setTimeout(() => {
      const centre = this.map.SceneCenterCellSerial;
      const { cellBlockX, cellBlockY } = MAP_CONFIG;
      E.I.onE(EId.On_DelMonsterFromMap, id, (cell.x - centre.x) * cellBlockX, (centre.y - cell.y) * cellBlockY);
      figure?.playAction(ACTION_TYPE.RUN);
    }, HIDDEN_FIGHT_MS);
  }

  /** Followers cannot keep up with a sprint: they vanish, and are at the role's side again when it ends. */
  private setSprint(on: boolean): void {
    const figure = this.map.meRole;
    if (!figure?.isValid || MapCfg.I.sprint === on) return;
    MapCfg.I.sprint = on;
    figure.walking.followWalk = !on;
    if (on) {
      figure.marks.showSprint();
    } else {
      figure.marks.hideSprint();
      figure.walking.initPositionFollower();
    }
    for (const follower of figure.followers) follower.active = !on && MapData.I.currentMap?.HideFollower !== 1;
  }
}

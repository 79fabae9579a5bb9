import { ClientBattle } from '#m/battle/ClientBattle';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import type { FieldMonster, MapLife } from '#m/map/mapLife';
import { MapMgr } from '#m/mgr/MapMgr';
import { debugTools } from './debugTools';
import { OwnFigure } from './OwnFigure';

/** The figures' answers to what the ground asks. */
export function lifeOnMap(): MapLife {
  const figures = MapMgr.I;
  const battle = ClientBattle.I;
  let own: OwnFigure | null = null;
  return {
    initialization(scene) {
      figures.initialization();
      own = new OwnFigure(scene);
      debugTools(scene, own);
    },
    lateUpdate: () => figures.lateUpdate(),
    addCharacter: (figure) => figures.addCharacter(figure),
    roleAttrChange: () => own?.roleAttrChange(),
    resetAllPos: () => figures.walks.resetAllPos(),
    resetAutoFightAimID: () => figures.approach.resetAutoFightAimID(),
    popUp: () => figures.popUp(),
    nextCell: (x, y) => figures.walks.nextCell(x, y),
    fieldMonsters: () => meetable(battle),
    cleanYWMonsters: () => figures.units.cleanYWMonsters(),
    initMe: () => battle.initMe(),
    hasEnemies: () => battle.enemies.some(({ hp }) => hp > 0),
    endBattle: (silent) => battle.endBattle(silent),
  };
}

function meetable({ enemy, enemyArr }: ClientBattle): FieldMonster[] {
  const canBeMet = enemy?.isValid && (enemyArr.length > 0 || AiaCfg.I.setting(STEPB.PBVF));
  return canBeMet ? [{ id: enemy.roleModel.userID, cell: enemy.roleCellSerial }] : [];
}

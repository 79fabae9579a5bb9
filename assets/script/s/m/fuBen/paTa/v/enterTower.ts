import { MapCfg } from '#m/cfg/MapCfg';
import { MsgToast } from '#m/ui/MsgToast';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { SceQut } from '#s/com/SceQut';
import { ToweM } from '../ToweM';
import { ToweN } from '../ToweN';
import { TOWERS, type TOWERTYPE } from '../towers';

export function enterTower(type: TOWERTYPE): void {
  if (MapCfg.I.currentMap?.MapId === type) MsgToast.ShowWithColor(`您已在${TOWERS[type].name}场景中...`);
  else if (ToweM.I.isCleared(type)) MsgToast.ShowWithColor('已通关所有层级');
  else if (!isKeptByFight('正在战斗中...')) SceQut.Show(type, () => ToweN.I.CSTowerEnter(type));
}

/** Empty when the role may fight the next floor. */
export const levelHint = (type: TOWERTYPE) =>
  ToweM.I.hasLevelFor(type) ? '' : `角色等级达到${ToweM.I.currentFloor(type)?.NeedLv}级可挑战`;

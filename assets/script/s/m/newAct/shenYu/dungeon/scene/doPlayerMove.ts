import { distance, type Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';

const TICKS_A_SECOND = 50;

/** Walks a figure straight to a cell within so many seconds. False when it cannot go. */
export function doPlayerMove(cell: Vec2, figure: AiaPly | null, seconds = 5, arrived?: () => void): boolean {
  if (!figure) return false;
  if (figure.walking.isMove) {
    console.log('=====该玩家正在移动中=====');
    return false;
  }
  const { x, y } = figure.roleCellSerial;
  const way = distance(figure.position, MapCfg.I.getPosByCell(cell.x, cell.y));
  let pace = seconds === 0 ? 0 : way / (seconds + 1) / TICKS_A_SECOND;
  if (seconds !== 0 && pace <= 0) {
    console.log(' 移动速度为负数');
    pace = MAP_CONFIG.speed;
  }
  figure.walking.sfSpeed = pace;
  figure.playAction(ACTION_TYPE.RUN, MapCfg.I.useCellSerial2Direct(x, y, cell.x, cell.y));
  figure.walking.startMove([cell], () => figure.isValid && arrived?.());
  return true;
}

import { isValid } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { onFoot } from '#m/act/poses';
import { Tailing } from '#m/act/Tailing';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { RoleM } from '#m/mgr/RoleM';
import { isOnInstance } from './dressing';

const OPAQUE = 255;

/** One tick of every player and follower. Unless `asTheyAre`, other players make way for the own role's fights. */
export function tickPlayers(players: ReadonlyMap<number, AiaPly>, asTheyAre: boolean): void {
  const { isFieldMap } = MapData.I;
  const { mapFightNow, SCALE, currentMap, settingIsShowOtherRole } = MapCfg.I;
  const hidesOthers = !settingIsShowOtherRole || (isFieldMap ? mapFightNow : BtlCfg.I.isFight);
  const showsFollowers = !hidesOthers && currentMap?.HideFollower !== 1;
  const isSurvival = isOnInstance(MapType.JXSC);
  const ownId = RoleM.I.userID;
  for (const [id, figure] of players) {
    if (!figure.isValid) continue;
    const isOther = id !== ownId;
    if (!isOther) showFightMark(figure, false);
    else if (isFieldMap) showFightMark(figure, onFoot(figure.role.resourceAction) === ACTION_TYPE.STAND);
    else if (isSurvival) showFightMark(figure, figure.roleModel.d.FightSign === 1 && figure.roleModel.d.LifeState < 1);
    if (isOther && !asTheyAre) show(figure, !hidesOthers);
    if (SCALE !== 1 && figure.scale === SCALE) figure.roleAttr?.find('nickBox/sprite')?.setScale(2 - SCALE);
    figure.walking.lateUpdate();
    if (!isOther && MapMove.I.isMove) Tailing.I.follow(figure);
    for (let follower = figure.follower; isValid(follower); follower = follower.follower) {
      if (isOther && !asTheyAre) show(follower, showsFollowers);
      if (follower.opacity > 0) follower.opacity = figure.opacity;
      follower.walking.lateUpdate();
    }
  }
}

/** A figure that is see-through behind a tree stays so. */
function show(figure: AiaPly, shown: boolean): void {
  if (figure.active !== shown) figure.active = shown;
  if (figure.opacity > 0 !== shown) figure.opacity = shown ? OPAQUE : 0;
}

/** Leaves the mark of a simple fight alone. */
function showFightMark({ marks }: AiaPly, shown: boolean): void {
  if (!marks.fightNow) return;
  if (shown) marks.showFightNow();
  else if (marks.fightNow.active) marks.fightNow.active = false;
}

import { act, instantiate, isValid, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { numbersOf } from '#m/uts/itemTexts';
import { SectM } from '#s/m/sect/SectM';
import { FUNCTION } from './functionIds';

const SLIDE_SECONDS = 0.3;
const FAR = { opacity: 50, scale: 0.3, y: 150 };

function isDue(): boolean {
  if (!OpenLmtM.isOpen(FUNCTION.catchNotice) || !SectM.I.park.AniPrkCthT) return false;
  const quietMaps = numbersOf(Config.I.Cfg_Config_Sect_Data.AnimalNoticeForeInstType);
  const onQuietMap = quietMaps.some((type) => type === MapCfg.I.currentMap?.InstanceType);
  return !onQuietMap && !RoleM.I.isFighting && !RoleM.I.isSimpleFit;
}

function slide(opacity: number, scale: number, y: number) {
  return act.parallel(
    act.fadeTo(SLIDE_SECONDS, opacity),
    act.scaleTo(SLIDE_SECONDS, scale),
    act.moveTo(SLIDE_SECONDS, 0, y),
  );
}

function replace(holder: Node, notice: Node): void {
  for (const old of holder.children) {
    Views.AniPrk.of(old)?.clsTimeOut();
    old.stopAllActions();
    old.runAction(act.sequence(slide(FAR.opacity, FAR.scale, -FAR.y), act.destroySelf()));
  }
  notice.opacity = FAR.opacity;
  notice.setScale(FAR.scale);
  notice.setPosition(0, FAR.y);
  holder.addChild(notice);
  notice.runAction(
    act.sequence(
      slide(255, 1, 0),
      act.call(() => Views.AniPrk.of(notice)?.upUi()),
    ),
  );
}

/** Shows the spirit-beast park's pending catch notice, sliding out the one before it. */
export function showCatchNotice(holder: Node | null, owner: object): void {
  if (!isDue()) return;
  ResMgr.I.getPrefab(
    'p/m/main/com/AniPrk',
    (prefab) => {
      if (!isValid(holder)) return console.error('parent not valid:', 'AniPrkNode');
      const notice = instantiate(prefab);
      if (holder.childrenCount > 0) return replace(holder, notice);
      holder.addChild(notice);
      Views.AniPrk.of(notice)?.upUi();
    },
    owner,
  );
}

import { act, stage } from '#engine';
import { SimConBat } from '#m/battle/dev/SimConBat';
import { MapCfg } from '#m/cfg/MapCfg';
import { SceneMap } from '#m/map/SceneMap';
import { DAM } from '#m/mgr/DAM';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { Game } from '#m/sdk/Game';
import type { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { UIMgr } from '#m/ui/UIMgr';
import { page } from '#page/page';
import { ProtoId } from '#types/proto';
import { DEFAULT_DISGUISE } from './dressing';
import type { OwnFigure } from './OwnFigure';

declare module '#page/page' {
  interface PageGlobals {
    /** A page for game masters. */
    gm?: unknown;
  }
}

const SAMPLE_HITS = { count: 10, spacing: 40, seconds: 3 };
const CHANGE_STORM = { MapId: 45, count: 100 };

const KEYS: Record<string, ((own: OwnFigure) => void) | undefined> = {
  Insert(own) {
    const { d } = RoleM.I;
    d.JXSC_SkinId = d.JXSC_SkinId ? 0 : DEFAULT_DISGUISE;
    own.roleAttrChange();
  },
  PageUp: () => UIMgr.I.showPrefab('p/m/dragon/DragCm', GmMgr.I.topUI),
  PageDown: () => UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/dragon/Dragon', selectedIndex: 0 }),
  F1() {
    MapCfg.I.isStopShowBattleForTest = !MapCfg.I.isStopShowBattleForTest;
  },
  F2() {
    MapCfg.I.isStopRunForTest = !MapCfg.I.isStopRunForTest;
    if (!MapCfg.I.isStopRunForTest) SceneMap.I?.moveEnd();
  },
  F3() {
    for (let index = 0; index < SAMPLE_HITS.count; index++) showSampleHit(index * SAMPLE_HITS.spacing);
  },
  F4: () => DAM.I().showDebug(),
  F6: () => ResMgr.I.sweep.SRCDebug(),
  F7: () => SimConBat.Show(),
  F8() {
    Game.I.addItemSwitch = !Game.I.addItemSwitch;
  },
  F9() {
    const { MapX: X, MapY: Y } = RoleM.I.d;
    for (let index = 0; index < CHANGE_STORM.count; index++) {
      E.I.onNE(ProtoId.S2CChangeMap_ID, { MapId: CHANGE_STORM.MapId, Tag: 0, X, Y });
    }
  },
};

/** The developer keys of game masters. The role is asked at each key, because its data may come after the scene. */
export function debugTools(scene: CmpBse, own: OwnFigure): void {
  if (page.gm === undefined) return;
  const onKey = (code: string) => {
    if (RoleM.I.d.GM === 1) KEYS[code]?.(own);
    else if (code === 'F8') Game.I.addItemSwitch = false;
  };
  stage.on('keydown', onKey, scene);
}

function showSampleHit(y: number): void {
  createUi({
    prefabName: 'e/prefab/zhandoupiaozi/baoji',
    parent: GmMgr.I.topUI,
    y,
    callFunc(hit) {
      const label = hit.find('New Node/bjZiFont')?.$Label;
      if (label) label.string = '99999';
      hit.runAction(act.sequence(act.wait(SAMPLE_HITS.seconds), act.destroySelf()));
    },
  });
}

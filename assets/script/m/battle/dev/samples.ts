/*
 * Lists the console windows that can be opened as samples, each marked as needing the game, and
 * names the one prefab that cannot be shown so, with the reason.
 */
import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples, Unopened } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { CONSOLE_PREFABS } from './ConsoleWindow';

/**
 * The const assertion keeps needs the literal 'game', not a plain string.
 */
function bigWindow(name: string) {
  return { needs: 'game', open: () => UIMgr.I.showWindowFrameBig({ prefabName: CONSOLE_PREFABS + name }) } as const;
}

export default {
  SimConBat: { needs: 'game', open: () => UIMgr.I.showPrefab(`${CONSOLE_PREFABS}SimConBat`, GmMgr.I.defaultUI) },
  CusCfg: bigWindow('CusCfg'),
  CusRes: bigWindow('CusRes'),
  CusAssist: bigWindow('CusAssist'),
  CusTemplate: bigWindow('CusTemplate'),
  CusComBat: bigWindow('CusComBat'),
} satisfies Samples;

export const unopened: Unopened = {
  [`${CONSOLE_PREFABS}CusComBat/BatSS`]: 'closes itself unless a fight is being stepped',
};

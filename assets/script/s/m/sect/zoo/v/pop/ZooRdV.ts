/*
 * Fills two boxes of a window with reward cells, both read from row 1 of the beast table. The
 * cells are built in the callback of the prefab request, since each one is a copy of that prefab.
 */
import { instantiate, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2ItemsPlus } from '#m/uts/itemTexts';
import { BosRwd } from '#s/com/v/BosRwd';

/** What the divine beast leaves: to whoever slays it, and to all who fight it. */
export class ZooRdV extends WinSm<WinFS1> {
  killed!: Node;
  shown!: Node;

  override onShow(): void {
    // A missing row or column becomes empty text instead of throwing here.
    const { KillPrize = '', ShowPrize = '' } = Config.I.Cfg_Sect_Animal_Rage_Data[1] ?? {};
    ResMgr.I.getPrefab(
      'p/com/prop/BosRwd',
      (prefab) => {
        for (const [box, text] of [
          [this.killed, KillPrize],
          [this.shown, ShowPrize],
        ] as const) {
          for (const reward of String2ItemsPlus(text)) {
            const cell = instantiate(prefab);
            box.addChild(cell);
            cell.need('', BosRwd).setD(reward);
          }
        }
      },
      this,
    );
  }
}

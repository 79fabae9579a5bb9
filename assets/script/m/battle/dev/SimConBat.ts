import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { isDevMode } from '#m/uts/Tool';
import { Utils } from '#m/uts/Utils';
import { CONSOLE_PREFABS } from './ConsoleWindow';
import { SimBatM } from './SimBatM';
import { SimBatN } from './SimBatN';

const WINDOWS = ['CusCfg', 'CusRes', 'CusAssist', 'CusTemplate', 'CusComBat'] as const;
const DEVELOPER_GM_LEVEL = 1;

/** The developer's battle console: opens the tool windows and switches the step debugger. */
export class SimConBat extends CmpBse {
  declare static readonly I: SimConBat | null;

  /** Only in development mode, and only for a game master. */
  static Show(): void {
    if (SimConBat.I || !isDevMode() || RoleM.I.d.GM !== DEVELOPER_GM_LEVEL) return;
    UIMgr.I.showPrefab(`${CONSOLE_PREFABS}SimConBat`, GmMgr.I.defaultUI);
  }

  static Close(): void {
    SimConBat.I?.Onclose();
  }

  b_CusCfg!: Node;
  b_CusRes!: Node;
  b_CusAssist!: Node;
  b_CusTemplate!: Node;
  b_CusComBat!: Node;
  b_Close!: Node;
  b_batDebg: Node | null = null;

  override start(): void {
    UIMgr.I.clk(this.b_Close, this.Onclose, this);
    for (const [index, name] of WINDOWS.entries()) UIMgr.I.clk(this[`b_${name}`], () => this.cTab(index + 1), this);
    void [SimBatM.I, SimBatN.I];
    this.showSwitch();
    this.b_batDebg?.on('touchend', this.flipSwitch, this);
  }

  /** Pages count from 1. A window that is open stays where it is. */
  cTab(page: number): void {
    const prefabName = CONSOLE_PREFABS + WINDOWS[page - 1];
    if (WINDOWS[page - 1] && !UIMgr.I.winFrmA.has(prefabName)) UIMgr.I.showWindowFrameBig({ prefabName });
  }

  Onclose(): void {
    this.colse();
  }

  private flipSwitch(): void {
    SimBatM.I.setSwitch(!Utils.I.isOpenBatDebug);
    this.showSwitch();
  }

  private showSwitch(): void {
    if (!this.b_batDebg) return;
    this.b_batDebg.need('Label', Label).string = Utils.I.isOpenBatDebug ? 'FightTest已开启' : 'FightTest已关闭';
  }
}

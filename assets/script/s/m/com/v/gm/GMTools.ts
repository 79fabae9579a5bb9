import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { runCommand } from './runCommand';

/** The game master's console: commands, the log and the message tester. The server decides whom it obeys. */
export class GMTools extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<GMTools>({ prefabName: 'p/m/com/GMTools', selectedIndex: tab }, tab);
  }

  /** Runs one command line. The console need not be open. */
  static sendddd(line: string): void {
    runCommand(line);
  }

  override BtnStrs = '命令,日志,协议';
  tabNodes: Node[] = [];

  override init([tab = 0]: [number?]): void {
    this.addE(EId.On_GmTools_CloseGmTool, this.colse);
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    for (const [index, page] of this.tabNodes.entries()) page.active = index === tab;
  }
}

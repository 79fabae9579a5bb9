import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { runCommand } from './runCommand';

/** The game master's console: commands, the log and the message tester. The server decides whom it obeys. */
export class GMTools extends PagedWindow {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<GMTools>({ prefabName: 'p/m/com/GMTools', selectedIndex: tab }, tab);
  }

  /** Runs one command line. The console need not be open. */
  static sendddd(line: string): void {
    runCommand(line);
  }

  override BtnStrs = '命令,日志,协议';
  protected readonly pages = [{}, {}, {}];

  override init(opening: [tab?: number]): void {
    this.addE(EId.On_GmTools_CloseGmTool, this.colse);
    super.init(opening);
  }
}

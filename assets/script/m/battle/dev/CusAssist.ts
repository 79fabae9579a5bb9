import { UIMgr } from '#m/ui/UIMgr';
import { ConsoleWindow } from './ConsoleWindow';

/** The battle console's window round the assist settings. */
export class CusAssist extends ConsoleWindow {
  static get I(): CusAssist | null {
    return UIMgr.I.bigWindow(CusAssist);
  }

  protected override readonly pages = ['CusAssist/AssSet'];
}

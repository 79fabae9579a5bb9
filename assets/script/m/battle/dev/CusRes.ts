import { UIMgr } from '#m/ui/UIMgr';
import { ConsoleWindow } from './ConsoleWindow';

/** The battle console's window round the figure viewer. */
export class CusRes extends ConsoleWindow {
  static get I(): CusRes | null {
    return UIMgr.I.bigWindow(CusRes);
  }

  protected override readonly pages = ['CusRes/ReShow'];
}

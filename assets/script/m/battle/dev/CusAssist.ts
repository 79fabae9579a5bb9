import { ConsoleWindow } from './ConsoleWindow';

/** The battle console's window round the assist settings. */
export class CusAssist extends ConsoleWindow {
  protected override readonly pages = ['CusAssist/AssSet'];
}

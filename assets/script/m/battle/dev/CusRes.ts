import { ConsoleWindow } from './ConsoleWindow';

/** The battle console's window round the figure viewer. */
export class CusRes extends ConsoleWindow {
  protected override readonly pages = ['CusRes/ReShow'];
}

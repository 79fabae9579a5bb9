import { CmpBse } from '#m/ui/CmpBse';
import { SectN } from '../../SectN';
import { SWTRnk } from './SWTRnk';

/** The contest's page: the stage, and the strip below it. Both follow the times that it asks for. */
export class SWarUI extends CmpBse {
  override onEnable(): void {
    this.refreshUI();
  }

  refreshUI(): void {
    SectN.I.CSSASTime();
  }

  openPosts(): void {
    SWTRnk.show();
  }
}

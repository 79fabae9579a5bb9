import { WinBig } from '#m/ui/WinBig';
import { FIGHT_TOOL, SimBatN } from './SimBatN';
import { SimConBat } from './SimConBat';
import type { TemplateList } from './TemplateList';

/** The battle console's window for test fights: asks the server to fight out one of its templates. */
export class CusComBat extends WinBig {
  templates!: TemplateList;

  override init(): void {
    this.templates.onChosen = (name) => {
      SimBatN.I.askServer(FIGHT_TOOL.fight, name);
      SimConBat.Close();
      this.colse();
    };
  }
}

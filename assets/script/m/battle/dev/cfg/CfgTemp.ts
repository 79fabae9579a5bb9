import type { Label } from '#engine';
import { SimBatM } from '#m/battle/dev/SimBatM';
import { FIGHT_TOOL, SimBatN } from '#m/battle/dev/SimBatN';
import type { TemplateList } from '#m/battle/dev/TemplateList';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** The configuration browser's page of fight templates: shows what the server holds under the chosen one. */
export class CfgTemp extends CmpBse {
  templates!: TemplateList;
  content!: Label;

  override start(): void {
    this.templates.onChosen = (name) => SimBatN.I.askServer(FIGHT_TOOL.load, name);
    this.addE(EId.On_TestBat_GMFight, (fun) => fun === FIGHT_TOOL.load && this.showTemplate());
  }

  private showTemplate(): void {
    const lines = [SimBatM.I.GMToolsCfgData].flat().map((entry) => JSON.stringify(entry));
    this.content.string = lines.join('\n');
  }
}

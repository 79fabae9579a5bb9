import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getColor } from '#m/uts/colors';
import { gPName } from '#m/uts/gameTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';

const STARS = [2, 3, 4, 5];

/** What building a piece of the role can yield. */
export class EqpDaZTips extends CmpBse {
  static Show(itemId: number): void {
    const callFunc = (node: Node) => node.need('', EqpDaZTips).showItem(itemId);
    UIMgr.I.createUi({ prefabName: 'p/m/eqpDev/EqpDaZTips', parent: GmMgr.I.topUI, callFunc });
  }

  tName!: Label;
  tType!: Label;
  tDesc!: Label;
  iIcon!: BgItem;

  private showItem(itemId: number): void {
    const { Name = '', Reborn = 0, Quality = 0, EquipPart = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    this.tName.string = `${Reborn}转${Name}`;
    this.tName.node.color = getColor(Quality, true);
    this.tType.string = `类型：${gPName(EquipPart)}`;
    this.tDesc.string = STARS.map((star, at) => `${at ? '概率' : '保底'}获得  ${Reborn}转${star}星${Name}`).join('\n');
    this.iIcon.fill({ IId: itemId }, { ...BARE, needLink: false });
  }
}

import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { AttrModel } from '#s/com/attr/AttrModel';
import { GetStr } from '#s/com/attr/attrTexts';
import { EqDevM } from '../../EqDevM';
import { PARTS } from '../../kinds';

/** The strengthen master: what its level gives, and what the next one takes. */
export class EqpMaster extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<EqpMaster>({ prefabName: 'p/m/eqpDev/EqpMaster', title: '强化大师' });
  }

  /** The present level and the next. */
  cards: Node[] = [];

  override onShow(): void {
    const forge = EqDevM.I;
    this.cards.forEach((card, ahead) => {
      const row = Config.I.Cfg_EquipStrengthSuit_Data[forge.strength.masterLevel + ahead];
      card.active = Boolean(row);
      if (!row) return;
      card.need('title', Label).string = `${ahead ? '下一等级' : '当前等级'} Lv.${row.Id}`;
      card.need('goal', Label).string = `全身强化+${row.Level}（${forge.strength.partsAt(row.Level)}/${PARTS.length}）`;
      card.need('goal').color = ahead ? this.color_r : this.color_g;
      card.need('attrs', Label).string = GetStr(AttrModel.GetAttribute(row.AttrId), 1, '　');
    });
  }
}

import { Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { WHOLE } from '#m/uts/numbers';
import { gAttrIcon } from '#m/uts/pictures';
import { setSprite, setState } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import { SUIT_STEPS } from '../../kinds';

const BROWN = '#8d4a2c';
const GREY = '#9a8c78';

/** One step of the suit of worn pieces. */
export class EqpJLAtt extends CmpBse {
  title!: Label;
  rows!: Node;

  /** Draws the step, and answers what it is worth now. */
  setIndex(step: number): number {
    const { EquipSuitInfos = [], CurLevel = 0 } = RoleM.I.EquipJL ?? {};
    const isOfStep = (row?: { EquipNum: number }) => row?.EquipNum === SUIT_STEPS[step];
    const active = EquipSuitInfos.map(({ SuitId }) => Config.I.Cfg_Equip_Suit_Attr_SuitId_Data[SuitId]).find(isOfStep);
    const suit = active ?? Config.I.Cfg_Equip_Suit_Attr_Data.find(isOfStep);
    this.node.active = Boolean(suit);
    if (!suit) return 0;

    const { attrs, fightValue } = AttrModel.GetAttribute(suit.AttrId);
    const bonus = Config.I.Cfg_Equip_Suit_Upgrade_Key_Data[CurLevel]?.AttrPercent ?? 0;
    this.title.string = `${suit.EquipNum}件套装效果(${suit.Reborn}转${suit.StarNum}星)`;
    this.title.node.color = active ? BROWN : GREY;
    showEach(this.rows, attrs, (row, { attrType, name, showValue }) => {
      const icon = gAttrIcon(attrType);
      row.need('icon').active = icon !== '';
      if (icon) setSprite(row.need('icon', Sprite), icon);
      setState(row.need('icon', Sprite), !active);
      row.need('value', Label).string = `${name}:${showValue}`;
      row.need('value').color = active ? BROWN : GREY;
      row.need('bonus', Label).string = `(+${Math.floor(bonus / 100)}%)`;
      row.need('bonus').color = active ? this.color_g : GREY;
    });
    return active ? fightValue + Math.floor((fightValue * bonus) / WHOLE) : 0;
  }
}

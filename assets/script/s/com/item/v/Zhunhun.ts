import { Label, Layout, type Node, RichText } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { str2Array } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import { EquipMode } from './equipSections';

type Soul = { MingHunID: number; Level: number };

/** By soul, from 1. */
const titleStr = ['凡·', '灵·', '仙·', '神·'];
const REACHED = '#ffd877';
const UNREACHED = '#9aa8a4';

function listed(setId: number, after: string): string {
  return AttrModel.GetAttribute(setId)
    .attrs.map(({ name, showValue }) => `${name}:${showValue}${after}`)
    .join('');
}

/** On the soul-cast page the popup shows what casting the chosen soul would give. */
function previewed(soul: Soul | undefined): Soul {
  const MingHunID = EqDevM.I.souls.shownSoul;
  return { MingHunID, Level: soul?.MingHunID === MingHunID ? soul.Level + 1 : 1 };
}

/** A section of the equipment popup: the cast soul, and its suits. */
export class Zhunhun extends CmpBse {
  txtAtt!: Label;
  /** Holds a row for each suit. */
  suits!: Node;

  /** Also puts the soul's grade before the `title`. Answers the height that the section takes. */
  sData(
    own: Soul | undefined,
    suitLevels: Keyed<{ Level: number }>,
    mode: number,
    title: Node,
    isRich = false,
  ): number {
    const { MingHunID = 0, Level = 0 } = (mode === EquipMode.CastSoulPreview ? previewed(own) : own) ?? {};
    const prefix = titleStr[MingHunID - 1] ?? '';
    const name = isRich ? title.need('', RichText) : title.need('', Label);
    name.string = (isRich ? `<multiColor color=1>${prefix}</multiColor>` : prefix) + name.string;
    this.txtAtt.string = listed(EqDevM.I.souls.getZHlevel(MingHunID, Level)?.AttrId ?? 0, '     ');

    const suits = Config.I.Cfg_Equip_ZhuHun_Suit_Data.filter((suit) => suit.MingHunID === MingHunID);
    this.suits.active = suits.length > 0;
    showEach(this.suits, suits, (row, { SuitId, SuitName, EquipNum, AttrId, SkillID }) => {
      const reached = suitLevels[SuitId];
      row.need('fanname', Label).string = `${SuitName}(${EquipNum}件)  ${reached ? `Lv${reached.Level}` : '未达成'}`;
      row.need('fanname').color = reached ? REACHED : UNREACHED;
      row.need('fanatt').active = row.need('fandec').active = Boolean(reached);
      if (!reached) return;
      row.need('fanatt', Label).string = listed(str2Array(AttrId)[reached.Level - 1]?.b ?? 0, ' ');
      row.need('fandec', RichText).string = Config.I.getSkillInfoById(SkillID)?.SkillDesc ?? '';
    });
    Layout.updateTree(this.node);
    return this.node.height;
  }
}

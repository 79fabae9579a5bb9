import type { Label, RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { setSprite } from '#m/uts/sprites';
import { inLime } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import { GemM } from '../GemM';
import { GemN } from '../GemN';
import { LAMP_ITEM, LAMP_SOCKETS } from '../ids';
import { TreasureTip } from './TreasureTip';
import { attrLine, showOnTop, skillIcon } from './tips';

/** The card of a lamp: the own one, or another player's. */
export class AlaTip extends TreasureTip {
  static Show(userId: number): void {
    showOnTop('p/m/gem/aladin/AlaTip', AlaTip, (tip) => tip.SetD(userId));
  }

  LabelCurr!: RichText;
  LabelAdd!: Label;
  /** By socket. */
  stoneIcons: Sprite[] = [];
  LabelLv: RichText[] = [];
  LabelDesc: RichText[] = [];
  skillIcon!: Sprite;
  skillName!: Label;
  skillText!: RichText;

  private userId = 0;

  SetD(userId: number): void {
    this.userId = userId;
    this.panel.active = false;
  }

  override start(): void {
    this.addE(EId.On_Gem_StoneInfo, (whose) => whose === this.userId && this.fill());
    GemN.I.CSAlaLampInfo(this.userId);
  }

  private fill(): void {
    const { Skill, attr, add_attr } = GemM.I.getLampAttrVSkil(this.userId);
    const bonusOf = (of: string) => Math.trunc(add_attr.find(({ key }) => key === of)?.value ?? 0);
    this.panel.active = true;
    this.showHead(LAMP_ITEM, '阿拉丁神灯', attr.fightValue);
    this.LabelCurr.string = attr.attrs.map((line) => attrLine(line)).join('\n');
    this.LabelAdd.string = attr.attrs.map(({ name, key }) => `(原石 ${name}+${bonusOf(key)})`).join('\n');
    for (const [index, pos] of LAMP_SOCKETS.entries()) {
      const level = GemM.I.stoneLevel(pos, this.userId);
      const row = GemM.I.getStoneInfo(pos, level || 1);
      if (!row) continue;
      setItemIcon(this.stoneIcons[index], row.NeedItemId, true);
      this.LabelLv[index].string = row.Name + inLime(`Lv.${level}`);
      this.LabelDesc[index].string = row.Desc1 + inLime(`${level && row.SkillDesc / 100}%`);
    }
    if (!Skill) return;
    setSprite(this.skillIcon, skillIcon(Skill.SkillIconID));
    this.skillName.string = Skill.SkillName;
    this.skillText.string = Skill.SkillDesc;
  }
}

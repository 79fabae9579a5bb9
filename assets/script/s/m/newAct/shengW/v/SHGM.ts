import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { AttrModel } from '#s/com/attr/AttrModel';
import { Resume } from '#s/com/v/Resume';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { SkillM } from '#s/m/skill/SkillM';
import { RELIC_RULES } from '../ids';
import { ShengWM } from '../ShengWM';

/** The resonance suits of a holy mark, attained and not. */
export class SHGM extends CmpBse {
  declare static readonly I: SHGM | null;

  static Show(suits: readonly number[], markId: number): void {
    if (SHGM.I) return;
    const callFunc = (node: Node) => node.need('', SHGM).upUi(suits, markId);
    UIMgr.I.createUi({ prefabName: 'p/m/shengW/SHGM', parent: GmMgr.I.topUI, callFunc });
  }

  blocks: Node[] = [];
  power!: ZhanLiNode;

  onHelp(): void {
    Resume.ShowId(RELIC_RULES.resonance);
  }

  upUi(suits: readonly number[], markId: number): void {
    for (const [at, block] of this.blocks.entries()) this.fill(block, suits[at] ?? 0, markId, at);
    const model = ShengWM.I;
    this.power.show(Math.floor(model.getSuitFv(markId).fightValue * model.getSuitFvTimes(markId)));
  }

  private fill(block: Node, suitId: number, markId: number, at: number): void {
    const suit = Config.I.Cfg_SW_Suit_Data[suitId];
    block.need('attained').active = !!suit;
    block.need('missing').active = !suit;
    if (!suit) {
      block.need('missing/need', Label).string = ShengWM.I.suitNeed(at);
      return;
    }
    const { Description = '', SkillId = 0, SkillLv = 1 } = Config.I.Cfg_SW_SuitSkill_Data[`${markId}_${suitId}`] ?? {};
    const attrs = AttrModel.GetColorStr(AttrModel.GetAttribute(suit.AttrId), 1, '\n', '#ffffff', '#46ff69', '  ');
    block.need('attained/Label1', Label).string = `【${suit.Level}阶${suit.StarNum}星】·【${suit.EquipNum}件】`;
    block.need('attained/RichDesc', RichText).string = [attrs, Description && `<color=#ffd877>${Description}</c>`]
      .filter(Boolean)
      .join('\n');
    block.need('attained/Rich1', RichText).string = SkillId ? SkillM.I.gDesc(SkillId, SkillLv) : '';
  }
}

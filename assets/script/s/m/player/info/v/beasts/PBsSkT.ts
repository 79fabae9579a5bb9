import type { Label, RichText } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { stringOutput } from '#m/uts/texts';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { SkItem } from '#s/com/v/SkItem';
import { PInfoM } from '../../PInfoM';

/** The tip of a skill of another player's beast. */
export class PBsSkT extends WinSm<WinFS1> {
  static Show(skillId: number): void {
    UIMgr.I.showWinFSmall1<PBsSkT>({ prefabName: 'p/m/player/info/PBsSkT', title: '凶兽技能', posY: 100 }, skillId);
  }

  cell!: SkItem;
  LabelName!: Label;
  RichDesc!: RichText;

  override onShow([skillId]: number[]): void {
    const { beasts } = PInfoM.I;
    const row = rowsOf(Config.I.Cfg_BeastSkill).find(({ SkillId }) => SkillId === skillId);
    const skill = row && beasts.gSkillPart(row.BeastId, row.Part);
    if (!skill) return;
    const { BeastId, Part } = skill;
    const Level = Math.max(skill.Level, 1);
    const isOn = skill.Level > 0 && beasts.gPartEquiped(BeastId, Part);
    const shown = { ...skill, Level };
    const percent = beasts.gSkillAddShow(shown) / 100;
    const ofPiece = `${Config.I.GetCfgItemName(beasts.gPartEquip(BeastId, Part))}全属性+${percent}%`;
    const lines = AttrModel.GetColorStr(beasts.gSkillAdd(shown), 1, '\n', '#8d4a2c', '#12a710');
    this.cell.fill({ Icon: skill.IconID, Quality: skill.Quality });
    this.LabelName.string = `${skill.SkillName}Lv.${Level}`;
    this.RichDesc.string = `${lines}\n${stringOutput(ofPiece, isOn ? '#12a710' : '#8e8e8e')}`;
  }
}

import type { Label, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { SkItem } from '#s/com/v/SkItem';
import { SkillM } from '#s/m/skill/SkillM';
import { PInfoM } from '../../PInfoM';

/** The tip of the awakening skill of another player's beast. */
export class PBAwST extends WinSm<WinFS1> {
  static Show(beastId: number): void {
    UIMgr.I.showWinFSmall1<PBAwST>({ prefabName: 'p/m/player/info/PBAwST', title: '觉醒技能', posY: 100 }, beastId);
  }

  cell!: SkItem;
  tName!: Label;
  tState!: Label;
  tEffect!: RichText;

  override onShow([beastId]: number[]): void {
    const { beasts } = PInfoM.I;
    const skill = beasts.gAwarkSkill(beastId);
    if (!skill) return;
    const [state, color] = beasts.gInfo(beastId)?.IsAwaken ? ['已激活', '#12a710'] : ['未激活', '#ff4242'];
    this.cell.fill({ Icon: skill.IconID, Quality: skill.Quality });
    showDarkRainBow(skill.SkillName, this.tName, skill.Quality);
    Object.assign(this.tState, { string: state }).node.color = color;
    this.tEffect.string = SkillM.I.gDesc(skill.SkillId, 1);
  }
}

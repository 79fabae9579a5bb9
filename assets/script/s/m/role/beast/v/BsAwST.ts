import type { Label, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { SkItem } from '#s/com/v/SkItem';
import { SkillM } from '#s/m/skill/SkillM';
import { BeastM } from '../BeastM';

/** The tip of a beast's awakening skill. */
export class BsAwST extends WinSm<WinFS1> {
  static Show(beastId: number): void {
    UIMgr.I.showWinFSmall1<BsAwST>({ prefabName: 'p/m/role/BsAwST', title: '觉醒技能' }, beastId);
  }

  cell!: SkItem;
  tName!: Label;
  tState!: Label;
  tEffect!: RichText;

  override onShow([beastId]: number[]): void {
    const { SkillName = '', IconID, Quality = 0, SkillId = 0 } = BeastM.I.gAwarkSkill(beastId) ?? {};
    const isAwake = BeastM.I.gInfo(beastId)?.IsAwaken === 1;
    this.cell.fill({ Icon: IconID, Quality, Level: 0, Active: true });
    showDarkRainBow(SkillName, this.tName, Quality);
    this.tState.string = isAwake ? '已激活' : '未激活';
    this.tState.node.color = isAwake ? '#12a710' : '#ff4242';
    this.tEffect.string = SkillM.I.gDesc(SkillId, 1);
  }
}

import type { Label, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { CTeamM } from '../CTeamM';

const MEMBERS_NEEDED = [2, 3];
const UNMET = '#ab9495';

/** The bonus that members of one family bring to a team. */
export class CTBuff extends WinSm<WinFS1> {
  /** `members`: for a team that another model keeps. */
  static Show(functionId: number, members?: number): void {
    UIMgr.I.showWinFSmall1<CTBuff>({ prefabName: 'p/m/com/createTeam/CTBuff', title: '增益效果' }, functionId, members);
  }

  skillName!: Label;
  lines!: RichText;
  silhouettes: Sprite[] = [];

  override onShow([functionId, members = CTeamM.I.getFamilyNum(functionId)]: [number, number?]): void {
    const model = CTeamM.I;
    const own = model.buffSkill[functionId] ?? [];
    const ids = own.length >= MEMBERS_NEEDED.length ? own : [model.setting('HJ_Buff1'), model.setting('HJ_Buff2')];
    const lines = MEMBERS_NEEDED.flatMap((needed, index) => {
      const skill = Config.I.Cfg_Skill_Data[ids[index]];
      if (!skill) return [];
      const count = `(${members}/${needed})`;
      this.skillName.string = skill.SkillName + count;
      return stringOutput(skill.SkillDesc + count, members >= needed ? this.color_g : UNMET);
    });
    this.lines.string = lines.join('\n');
    for (const [seat, sprite] of this.silhouettes.entries())
      setSprite(sprite, `i/m/kuafu/drmLnd/img_chengyuanjianying${seat < members ? 1 : 2}`);
  }
}

import { Label, type Node, type RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { SkillM } from '#s/m/skill/SkillM';
import { gBHSkillId, gBHSkillUp } from '#s/m/yanJia/rows';
import { PInfoM } from '../../PInfoM';

/** The soldier souls of another player's mecha, and their skill. */
export class PYJBH extends WinMi {
  static Show(): void {
    UIMgr.I.showWindowFrameMiddle<PYJBH>({ prefabName: 'p/m/player/info/PYJBH', title: '兵魂' });
  }

  parts!: Node;
  skill!: SkItem;
  skillLv!: Label;
  skillName!: Label;
  skillDesc!: RichText;
  nFull!: Node;
  attrs!: AttrBlock;
  power!: ZhanLiNode;

  override start(): void {
    const level = PInfoM.I.BHGetData?.SoldierSoulSkillLev ?? 0;
    const { totleFV, totleAttr, infoArr } = PInfoM.I.gBHAnyData();
    const { Icon, Quality, Name = '', Desc = '' } = SkillM.I.describe(gBHSkillId(), level || 1) ?? {};
    this.skill.fill({ Icon, Quality, Active: level > 0 });
    this.skillLv.string = `Lv.${level}`;
    this.skillName.string = Name;
    this.skillDesc.string = Desc;
    this.nFull.active = level === gBHSkillUp().length;
    for (const { Id, Name, Lev, curC, needC, skillUp } of infoArr) {
      const part = this.parts.children[Id - 1];
      if (!part) continue;
      part.need('lv', Label).string = `${Name} ${Lev}级`;
      part.need('num', Label).string = `${curC}/${needC}`;
      part.need('upR').active = skillUp;
    }
    this.attrs.show(totleAttr);
    this.power.showSets(totleFV, totleFV > 0, { 兵魂总属性: totleAttr });
  }
}

import { type Label, Layout, type Node, type RichText } from '#engine';
import type { Keyed } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { num2Word } from '#m/uts/numbers';
import { getRainBowStrQ, showRainBowStr } from '#m/uts/rainbow';
import type { SkItem } from '#s/com/v/SkItem';
import { FuncType } from '#s/m/grade/FuncType';
import { MarsM } from '#s/m/mars/MarsM';
import { SkillM } from '#s/m/skill/SkillM';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import type { SkinExtSkillInfo } from '#s/m/skin/extensions';
import { YanJM } from '#s/m/yanJia/YanJM';
import { FairyM } from '../../FairyM';

type Skill = Pick<SkinExtSkillInfo, 'curIcon' | 'qua' | 'name' | 'curId' | 'curLv' | 'limit'> &
  Partial<Pick<SkinExtSkillInfo, 'nextId' | 'nextLv'>> & { state: number | boolean };
type Owner = { n: string; q: number };

const STAGES: Keyed<(grade: number, step: number) => string> = {
  [FuncType.Warrior]: (grade, step) => `星变${grade}重${MarsM.I.nodeName(step)}天`,
  [FuncType.FairyCx]: (grade, step) => `${FairyM.I.skinExtLabList[grade - 1]}${step}层`,
  [FuncType.YanJa]: (grade, step) => `${YanJM.I.skinExtLabList[grade - 1] ?? `${grade}阶`}${num2Word(step)}品`,
};

/** The tip of the skill that a skin's extension grants. */
export class FextSkt extends CmpBse {
  static Show(skill: Skill, owner: Owner, funcType: number): void {
    UIMgr.I.showPrefab('p/m/fairy/FextSkt', GmMgr.I.topUI, (node) =>
      node.need('', FextSkt).setData(skill, owner, funcType),
    );
  }

  panel!: Node;
  sIcon!: SkItem;
  skillName!: Label;
  levLab!: Label;
  cDesc!: RichText;
  nextBlock!: Node;
  nDesc!: RichText;
  limitTit!: Label;
  limitLab!: RichText;

  override onLoad(): void {
    popIn(this.panel);
  }

  setData({ curIcon, qua, name, curId, curLv, nextId, nextLv, limit, state }: Skill, { n, q }: Owner, type: number) {
    const [grade, step] = limit.split(':').map(Number);
    const condition = () =>
      `${getRainBowStrQ(n, q)}${EXTENSION_KINDS[type]?.name}达到<color=#ff6b62>${STAGES[type]?.(grade, step)}</c>`;
    this.sIcon.fill({ Icon: curIcon, Quality: qua });
    showRainBowStr(name, this.skillName, qua);
    this.levLab.string = `${curLv}级`;
    this.cDesc.string = SkillM.I.gDesc(curId, curLv);
    this.nextBlock.active = Boolean(nextId);
    this.nDesc.string = nextId ? SkillM.I.gDesc(nextId, nextLv) : '';
    this.limitTit.string = state ? '升级条件' : '解锁条件';
    this.limitLab.string = limit === 'MAX' ? '已满级' : condition();
    Layout.updateTree(this.panel);
  }
}

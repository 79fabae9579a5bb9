import { type Label, Layout, type Node, RichText, type ScrollView, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import { showRainBowStr } from '#m/uts/rainbow';
import { setState } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import type { SkItem } from '#s/com/v/SkItem';
import { FuncType } from '#s/m/grade/FuncType';
import { hasReached } from '#s/m/mars/starRules';
import { SkillM } from '#s/m/skill/SkillM';
import { SkinM } from '#s/m/skin/SkinM';
import type { SkinsExtData } from '#types/proto';
import { PInfoM } from '../../PInfoM';

const MOST_LIST_HEIGHT = 330;

/** The tip of the skill that a skin of another player's merged fairy or mecha gives, with what its extension adds. */
export class PFXATp extends CmpBse {
  static Show(skinId: number, level: number, funcType = FuncType.FairyCx): void {
    UIMgr.I.showPrefab('p/m/player/info/PFXATp', GmMgr.I.topUI, (node) =>
      Object.assign(node.need('', PFXATp), { skinId, level, funcType }).draw(),
    );
  }

  panel!: Node;
  iIcon!: SkItem;
  skinExtIcon!: Node;
  yjicon!: Node;
  tName!: Label;
  tLevel!: Label;
  rDesc!: RichText;
  tUnlock!: RichText;
  extBlock!: Node;
  Label1!: Label;
  extScroll!: ScrollView;
  skinExtList!: Node;

  skinId = 0;
  level = 0;
  funcType = FuncType.FairyCx;

  override onLoad(): void {
    popIn(this.panel);
  }

  draw(): void {
    const { skinId, level, funcType } = this;
    const isMecha = funcType === FuncType.YanJa;
    const skin = PInfoM.I.gSInfo(skinId, true);
    const skill = (isMecha ? PInfoM.I.gSPasSkill(skinId, level) : PInfoM.I.gSActSkill(skinId, level)).at(0);
    const line = skill && skin?.goldCInfo?.Status ? skin.goldCInfo : undefined;
    if (skill) {
      const Quality = SkillM.I.gSkDt(skill.id, skill.level)?.Quality;
      this.iIcon.fill({ Icon: skill.icon, Quality });
      showRainBowStr(skill.name, this.tName, Quality);
      this.rDesc.string = skill.desc;
      this.tUnlock.string = `解锁皮肤[${skin?.n ?? ''}]`;
      this.tLevel.string = String(level);
    }
    this.skinExtIcon.active = Boolean(line) && !isMecha;
    this.yjicon.active = Boolean(line) && isMecha;
    this.Label1.string = isMecha ? '偃甲铸甲' : '合体升仙';
    this.listSteps(line, skill?.id ?? 0);
    Layout.updateTree(this.panel);
  }

  private listSteps(line: SkinsExtData | undefined, skillId: number): void {
    const steps = line ? SkinM.I.gSkinExtSkill(line, skillId, this.funcType) : [];
    this.extBlock.active = steps.length > 0;
    showEach(this.skinExtList, steps, (row, { GCGrade, GCLevel, ShowSkilDesc }) => {
      const icon = row.need('icon', Sprite);
      const words = row.need('words', RichText);
      const [effect, condition = ''] = ShowSkilDesc.split('|');
      const lines = effect.replaceAll('，', '\n');
      const isReached = hasReached(line, GCGrade, GCLevel);
      SkinM.I.skinExtIcon(icon, GCGrade, this.funcType);
      setState(icon, !isReached);
      words.string = isReached ? lines : stringOutput(`${lines}\n${condition}`.trimEnd(), '#a9b4b4');
      row.height = Math.max(icon.node.height, words.node.height);
    });
    Layout.updateTree(this.skinExtList);
    const list = this.extScroll.node;
    list.height = list.need('view').height = Math.min(this.skinExtList.height, MOST_LIST_HEIGHT);
    this.extScroll.scrollToTop();
  }
}

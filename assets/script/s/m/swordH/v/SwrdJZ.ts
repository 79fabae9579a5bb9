import { Label, type Node, type ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { WHOLE } from '#m/uts/numbers';
import { percentFormat, StringFormat } from '#m/uts/placeholders';
import { setSprite, setState } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import type { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { SwordIndex } from '../SwordIndex';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { SwdJIt } from './SwdJIt';

/** The formation page: unlocking, cultivating and breaking through. */
export class SwrdJZ extends CmpBse {
  power!: ZhanLiNode;
  list!: List;
  ani!: Node;
  SpriteName!: Sprite;
  LabelJie!: Label;
  stars!: Node;
  skill!: SkItem;
  skillName!: Label;
  attrs!: AttrBlock;
  LabelState!: Label;
  bar!: ProgressBar;
  barText!: Label;
  lock_label!: Label;
  items!: Node;
  Btn!: Node;
  SpriteFull!: Node;

  private cur_select_id = 0;

  override start(): void {
    const ids = SwordIndex.I.jz_ids;
    this.addEach(SwordM.I.jz.changes, () => this.on_select_clicked(this.cur_select_id));
    this.addE(EId.On_SwrdJZ_ActiveSuccess, this.onActiveSuccess);
    if (ids.length) this.on_select_clicked(ids.find((id) => SwordM.I.jz.isShowRed(id)) ?? ids[0]);
  }

  onRenderList(cell: Node, index: number): void {
    const id = SwordIndex.I.getJZIdByIndex(index);
    cell.name = `zhen${id}`;
    cell.need('', SwdJIt).updateData(id, id === this.cur_select_id);
    setTap(cell, () => this.on_select_clicked(id));
  }

  on_upstar_clicked(): void {
    const { jz } = SwordM.I;
    const id = this.cur_select_id;
    if (!jz.getJZActiveById(id)) SwordN.I.c_C2SSwordZhenActive(id);
    else if (!ensure(jz.costOf(id), showSources)) return;
    else if (jz.isNeedUpGrade(id)) SwordN.I.c_C2SSwordZhenGradeUp(id);
    else SwordN.I.c_C2SSwordZhenStar(id, jz.usesPaid(id));
  }

  on_skill_clicked(): void {
    const index = SwordIndex.I;
    const id = this.cur_select_id;
    const { Name = '', ClientSkill = 0, Quality } = index.rowOf(id) ?? {};
    const {
      SkillName: name = '',
      SkillIconID: iconId = 0,
      SkillDesc = '',
    } = Config.I.Cfg_Skill_Data[ClientSkill] ?? {};
    const level = this.skillLevel;
    const wordsAt = (each: number) =>
      StringFormat(SkillDesc, '', ((index.getJZAttrId2BySkillLv(id, each) ?? WHOLE) - WHOLE) / 100);
    const next = index.levelAt(index.getJZGradeLevelBySkillLv(id, level + 1));
    const maxStar = index.getJZStarSkillMaxLv(id);
    const limitDesc = next && percentFormat('%s升至<color=#43f241>%s</c>', Name, next.Name);
    const info = {
      name,
      iconId,
      level: level || 1,
      type: SKILLTYPE.SK_JZ,
      Desc: wordsAt(level || 1),
      limitDesc,
      NDesc: next ? wordsAt(level + 1) : '',
      NLev: level < maxStar ? level + 1 : 0,
      maxStar,
    };
    Views.FSkTip.Show((tip) => tip.upUi(info, ClientSkill, Quality, { type: SKILLTYPE.SK_JZ, isActive: level > 0 }));
  }

  private get skillLevel(): number {
    return SwordIndex.I.getSkillLevelByGradeLevel(SwordM.I.jz.getJZGradeLevelById(this.cur_select_id));
  }

  private onActiveSuccess(id: number): void {
    Views.DSnGet.ShowWith((popup) => {
      popup.showEffect(SwordIndex.I.getJZAnimPath(id), SwordIndex.I.getJZName(id), SwordIndex.I.getQualityById(id));
      popup.setAnimPosY(100);
      popup.setAnimScale(0.8);
    });
  }

  on_select_clicked(id: number): void {
    const index = SwordIndex.I;
    this.cur_select_id = id;
    this.list.numItems = index.getJZCount();
    showOnlyEffect(this.ani, index.getJZAnimPath(id));
    setSprite(this.SpriteName, `i/m/role/swordH/${index.getJZResNameIcon(id)}`);
    this.updateSkill(id);
    this.updateViewStar(id);
    this.updateCost(id);
  }

  private updateSkill(id: number): void {
    const { ClientSkill = 0, Quality = 0 } = SwordIndex.I.rowOf(id) ?? {};
    const { SkillName = '', SkillIconID: Icon = 0 } = Config.I.Cfg_Skill_Data[ClientSkill] ?? {};
    this.skill.fill({ Icon, Quality, Level: this.skillLevel, Lock: this.skillLevel === 0 });
    this.skillName.string = SkillName;
  }

  private updateViewStar(id: number): void {
    const { jz } = SwordM.I;
    const key = jz.getJZGradeLevelById(id);
    const nextKey = jz.getJZNextGradeLevelById(id);
    const record = jz.recordOf(id);
    const now = jz.getJZAttrAddSkillAttr(key);
    const groups = [
      { title: '剑阵升阶属性', attrs: jz.getJZAttr(key) },
      ...(this.skillLevel ? [{ title: '特技加成属性', attrs: jz.getJZSkillAttr(key) }] : []),
    ];
    this.power.show(now.fightValue, record && (() => Views.SwAddP.showTitleAndAttr(groups)));
    this.attrs.show(now, nextKey ? jz.getJZAttrAddSkillAttr(nextKey) : null);
    UtilsCC.I.ensureListableChildren(this.stars, SwordIndex.I.getMaxStarById(id) - 1);
    for (const [at, star] of this.stars.children.entries()) setState(star.need('', Sprite), at >= (record?.Star ?? 0));
  }

  private updateCost(id: number): void {
    const { jz } = SwordM.I;
    const index = SwordIndex.I;
    const record = jz.recordOf(id);
    const isTop = jz.isMaxStarJZ(id);
    const breaks = jz.isNeedUpGrade(id);
    const condition = jz.conditionOf(id);
    const { Name = '', Exp = 0 } = index.levelAt(jz.getJZGradeLevelById(id)) ?? {};
    const next = index.levelAt(jz.getJZNextGradeLevelById(id, index.getMaxStarById(id) - 1));
    const verb = !record ? '解锁' : breaks ? '突破' : '修炼';
    this.LabelJie.string = record ? Name : '';
    this.LabelState.string = `剑阵${verb}`;
    this.bar.node.active = !!record;
    this.bar.progress = Exp ? (record?.Exp ?? 0) / Exp : 1;
    this.barText.string = `${Name}${next ? ` → ${next.Name}` : ''}${Exp ? `  ${record?.Exp}/${Exp}` : ''}`;
    this.lock_label.string = record ? '' : condition.text;
    this.lock_label.node.color = condition.isMet ? '#12a710' : '#FF4242';
    ItemNeed.ShowList(this.items, isTop ? '' : record ? jz.costOf(id) : condition.cost);
    this.SpriteFull.active = isTop;
    this.Btn.active = !isTop;
    this.Btn.x = record || condition.cost ? 196 : 0;
    this.Btn.need('Label', Label).string = verb;
    this.Btn.need('red').active = jz.isShowRed(id);
    setState(this.Btn.need('', Sprite), !record && !condition.isMet);
  }
}

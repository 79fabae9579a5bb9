import { instantiate, type Label, type Node, type ScrollView, type Sprite, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { TimeLimitS } from '#m/uts/durations';
import { String2Item } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { PassPage } from '#s/com/v/PassPage';
import { Resume } from '#s/com/v/Resume';
import { BagAni } from '#s/m/bag/BagAni';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { DOMAIN_RULES } from '../../../ids';
import { ShenYM } from '../../../ShenYM';
import { PassTaskType, SYActCfg } from '../../SYActCfg';
import { ActKHType, SYActM } from '../../SYActM';
import { SYActN } from '../../SYActN';
import { SYTrBy } from './SYTrBy';
import { SYTrIt } from './SYTrIt';
import { SYTrQm } from './SYTrQm';
import { SYTrSt } from './SYTrSt';
import { SYTrTi } from './SYTrTi';
import { SYTrUp } from './SYTrUp';

const MOVE_SECONDS = 0.1;

/** The season's pass: its levels and prizes, and the tasks that bring experience. */
export class SYTrea extends PassPage {
  sp_name!: Sprite;
  /** The number of the season, while it has no title of its own. */
  sp_di!: Node;
  LabelNum!: Label;
  NodeAni!: Node;
  time!: Label;
  buy_count!: Label;
  Btn1!: Node;
  Btn2!: Node;
  owned!: Node;
  /** Levels and tasks, each with its toggle. */
  Node1!: Node;
  Node2!: Node;
  toggles: Toggle[] = [];
  bigName!: Label;
  tasks!: ScrollView;
  groups!: Node;
  groupTemplate!: Node;
  taskTemplate!: Node;

  private shownBig = -1;

  override onLoad(): void {
    super.onLoad();
    this.addEach([EId.On_SYAct_Pass_UpdateOneTask, EId.On_SYAct_Pass_UpdateTask], this.refreshTasks);
    this.addE(EId.On_SYAct_Pass_UpdateReward, () => this.levels.updateAll());
    this.addE(EId.On_SYAct_Pass_LevelChange, () => SYTrUp.Show(SYActM.I.getPassLevel()));
    this.addE(EId.On_SYAct_Update, (actId) => actId === ActKHType.Treasure && this.refresh());
    this.addE(EId.On_SYAct_Pass_UpdateExp, this.drawExp);
    this.addE(EId.On_SYAct_Pass_BuyTimesResult, this.refresh);
    SYActN.I.c_C2JSZPassCheckInfo();
    this.showTitle();
    this.NodeAni.addChild(BagAni.GetSkinByIdWithCbPan(SYActCfg.getShowModeId()));
    RedDot.Add(RId.SYAct_Trea_Level, this.toggles[0].node);
    RedDot.Add(RId.SYAct_Trea_Task, this.toggles[1].node);
    RedDot.Add(RId.SYAct_Trea_Qmfl, this.Btn1);
    this.refresh();
    this.showLevels();
    this.uptPerS();
  }

  override uptPerS(): void {
    const left = SYActM.I.secondsLeft;
    this.time.string = left ? `赛季剩余：${TimeLimitS(left)}` : '赛季已结束';
  }

  choose({ node }: Toggle): void {
    if (node === this.toggles[0].node) this.showLevels();
    else this.showTasks();
  }

  renderLevel(item: Node, index: number): void {
    item.need('', SYTrIt).setData(index);
  }

  // The buttons

  showWelfare(): void {
    SYTrQm.Show();
  }

  buyPass(): void {
    UIMgr.I.showPrefab('p/m/newAct/shenYu/main/SYTrAt', GmMgr.I.topUI);
  }

  buyLevels(): void {
    SYTrBy.Show();
  }

  showStages(): void {
    SYTrSt.Show();
  }

  showRules(): void {
    Resume.ShowId(DOMAIN_RULES.pass);
  }

  goToTasks(): void {
    this.toggles[1].check();
  }

  private showTitle(): void {
    const term = ShenYM.I.getTermId();
    const title = Config.I.Cfg_SYDT_Map_Data[term]?.SYBZTitle;
    this.sp_name.node.active = Boolean(title);
    this.sp_di.active = !title;
    if (title) setSprite(this.sp_name, title);
    this.LabelNum.string = term;
  }

  private refresh(): void {
    const model = SYActM.I;
    this.buy_count.string = model.getPassBuyTimes();
    this.Btn2.active = !model.isPassBuyPrize();
    this.owned.active = model.isPassBuyPrize();
    this.drawExp();
    this.levels.updateAll();
    this.refreshTasks();
  }

  private drawExp(): void {
    const { Exp, Level } = SYActM.I.getActDataTrea();
    const rows = Config.I.Cfg_SY_PassCheckLevel;
    const reached = SYActCfg.getPassIndexByExp(Exp);
    const base = reached === undefined ? 0 : rows[reached].Exp;
    const next = rows[reached === undefined ? 0 : reached + 1];
    this.showExp(reached === undefined ? 0 : Level, Exp - base, next && next.Exp - base);
  }

  // Levels

  private showLevels(): void {
    this.Node1.active = true;
    this.Node2.active = false;
    this.levels.numItems = SYActCfg.pass?.Loop ?? 0;
    this.levels.scrollTo(this.firstDue, 0);
    this.showBigPrize();
  }

  /** The first level whose big prize can be claimed, else the present one. */
  private get firstDue(): number {
    const model = SYActM.I;
    const level = model.getPassLevel();
    const claimed = model.isPassBuyPrize() ? model.getPassLevelRewardSR() : model.getPassLevelRewardGR();
    const due = Config.I.Cfg_SY_PassCheckLevel.findIndex(
      ({ Big, Level }) => Big > 0 && Level > claimed && Level <= level,
    );
    return due >= 0 ? due : SYActCfg.getPassIndexByLevel(Math.max(level, 1)) - 1;
  }

  protected override showBigPrize(): void {
    const ahead = Config.I.Cfg_SY_PassCheckLevel[this.rowAhead];
    if (!ahead) return;
    const position = SYActCfg.getPassBigPrizeIndexByLevel(ahead.Level);
    if (position === this.shownBig) return;
    this.shownBig = position;
    const { Level, Prize2 } = Config.I.Cfg_SY_PassCheckLevel[position];
    this.showBig(Level === SYActCfg.pass?.Loop ? '循环奖励：' : `第${Level}级奖励：`, Prize2);
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(String2Item(Prize2).id) ?? {};
    showRainBowStr(Name, this.bigName, Quality);
  }

  // Tasks

  private showTasks(): void {
    this.Node1.active = false;
    this.Node2.active = true;
    const types = SYActCfg.passTaskTypes().filter((type) => type !== PassTaskType.Qmfl);
    for (const type of types.slice(this.groups.childrenCount)) {
      const group = instantiate(this.groupTemplate);
      group.name = `Type${type}`;
      group.active = true;
      this.groups.addChild(group);
      group.need('', SYTrTi).setData(this.taskTemplate, type);
    }
    this.groups.$Layout?.updateLayout();
    this.scrollToDue(types);
  }

  private scrollToDue(types: readonly number[]): void {
    const target = types.findIndex((type) => SYActM.I.checkTreaRedTaskByTypes([type]));
    const gap = this.groups.$Layout?.spacingY ?? 0;
    const before = this.groups.children.slice(0, Math.max(0, target));
    const y = before.reduce((sum, group) => sum + group.need('', SYTrTi).getItemHeight() + gap, 0);
    this.tasks.scrollToOffset({ x: 0, y }, MOVE_SECONDS);
  }

  private refreshTasks(): void {
    for (const group of this.groups.children) group.getComponent(SYTrTi)?.refresh();
  }
}

import { instantiate, type Label, type Node, type Prefab, type RichText, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { num2Word } from '#m/uts/numbers';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { SkillM } from '#s/m/skill/SkillM';
import { TaskState } from '#s/m/task/TaskType';
import { flash } from '#s/uts/flash';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import type { Milestone, RebirthReply } from '../../events';
import { CultivationFn, RebirthFlag } from '../../ids';
import { baseAttrs, statesOf, tierOf } from '../../lines';
import { RebitM } from '../../RebitM';
import { showSpirit, writeGains, writeTotals } from '../showing';
import { type StepTask, TskItm } from '../TskItm';
import { XXPan } from '../XXPan';
import { BRItm } from './BRItm';
import { RebMed } from './RebMed';
import { RebSuc } from './RebSuc';

const FIRST_PILLAR = 6601;
const GUIDE_AFTER_MS = 100;
const WHY_NO_PILL = {
  [RebirthFlag.unclaimed]: '领取任务后才可点击',
  [RebirthFlag.running]: '领取任务后才可点击',
  [RebirthFlag.mayBreak]: '突破后才可点击',
  [RebirthFlag.mayRebirth]: '转生后才可点击',
  [RebirthFlag.top]: '已达最大转生等级',
};

const pairText = (rebirth: number, stage: number) => (rebirth ? `${rebirth}转` : '') + (stage ? `${stage}重` : '');

/** The rebirth page. It asks `RebitM` by events, and draws once the present and the next pair have both been told. */
export class Rebirt extends CmpBse {
  zhanNd!: ZhanLiNode;
  zhuAni: Node[] = [];
  r_Ani!: Node;
  rebLb!: Label;
  rdImg!: Node;
  rdEffectImg!: Node;
  skiGDs!: Label;
  skilNd!: SkItem;
  skilLb!: Label;
  skDsTl!: Label;
  skilDs!: RichText;
  skillBlock!: Node;
  sklMan!: Label;
  nRebDs!: Label;
  reborn!: Label;
  starNd!: Node;
  hpVal!: Label;
  attVal!: Label;
  defVal!: Label;
  hpUp!: Node;
  attUp!: Node;
  defUp!: Node;
  hpAdd!: Label;
  attAdd!: Label;
  defAdd!: Label;
  goalLb!: Label;
  goalDs!: Label;
  contet!: Node;
  nodeNd!: Node;
  /** Holds the effect of finished tasks. */
  clodNd!: Node;
  /** Holds the break or rebirth item. */
  stepNd!: Node;
  taskRow!: Prefab;
  breakItem!: Prefab;
  rebirthItem!: Prefab;

  private _RFlag = RebirthFlag.running;
  /** The replies that wait to be drawn, and those that were drawn last. */
  private _nowD: RebirthReply | null = null;
  private _nextD: RebirthReply | null = null;
  private _nowD1: RebirthReply | null = null;
  private _nextD1: RebirthReply | null = null;
  private _rTask: readonly StepTask[] | undefined;
  private rows: TskItm[] = [];
  private stepItem: { layout: Prefab; view: BRItm } | null = null;

  override start(): void {
    void RebitM.I;
    this.addEln();
    this.onEln();
    loopOn(this.rdEffectImg, 'e/com/ui_8069');
    this.after(GUIDE_AFTER_MS, this.guide);
  }

  usePills(): void {
    const row = this._nowD1?.rCfg;
    if (this._RFlag === RebirthFlag.running && row) RebMed.Show(row, this._rTask);
    else MsgToast.ShowWithColor(WHY_NO_PILL[this._RFlag]);
  }

  Do(): GA[] {
    if (GuideM.I.funcId !== CultivationFn.rebirth) return [];
    const ready = this.rows.find(({ btnGet }) => btnGet.active);
    if (!ready && this.stepItem) return this.stepItem.view.Do();
    return [{ Node: ready?.btnGet, type: 1, tips: '领取', direct: 1 }, XXPan.wayBack()];
  }

  private guide(): void {
    if (GuideM.I.Doing && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, this.Do());
  }

  private addEln(): void {
    this.addE(EId.On_RebornCfg_P, this.refReb);
    this.addE(EId.On_NextRebornCfg_P, this.refNxt);
    this.addE(EId.On_RebornTask_P, this.refTsk);
    this.addE(EId.On_NextRebornSkill_P, this.stSkil);
    this.addE(EId.On_RebUpStarDesc_P, this.stUpDs);
    this.addE(EId.On_RebornUpSucc_P, this.rebSuc);
    this.addEach([EId.On_Task_Change, EId.On_Bag_Item_Change], this.stTask);
  }

  private onEln(): void {
    E.I.onE(EId.On_RebornTask_Q);
    E.I.onE(EId.On_RebornCfg_Q);
    E.I.onE(EId.On_NextRebornCfg_Q);
  }

  private refReb(reply: RebirthReply): void {
    this._nowD = reply;
    this.refUi();
  }

  private refNxt(reply: RebirthReply): void {
    this._nextD = reply;
    this.refUi();
  }

  private refUi(): void {
    const now = this._nowD;
    const next = this._nextD;
    if (!now || !next) return;
    [this._nowD1, this._nextD1] = [now, next];
    this._nowD = this._nextD = null;
    this.rebLb.string = `${RoleM.I.getReborn()}转${RoleM.I.getBreak()}重`;
    this.zhanNd.show(now.rAttr?.fightValue ?? 0);
    if (now.rCfg) this.stNowD(now.rCfg);
    this.stNxtD(now, next);
    this.stTask();
  }

  private stNowD({ Reborn, Break }: Row<'_Cfg_Reborn'>): void {
    for (const [index, holder] of this.zhuAni.entries()) {
      if (index < Break) loopOn(holder, `e/rebirt/ui_${FIRST_PILLAR + tierOf(Reborn)}`);
      else emptyHolder(holder);
    }
    showSpirit(this.r_Ani, Reborn);
  }

  private stNxtD(now: RebirthReply, next: RebirthReply): void {
    const rises = next.rCfg !== null;
    const { rCfg, rAttr } = rises ? next : now;
    const nextTitle = rCfg?.Reborn === now.rCfg?.Reborn ? '下一重属性' : '下一转属性';
    this.nRebDs.string = rises ? nextTitle : '当前属性';
    this.reborn.string = `${num2Word(rCfg?.Reborn ?? 0)}转`;
    for (const [index, star] of this.starNd.children.entries())
      setSprite(star.getComponent(Sprite), index < (rCfg?.Break ?? 0) ? 'i/com/b/star2' : 'i/com/b/star1');
    writeTotals([this.attVal, this.defVal, this.hpVal], baseAttrs(rAttr), ['攻击+', '防御+', '生命+']);
    writeGains([this.attAdd, this.defAdd, this.hpAdd], baseAttrs(now.rAttr), rises ? baseAttrs(rAttr) : null);
    this.hpUp.active = this.attUp.active = this.defUp.active = rises;
  }

  private refTsk(tasks: readonly StepTask[] | undefined): void {
    this._rTask = tasks;
    this.nodeNd.active = !tasks;
    this.rows = TskItm.ShowList(this.contet, this.taskRow, tasks ?? []);
  }

  private flagNow(): RebirthFlag {
    if (!this._rTask) return RebirthFlag.top;
    const states = statesOf(this._rTask);
    if (states.includes(TaskState.Running)) return RebirthFlag.running;
    if (states.includes(TaskState.Done)) return RebirthFlag.unclaimed;
    const next = this._nextD1?.rCfg;
    if (!next) return RebirthFlag.top;
    return next.Reborn === this._nowD1?.rCfg?.Reborn ? RebirthFlag.mayBreak : RebirthFlag.mayRebirth;
  }

  private stTask(): void {
    const row = this._nowD1?.rCfg;
    const before = this._RFlag;
    const flag = this.flagNow();
    this._RFlag = flag;
    this.rdImg.active = this.rdEffectImg.active = flag === RebirthFlag.running && !!row && RebitM.I.hasPills(row);
    if (flag <= RebirthFlag.running) return void this.dropStepItem();
    this.stReBk(flag === RebirthFlag.mayBreak ? this.breakItem : this.rebirthItem);
    if (before > RebirthFlag.running || flag === RebirthFlag.top) return;
    this.playCd();
    this.after(GUIDE_AFTER_MS, this.guide);
  }

  private stReBk(layout: Prefab): void {
    if (this.stepItem?.layout !== layout) {
      this.dropStepItem();
      const node = instantiate(layout);
      this.stepNd.addChild(node);
      this.stepItem = { layout, view: node.need('', BRItm) };
    }
    this.stepItem.view.stData(this._RFlag);
  }

  private dropStepItem(): void {
    this.stepNd.clearChildren();
    this.stepItem = null;
  }

  private stSkil(skill: Row<'Cfg_Skill_Data'> | null, rebirth = 0, stage = 0): void {
    this.skillBlock.active = skill !== null;
    this.sklMan.string = skill ? '' : '已获得全部转生仙术';
    if (!skill) return;
    const Quality = SkillM.I.gSkDt(skill.SkillId)?.Quality;
    this.skiGDs.string = `${pairText(rebirth, stage)}获得`;
    this.skDsTl.string = '仙术效果：';
    showRainBowStr(skill.SkillName, this.skilLb, Quality);
    this.skilDs.string = SkillM.I.gDesc(skill.SkillId);
    this.skilNd.fill({ Id: skill.SkillId, Icon: skill.SkillIconID, Quality });
  }

  private stUpDs({ r, b, desc }: Milestone): void {
    this.goalLb.string = desc ? `${pairText(r, b)}：` : '';
    this.goalDs.string = desc || '转生可永久提升角色属性';
  }

  private rebSuc(): void {
    const isRebirth = this._nowD1?.rCfg?.Reborn !== this._nextD1?.rCfg?.Reborn;
    RebSuc.Show(this._nowD1, this._nextD1, isRebirth ? RebirthFlag.mayRebirth : RebirthFlag.mayBreak);
    this._RFlag = RebirthFlag.running;
    this.onEln();
    this.playCd();
  }

  private playCd(): void {
    flash(this.clodNd, 'e/xiaDan/ui_8232');
  }
}

import type { Label, Node, ProgressBar, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { AudioEffectUri } from '#m/mgr/AudEng';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { num2Word } from '#m/uts/numbers';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { SkillIcon } from '#s/uts/SkillIcon';
import { CultivationFn, CultivationTab, PrizeState } from '../../ids';
import { RealM, type RealmTaskRecord } from '../../RealM';
import { RealN } from '../../RealN';
import { RmDtl } from '../RmDtl';
import { offer, writeGains, writeIn, writeTotals } from '../showing';
import { XXPan } from '../XXPan';
import { BrkSuc } from './BrkSuc';
import { RealIt } from './RealIt';
import { RmRwd } from './RmRwd';

/** A level's description begins with a heading that this page has no use for. */
const DESCR_HEADING = 10;
const GUIDE_AFTER_MS = 300;

/** The realm page: the meditating role, its level and attributes, and the tasks that bring experience. */
export class RealmU extends CmpBse {
  l_DJ!: Label;
  l_DJName!: Label;
  l_JJName!: Label;
  l_GJ!: Label;
  l_FY!: Label;
  l_SM!: Label;
  l_GJZJ!: Label;
  l_FYZJ!: Label;
  l_SMZJ!: Label;
  l_proNum!: Label;
  l_desc!: Label;
  l_day!: Label;
  n_FV!: ZhanLiNode;
  btn_L!: Node;
  btn_R!: Node;
  r_ani!: Node;
  btn_TP!: Node;
  n_YMJ!: Node;
  p_Num!: ProgressBar;
  n_desc!: Node;
  /** The arrows of the increases. */
  n_SXAdd: Node[] = [];
  n_JN!: Sprite;
  Scr_list!: List;
  n_no!: Node;

  /** 0 before the first fill. */
  CurLevel = 0;
  CurExp = 0;
  isPreV = false;
  Task: RealmTaskRecord[] = [];

  override start(): void {
    this.addE(EId.On_RM_LevelChange, this.getCurData);
    this.addE(EId.On_RM_GetRealmDayPrize, this.showDayPrize);
    this.addE(EId.On_RM_TaskChange, this.showTasks);
    UIMgr.I.clkWith(AudioEffectUri.effect49, this.btn_TP, () => RealN.I.CSRmOFF(), this);
    this.refreshUI();
  }

  refreshUI(): void {
    // A jump to another tab has led past the door.
    if (!RealM.I.RMInfo) return void Views.XXDor.Show();
    this.getCurData();
    this.showTasks();
    RealN.I.C2SRealmTask();
  }

  getCurData(): void {
    const info = RealM.I.RMInfo;
    if (!info) return;
    if (this.CurLevel && info.Level > this.CurLevel) BrkSuc.Show(info.Level);
    this.CurLevel = info.Level;
    this.CurExp = info.CurExp;
    this.showCurrent();
    this.showDayPrize();
  }

  showCurrent(): void {
    this.initUID(this.CurLevel, this.CurExp, false);
  }

  showNext(): void {
    this.initUID(this.CurLevel + 1, this.CurExp, true);
  }

  initUID(level: number, exp: number, preview: boolean): void {
    const realm = RealM.I;
    const row = realm.getLevInfo(level);
    const current = realm.getLevInfo(this.CurLevel);
    if (!row || !current) return;
    const isTop = level >= realm.getLevMax();
    const attrs = realm.getAttrInfo(current.AttrId);
    const need = String2Item(row.Exp).num;
    this.isPreV = preview;
    this.showNames(row);
    this.btn_L.active = preview;
    this.btn_R.active = !preview && !isTop;
    offer(this.btn_TP, !preview && !isTop && exp >= need);
    for (const arrow of this.n_SXAdd) arrow.active = preview;
    writeGains([this.l_GJZJ, this.l_FYZJ, this.l_SMZJ], attrs, preview ? realm.getAttrInfo(row.AttrId) : null);
    if (preview) return;
    this.n_YMJ.active = isTop;
    this.p_Num.progress = isTop || exp >= need ? 1 : exp / need;
    this.l_proNum.string = `${exp}/${isTop ? 0 : need}`;
    writeTotals([this.l_GJ, this.l_FY, this.l_SM], attrs);
    this.n_FV.show(attrs.Fv);
  }

  renderTask(item: Node, index: number): void {
    item.need('', RealIt).setData(this.Task[index]);
  }

  openOrder(): void {
    const row = RealM.I.getLevInfo(this.CurLevel);
    if (row) RmDtl.Show(row.RealmLevel);
  }

  openPrizes(): void {
    RealN.I.CSGRPInfo();
    RmRwd.Show();
  }

  claimDayPrize(): void {
    RealN.I.C2SGetRealmDayPrize();
  }

  Do(): GA[] {
    const { funcId } = GuideM.I;
    if (funcId === CultivationFn.rebirth)
      return [{ Node: XXPan.I?.winframe.btns[CultivationTab.rebirth], type: 1, tips: '转生', direct: 1 }];
    if (funcId !== CultivationFn.realm) return [];
    const steps: GA[] = [{ Node: this.btn_TP, type: 1, ren: 1, tips: '突破', direct: 1 }, XXPan.wayBack()];
    if (this.btn_TP.active) return steps;
    const ready = this.node.getComponentsInChildren(RealIt).find(({ btn_LQ }) => btn_LQ.activeInHierarchy);
    return ready ? [{ Node: ready.btn_LQ, tips: '领取', direct: 1 }, ...steps] : [XXPan.wayBack()];
  }

  private showNames({ Level, RealmLevel, RealmName, RealmPeriod, Descr }: Row<'Cfg_RealmLevel_Data'>): void {
    const realm = RealM.I;
    const order = realm.getOrderInfo(RealmLevel);
    const font = realm.getFontPath(order?.RealmQuality ?? 0);
    if (order) SkillIcon.I.setSprite(order.IconId, this.n_JN);
    writeIn(font, this.l_DJ, `${num2Word(RealmLevel)}阶`);
    writeIn(font, this.l_DJName, `${RealmName}期`);
    writeIn(font, this.l_JJName, this.isPreV ? this.l_JJName.string : `${RealmName}·${RealmPeriod}`);
    realm.addRoleAni(this.r_ani, Level);
    this.n_desc.active = Descr !== '';
    this.l_desc.string = Descr.slice(DESCR_HEADING);
  }

  private showDayPrize(): void {
    this.l_day.string = RealM.I.DayPrizeState === PrizeState.Claimed ? '今日已领' : '每日俸禄';
  }

  private showTasks(): void {
    this.Task = RealM.I.tasks;
    this.Scr_list.numItems = this.Task.length;
    this.n_no.active = this.Task.length === 0;
    // One task is seldom enough for a break-through, so the guide looks again after each.
    this.guide();
  }

  private guide(): void {
    this.after(GUIDE_AFTER_MS, () => GuideM.I.Doing && !GuideM.I.getTaskS() && E.I.onE(EId.On_XSYD, this.Do()));
  }
}

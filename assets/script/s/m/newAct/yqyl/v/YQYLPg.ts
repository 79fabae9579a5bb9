import type { EditBox, Label, Node, Sprite } from '#engine';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { gEnoughColor } from '#m/uts/colors';
import { timeToClock } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { SetGrey } from '#m/uts/sprites';
import { MINUTE } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TaskItem } from '#s/com/actCom/records';
import { reachedIn, taskRow } from '#s/com/actCom/taskRow';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { PriceTag } from '#s/com/v/PriceTag';
import { ActM } from '#s/m/activy/ActM';
import { ensure } from '#s/m/bag/costs';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { LogKind } from '#s/m/newAct/com/kinds';
import { prizesOf } from '#s/m/newAct/fndBao/drawn';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { CURRENCY } from '#s/m/shop/ids';
import { TaskState } from '#s/m/task/TaskType';
import type { S2CActXunBaoDraw, S2CFYTZGetBindUserInfo, S2CGetHelpXunBaoData } from '#types/proto';
import { INVITE_RULES, YQActType } from '../kinds';
import { YQM } from '../YQM';
import { YQN } from '../YQN';
import { BDFQZ } from './BDFQZ';
import { YQItem } from './YQItem';

const BANNERS = { [YQActType.YQYL]: 'banner_lxdl', [YQActType.HYZL]: 'bg_hyzl', [YQActType.MRFX]: 'banner_mrfx' };

/** The page of an invitation activity. Each kind has its own upper part; below it stand the tasks. */
export class YQYLPg extends BaseActivity {
  N_YQYL!: Node;
  L_YQtimes!: Label;
  L_YQNums!: Label;

  N_MRFX!: Node;

  N_HYZL!: Node;
  N_Time!: Node;
  L_ActTime!: TimeDw;
  N_Item!: Node;
  L_ItemNum!: Label;
  L_ZLNum!: Label;
  S_Icon!: Sprite;
  L_Money!: Label;
  L_canCJTimes!: Label;
  L_curTimes!: Label;
  L_NeedPo!: Label;
  drawBtn!: Node;
  N_SRed!: Node;

  N_FYTZ!: Node;
  N_No!: Node;
  E_Box!: EditBox;
  N_Have!: Node;
  L_GetMoney!: Label;
  L_Name!: Label;
  L_Level!: Label;
  L_Online!: Label;

  SS_TaskList!: List;

  private _data: TaskItem[] = [];
  private totleNums = 0;
  private XunBaoCfg: Row<'Cfg_ActXunBao'> | undefined;
  private XunBaoSevDat: S2CGetHelpXunBaoData | null = null;

  private get kind(): number {
    return ActM.I().gActTypeById(this.actId);
  }

  override onLoad(): void {
    this.addEach([EId.On_Task_Change, EId.On_Count_Task, RoleM.I.getAttrEId('YQYL_TodayNewPlayerNum')], this.refreshUI);
    this.addE(EId.On_HYZL_XBData, this.onHelp);
    this.addE(EId.On_S2CActXunBaoDraw, this.onDrawn);
    this.addE(EId.On_BD_UserInfo, (card) => BDFQZ.Show(card));
    this.addE(EId.On_FYTZ_UserInfo, this.onPartner);
    this.addE(EId.On_FYTZ_Bound, this.showKind);
    this.addE(RoleM.I.getAttrEId('FYTZ_BindUserId'), (partner, before) => partner !== before && this.showKind());
  }

  override Show(actId: number): void {
    this.actId = actId;
    const rules = { [YQActType.YQYL]: INVITE_RULES.newcomers, [YQActType.HYZL]: INVITE_RULES.help };
    if (this.head)
      this.head.onRules = () => Views.Resume.ShowId(rules[this.kind as keyof typeof rules] ?? INVITE_RULES.others);
    this.head?.show(actId, `i/m/newAct/yqyl/${BANNERS[this.kind as keyof typeof BANNERS] ?? 'bg_fytz'}`);
    this.showKind();
  }

  renderTask(item: Node, index: number): void {
    item.need('', ActTaskItem).setData(taskRow(this._data[index]));
  }

  share(): void {
    YQM.I.shareD(this.actId);
  }

  shareDaily(): void {
    YQItem.Show(this.actId, YQActType.MRFX);
  }

  showLog(): void {
    Views.FndLog.Show('中奖记录', this.actId, LogKind.hunt);
  }

  tryLuck(): void {
    const data = this.XunBaoSevDat;
    const row = this.XunBaoCfg;
    if (!data || !row) return;
    const { OneTimeItemId, GoodsPrice } = row;
    const send = () => XBActN.I.xb_c_draw(this.actId, 0, 0);
    if (!ensure({ id: OneTimeItemId, num: GoodsPrice })) return;
    if (data.TotalTimes <= 0) MsgToast.Show('抽奖次数不足!');
    else if (this.totleNums - data.TodayDrawTimes <= 0) MsgToast.Show('今日可抽奖次数不足!');
    else if (YQM.I.xddIsCheck) send();
    else {
      const price = `<color=#ff3e40>${GoodsPrice}${Config.I.GetCfgItemName(OneTimeItemId)}</c>`;
      MsgBox.Ask(`是否花费${price}进行抽奖`, send, {
        hasCheck: ({ isChecked }) => {
          YQM.I.xddIsCheck = isChecked;
        },
      });
    }
  }

  findPartner(): void {
    const text = this.E_Box.string.trim();
    const userId = Number(text);
    if (!text) MsgToast.Show('请输入玩家ID');
    else if (!(userId >= 1)) MsgToast.Show('格式有误，请重新输入');
    else YQN.I.CSGetShowUserInfo(Math.trunc(userId));
  }

  leavePartner(): void {
    const partner = RoleM.I.d.FYTZ_BindUserId;
    MsgBox.Ask('解除绑定后将不再获得对方的充值返利，是否确认？', () => YQN.I.CSFYTZUnBind(partner));
  }

  private showKind(): void {
    const { kind } = this;
    this.N_YQYL.active = kind === YQActType.YQYL;
    this.N_MRFX.active = kind === YQActType.MRFX;
    this.N_HYZL.active = kind === YQActType.HYZL;
    this.N_Time.active = this.N_HYZL.active && ActM.I().getAcvitityData(this.actId).EndTime > 0;
    this.N_FYTZ.active = kind === YQActType.FYTZ;
    if (kind === YQActType.HYZL) this.showHelp();
    if (kind === YQActType.FYTZ) {
      const partner = RoleM.I.d.FYTZ_BindUserId;
      this.N_Have.active = partner > 0;
      this.N_No.active = !partner;
      if (partner) YQN.I.CSFYTZGetBindUserInfo(partner);
    }
    this.refreshUI();
  }

  private refreshUI(): void {
    const rows = rowsOf(Config.I.Cfg_DayShareActTask_Data).filter(({ ActId }) => ActId === this.actId);
    this._data = YQM.I.getList(this.actId, rows);
    this.SS_TaskList.numItems = this._data.length;
    const count = `${reachedIn(this._data)}人`;
    this.L_YQtimes.string = this.L_ZLNum.string = count;
    const earned = this._data.filter(({ State }) => State !== TaskState.Running);
    const jade = earned.flatMap(({ Prize }) => String2Items(Prize)).filter(({ id }) => id === CURRENCY.jade);
    this.L_GetMoney.string = `${jade.reduce((sum, { num }) => sum + num, 0)}仙玉`;
    const cap = YQM.I.YQYL_MaxYQNum();
    const left = cap - Math.min(cap, RoleM.I.d.YQYL_TodayNewPlayerNum || 0);
    this.L_YQNums.string = `${left}/${cap}`;
    this.L_YQNums.node.color = left > 0 ? '#46ff69' : '#ff3e40';
  }

  // Friends' help

  private showHelp(): void {
    const settings = Config.I.Cfg_ActCfg;
    ActComM.I.setEndTime(this.L_ActTime, this.actId);
    this.totleNums = settings.HelpXunBaoDayMaxDrawNum;
    this.L_NeedPo.string = String(settings.HelpXunBaoNeedHelpNum || '');
    const prize = settings.HelpXunBaoBigPrizeItemId;
    if (prize)
      BgItem.fillSlot(this.N_Item, { IId: prize, N: 1 }, { needName: false, needLevel: false, needNum: false });
    this.XunBaoCfg = Config.I.Cfg_ActXunBao[this.actId];
    if (this.XunBaoCfg) {
      const { OneTimeItemId, GoodsPrice } = this.XunBaoCfg;
      setItemIcon(this.S_Icon, OneTimeItemId, true);
      PriceTag.Show(this.L_Money, OneTimeItemId, GoodsPrice);
    }
    YQN.I.CSGetHelpXunBaoData(this.actId);
  }

  private onHelp(data: S2CGetHelpXunBaoData): void {
    if (data.ActId !== this.actId) return;
    this.XunBaoSevDat = data;
    const { TotalTimes, TodayDrawTimes, BigPrizeNum } = data;
    const leftToday = this.totleNums - TodayDrawTimes;
    this.N_SRed.active = TotalTimes > 0;
    SetGrey(this.drawBtn, TotalTimes <= 0 || leftToday <= 0);
    this.L_canCJTimes.string = String(TotalTimes);
    this.L_canCJTimes.node.color = gEnoughColor(TotalTimes > 0);
    this.L_curTimes.string = `${leftToday}/${this.totleNums}`;
    this.L_curTimes.node.color = gEnoughColor(leftToday > 0);
    this.L_ItemNum.string = `${BigPrizeNum + Config.I.Cfg_ActCfg.HelpXunBaoBigPrizeAddNum}个`;
  }

  private onDrawn({ Tag, ActId, DrawPrize }: S2CActXunBaoDraw): void {
    if (Tag || ActId !== this.actId) return;
    Views.Reward1.Show(prizesOf(DrawPrize));
    YQN.I.CSGetHelpXunBaoData(ActId);
  }

  // The partner

  private onPartner({ Nick, Level, OfflineTime }: S2CFYTZGetBindUserInfo): void {
    this.L_Name.string = Nick;
    this.L_Level.string = `${Level}级`;
    const away = Now() - OfflineTime;
    const ago = away < MINUTE ? '1分钟' : timeToClock(away, true);
    this.L_Online.string = OfflineTime ? `${ago}前` : '已上线';
    SetGrey(this.L_Online.node, OfflineTime > 0);
  }
}

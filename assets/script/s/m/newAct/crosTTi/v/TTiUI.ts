import type { Label, Node, Sprite, Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { gtVpNl } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { MINUTE } from '#m/uts/timeUnits';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import type { TimeDw } from '#s/com/TimeDw';
import { TriesBox } from '#s/m/match/TriesBox';
import { isKeptFrom } from '#s/m/newAct/zszz/Fights';
import { RedDot } from '#s/m/redDot/RedDot';
import {
  ProtoId,
  type S2CTTGetBuyInfo,
  type S2CTTHallData,
  type S2CTTPanelInfo,
  type S2CTTStateInfo,
  type TTPlayer,
} from '#types/proto';
import { croTTiM, getTabIdx, type OpenPlace } from '../croTTiM';
import { croTTiN } from '../croTTiN';
import { LADDER_LIMIT, LadderFn, LadderState } from '../ids';
import type { TTiHero } from './TTiHero';
import { TTiRank } from './TTiRank';
import { TTiRecord } from './TTiRecord';
import type { TTiRival } from './TTiRival';

const PICTURES = 'i/m/newAct/crosTTi/';
const REFRESH_PAUSE = 5;
const FIGHT_PAUSE_MS = 3000;
const MOST_TICKS = 6;
const DATES = 'm月d日H:i';

/** The ladder's tab of the match hub: ahead of a season, during it, and after it. */
export class TTiUI extends CmpBse {
  sp_Bg!: Sprite;
  sp_Title!: Sprite;
  lbl_ActTime!: Label;
  n_ActTime!: Node;
  n_ActNoStart!: Node;
  n_ActStart!: Node;
  n_ActEnd!: Node;
  n_LeftBtn!: Node;
  n_RightBtn!: Node;
  lbl_Timer!: TimeDw;
  n_PrizeSP!: Node;
  n_PrizeAni!: Node;
  n_PrizeRed!: Node;
  lbl_Coin!: Label;
  lbl_GetCoin!: Label;
  lbl_PrizeTimer!: TimeDw;
  lbl_MineRank!: Label;
  lbl_TemFV!: Label;
  n_Users: TTiRival[] = [];
  n_Sweep!: Node;
  n_Mask!: Sprite;
  lab_CDTime!: Label;
  lab_STimes!: Label;
  n_EndUsers: TTiHero[] = [];
  n_BZRed!: Node;

  leftTimes = 0;
  AllTimes = 0;
  isStartCD = false;
  curMineRank = 0;
  BoxTime = 0;
  totol_Coin = 0;
  isCliclFight = false;

  private readonly buyBox = new TriesBox(LADDER_LIMIT, () => croTTiN.I.CSTTBuyTimes(), 0);

  override start(): void {
    this.addE(EId.On_TianTi_StateInfo, this.ActInfo);
    this.addE(EId.On_TianTi_PanelInfo, this.upStartInfoUI);
    this.addE(EId.On_TianTi_TargetList, this.refreshRoles);
    this.addE(EId.On_TianTi_BuyInfo, this.showBuyTs);
    this.addE(EId.On_TianTi_HallData, this.ShowEndActInfo);
    this.addE(EId.On_TianTi_TeamBattleList, this.RListInfo);
    this.addE(RoleM.I.getAttrEId('FightValue'), this.drawPower);
    for (const rival of this.n_Users) rival.onFight = () => this.challenge(rival);
    this.checkTimer();
    croTTiN.I.CSTTStateInfo();
  }

  override onDestroy(): void {
    E.I.onE(EId.On_Tip_close);
  }

  // The buttons

  openLineUp(): void {
    Views.TTiBZ.Show(0, 0);
  }

  openRecords(): void {
    TTiRecord.Show();
  }

  openRanking(): void {
    const state = croTTiM.I.actStateInfo;
    const isAhead =
      state?.State === LadderState.announced ||
      state?.State === LadderState.soon ||
      (state?.State === LadderState.ahead && state.StartTime > 0 && state.EndTime > 0);
    if (!state || isAhead) MsgToast.Show('赛季准备中,请稍后查看');
    else TTiRank.Show(0);
  }

  openShop(): void {
    Link.I.To(LadderFn.shop);
  }

  sweep(): void {
    if (!isKeptByFight('战斗中,请稍后!')) croTTiN.I.CSTTSweep();
  }

  change(): void {
    if (this.isStartCD) return void MsgToast.Show('CD中');
    croTTiM.I.CDTime = Now() + REFRESH_PAUSE;
    this.checkTimer();
    croTTiN.I.CSTTTargetList();
  }

  buy(): void {
    croTTiN.I.CSTTGetBuyInfo();
  }

  openBox(): void {
    croTTiN.I.CSTTGetToken();
  }

  // The three faces

  private ActInfo(state: S2CTTStateInfo): void {
    for (const face of [this.n_ActNoStart, this.n_ActStart, this.n_ActEnd, this.n_LeftBtn]) face.active = false;
    croTTiN.I.CSTTPanelInfo();
    const hasDates = state.StartTime > 0 && state.EndTime > 0;
    switch (state.State) {
      case LadderState.running:
        this.upActStart(state);
        break;
      case LadderState.over:
      case LadderState.closed:
        this.upActEnd();
        break;
      default:
        this.upActNoStart(state, state.State !== LadderState.preparing && hasDates);
    }
  }

  private upActNoStart({ StartTime, EndTime }: S2CTTStateInfo, hasDates: boolean): void {
    this.n_ActNoStart.active = true;
    setSprite(this.sp_Bg, `${PICTURES}bg_tiantisai`);
    setSprite(this.sp_Title, `${PICTURES}${hasDates ? 'img_sjkqsj' : 'img_sjzbz'}`);
    this.n_ActTime.active = hasDates;
    this.lbl_ActTime.string = `${dateFormat(StartTime, DATES)}——${dateFormat(EndTime, DATES)}`;
  }

  private upActStart({ EndTime }: S2CTTStateInfo): void {
    this.n_ActStart.active = this.n_LeftBtn.active = true;
    setSprite(this.sp_Bg, `${PICTURES}bg_ttszjm`);
    this.lbl_Timer.stTime(Now(), EndTime);
    if (!this.n_PrizeAni.childrenCount) AiaCfg.I.showEffect('e/newAct/ui_8410', this.n_PrizeAni, 'loop');
    croTTiN.I.CSTTTeamBattleList();
  }

  private upActEnd(): void {
    this.n_ActEnd.active = true;
    setSprite(this.sp_Bg, `${PICTURES}bg_tiantisai`);
    for (const hero of this.n_EndUsers) hero.show();
    croTTiN.I.CSTTHallData();
  }

  private ShowEndActInfo({ Rank }: S2CTTHallData): void {
    for (const [at, hero] of this.n_EndUsers.entries()) hero.show(Rank.find(({ NowRank }) => NowRank === at + 1));
  }

  // The running season

  private upStartInfoUI(panel: S2CTTPanelInfo): void {
    if (!croTTiM.I.isRunning) return;
    this.leftTimes = panel.LeftTimes;
    this.AllTimes = panel.AllTimes;
    this.lab_STimes.string = `${panel.LeftTimes}/${panel.AllTimes}`;
    this.lab_STimes.node.color = panel.LeftTimes > 0 ? this.color_g : this.color_r;
    SetGrey(this.n_Sweep, panel.LeftTimes <= 0);
    for (const { fightBtn } of this.n_Users) SetGrey(fightBtn, panel.LeftTimes <= 0);
    this.prizeUIInfo(panel);
    this.refreshRoles(panel.Targets);
  }

  private prizeUIInfo({ NowRank, BoxNextTime, Token }: S2CTTPanelInfo): void {
    this.curMineRank = croTTiM.I.curMineRank = NowRank;
    this.BoxTime = BoxNextTime;
    this.totol_Coin = Token;
    this.lbl_Coin.string = `${croTTiM.I.getBoxPrizeByRank(NowRank)}/${croTTiM.I.getPrize_D()}`;
    this.lbl_MineRank.string = String(NowRank);
    this.drawPower();
    this.reFBoxPrize();
    this.gatherTokens();
  }

  private drawPower(): void {
    this.lbl_TemFV.string = ConvertNum(RoleM.I.d.FightValue);
  }

  /** Counts the tokens of each whole minute of server time until the next panel record comes. */
  private gatherTokens(): void {
    const now = Now();
    if (this.BoxTime <= now) {
      this.BoxTime = Math.floor(now / MINUTE) * MINUTE + MINUTE;
      this.totol_Coin += croTTiM.I.getBoxPrizeByRank(this.curMineRank);
      this.reFBoxPrize();
    }
    this.lbl_PrizeTimer.runTo(this.BoxTime, () => this.gatherTokens());
  }

  private reFBoxPrize(): void {
    const isFilled = this.totol_Coin > 0;
    this.lbl_GetCoin.string = String(this.totol_Coin);
    this.n_PrizeSP.active = !isFilled;
    this.n_PrizeAni.active = this.n_PrizeRed.active = isFilled;
  }

  private refreshRoles(rivals: readonly TTPlayer[]): void {
    if (rivals.length !== this.n_Users.length) return;
    for (const [at, rival] of this.n_Users.entries()) rival.show(rivals[at]);
  }

  private RListInfo(): void {
    const { TeamBattle1, TeamBattle2 } = croTTiM.I;
    RedDot.add1(this.n_BZRed, null, croTTiM.I.judgeTeamUnitType([...TeamBattle1, ...TeamBattle2]).length > 0);
  }

  /** The pause between two changes of the opponents. It outlives the page. */
  private checkTimer(): void {
    this.unschedule(this.timeCD);
    this.timeCD();
    if (this.isStartCD) this.schedule(this.timeCD, 1, MOST_TICKS, 1);
  }

  private timeCD(): void {
    const left = croTTiM.I.CDTime - Now();
    this.isStartCD = this.n_Mask.node.active = left > 0;
    this.lab_CDTime.string = this.isStartCD ? `${left}秒` : '';
    if (this.isStartCD) this.n_Mask.fillRange = left / REFRESH_PAUSE;
    else this.unschedule(this.timeCD);
  }

  private challenge(button: TTiRival): void {
    if (this.leftTimes <= 0) return void MsgToast.Show('挑战次数不足');
    if (this.isCliclFight) return void MsgToast.Show('点击过快,请3秒后再点击!');
    if (isKeptFrom('挑战')) return;
    if (RoleM.I.d.AutoStage === 1) {
      RoleM.I.d.AutoStage = 0;
      NetMgr.I.sendMessage(ProtoId.C2SAutoStage_ID, { State: 0 });
      E.I.onE(EId.On_CancelYemailAutoFight, false);
    }
    this.isCliclFight = true;
    this.after(FIGHT_PAUSE_MS, () => (this.isCliclFight = false));
    const open = croTTiM.I.getTeamHaveNoSetInfo(this.curMineRank);
    // Whoever stands there when it goes out: the opponents may change while the question is open.
    const fight = () => button.rival && croTTiN.I.CSTTFight(button.rival.UserId, button.rival.NowRank);
    if (!croTTiM.I.TTi_Tip && open.Team) this.askToFill(open, fight);
    else fight();
  }

  private askToFill({ Team, UnitType, Pos, IntId, StrId }: OpenPlace, fight: () => void): void {
    const options = {
      title: '提示',
      btnType: MsgBoxBtnType.Click_Close_Cancel_Confirm,
      btnCancel: { text: '直接挑战', func: fight },
      btnConfirm: { text: '前往上阵', func: () => Views.TTiBZ.Show(Team - 1, getTabIdx(UnitType, Pos), IntId, StrId) },
      hasCheck: ({ isChecked }: Toggle) => (croTTiM.I.TTi_Tip = isChecked),
    };
    MsgBox.Show(`<color=#8d5d2c>您的${Team}队中缺少上阵单位,是否前往上阵?`, options);
  }

  private showBuyTs(offer: S2CTTGetBuyInfo): void {
    if (this.buyBox.isOpen || offer.LeftTimes > 0) this.buyBox.show(offer);
    else MsgToast.Show(`已达到当前${gtVpNl(RoleM.I.d.VipLevel).N}购买上限`);
  }
}

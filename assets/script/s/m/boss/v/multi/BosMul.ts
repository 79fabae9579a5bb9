import type { Label, Node, Prefab, RichText, Sprite, Toggle } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { SceQut } from '#s/com/SceQut';
import { BagM } from '#s/m/bag/BagM';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { showBoss } from '#s/m/stage/v/BossRow';
import { GameRunTime } from '#s/reg/GameRunTime';
import { BossAutoTip } from '../../BossAutoTip';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { BAutoFType, BossFn, BossText, MULTI_MARK, MultiState } from '../../ids';
import { instanceType } from '../../roleInScene';
import { BossHd } from '../com/BossHd';
import { ChallengeBox, challengeTerms, currencyName } from '../com/ChallengeBox';
import { showRewards } from '../com/rewardCells';
import type { ArrowStrip } from '../strip/ArrowStrip';
import { guidePage } from '../strip/guidePage';
import { BosHRk } from './BosHRk';

type BossRow = Row<'Cfg_Boss_Multi_Data'>;

const FALLBACK_ID = 2;
const DROPS_SHOWN = 3;

const bosses = () => rowsOf(Config.I.Cfg_Boss_Multi_Data);
const left = (end: number) => toDateFormat(end, 'H:i:s');

/** The page of the multi-person bosses: who is free, contested or gone, the challenges left, and the way in. */
export class BosMul extends CmpBse {
  strip!: ArrowStrip;
  bossName!: Label;
  figure!: Node;
  stateMark!: Sprite;
  /** Its parent is the count-down's plate. */
  esceT!: Label;
  labRk!: RichText;
  ownerN!: Label;
  ownerRewards!: Node;
  dropRewards!: Node;
  cell!: Prefab;
  times!: Label;
  reseT!: Label;
  reseD!: RichText;
  refTge!: Toggle;
  fgtTge!: Toggle;
  fgtBtn!: Node;
  redDot_node!: Node;
  nde_help!: Node;
  lbl_help!: Label;

  _sltCfg: BossRow | undefined;

  private _joinC = 0;
  private readonly buyBox = new ChallengeBox();
  /** The first choice waits for the bosses' states. */
  private isFitted = false;

  private get state() {
    return BossM.I.getIBI(this._sltCfg?.Id ?? 0);
  }

  override onLoad(): void {
    const names = ['MultiBoss_Times', 'MultiBoss_NextTime', 'MultiBoss_Add_Times', 'Level'] as const;
    const changes = [EId.On_FIGHT_END, EId.On_UptMulBosJoinSid, EId.On_BossSettings];
    this.addEach(
      [...changes, EId.On_UptMBosAutoFgtState, ...names.map((name) => RoleM.I.getAttrEId(name))],
      this.uptSta,
    );
    this.addE(EId.On_BossInfoUpt, () => (this.isFitted ? this.uptSta() : this.sltFit()));
    this.addE(EId.On_MultiBossPlayerInBoss, this.uRank);
    this.addE(EId.On_BGetBuyInfo, this.sBuyTs);
    this.lbl_help.string = Config.I.getMsgC(BossText.multiHelp);
  }

  init(): void {
    this.sltFit();
    this.after(100, () => guidePage(BossFn.multi, this.fgtBtn));
  }

  show(): void {
    this.sltFit();
  }

  uptBos(item: Node, index: number): void {
    const model = BossM.I;
    const row = bosses()[index];
    const head = item.need('', BossHd);
    const { State = MultiState.free, RunAwayTimestamp = 0, ReliveTimestamp = 0 } = model.getIBI(row.Id) ?? {};
    head.setD(row, model.surplusFor(row.Id) < 0);
    head.stopLT();
    if (State !== MultiState.free) head.sLeftT(State === MultiState.gone ? ReliveTimestamp : RunAwayTimestamp);
    if (State === MultiState.gone) head.gray();
    head.select.active = row.Id === this._sltCfg?.Id;
    head.battle.active = row.Id === model.joinSid && State === MultiState.contested;
    head.setRedDot(this.calls(row));
    head.clkBak = () => {
      if (head.isLock) MsgToast.ShowWithColor(Config.I.getMsgC(BossText.needsRebirth, row.NeedLevel));
      else if (row.Id !== this._sltCfg?.Id) this.uBInfo(row);
    };
  }

  override uptPerS(): void {
    this.uptEsT('后复活');
    this.uRank();
    this.refItl();
  }

  remind({ isChecked }: Toggle): void {
    const key = MULTI_MARK + this._sltCfg?.Id;
    if (this._sltCfg && isChecked !== BossM.I.getMBC(key) > 0) BossM.I.uptMBC(key, Number(isChecked));
  }

  switchAuto(toggle: Toggle): void {
    const tip = BossAutoTip.I;
    if (toggle.isChecked === tip.gState(BAutoFType.multipBoss)) return;
    if (!tip.sState(BAutoFType.multipBoss, toggle.isChecked)) toggle.isChecked = false;
  }

  flipHelp(): void {
    this.nde_help.active = !this.nde_help.active;
  }

  addTimes(): void {
    BossN.I.cGetBI();
  }

  showOwner(): void {
    if (this.state?.LastUserId) showPlayer(this.state.LastUserId);
  }

  showRanking(): void {
    if (this._joinC > 0 && this._sltCfg) BosHRk.Show(this._sltCfg);
    else MsgToast.Show(Config.I.getMsgC(BossText.uncontested));
  }

  fight(): void {
    const row = this._sltCfg;
    if (BagM.I.checkEqpFull() || !row) return;
    const refusal = this.refusal(row);
    if (refusal) MsgToast.Show(refusal);
    else if (isInside(row)) GameRunTime.I.ClearAll();
    else SceQut.Show(row.MapId, () => BossN.I.c2sMBJS(row.Id));
  }

  /** Why the chosen boss cannot be fought now. */
  private refusal(row: BossRow): string {
    const { joinSid } = BossM.I;
    if (!this.state) return '请选择要挑战的Boss';
    if (this.state.State === MultiState.gone) return '首领已死亡';
    if (isInside(row) || joinSid === row.Id) return '';
    if (joinSid) return contestedText(joinSid);
    if (BossM.I.surplusFor(row.Id) < 0) return '转生等级不足!';
    return RoleM.I.d.MultiBoss_Times < 1 ? Config.I.getMsgC(BossText.noTimes) : '';
  }

  /** The boss of the reminder, else the one that the player contests, else the fittest. */
  private sltFit(): void {
    const model = BossM.I;
    const id = model._M_S_id || model.joinSid || model.fittestOf(model.mBosArr)?.Id;
    const row = Config.I.Cfg_Boss_Multi_Data[id ?? FALLBACK_ID];
    model._M_S_id = 0;
    this.isFitted = model.mBosArr.length > 0;
    if (row) this.uBInfo(row);
    this.strip.bringIntoView(row && id ? bosses().indexOf(row) : 0);
  }

  private uBInfo(row: BossRow): void {
    const monster = Config.I.Cfg_Monster_Data[row.BossId];
    this._sltCfg = BossM.I.sltDt = row;
    this.bossName.string = monster?.Name ?? '';
    if (monster) showBoss(this.figure, monster.AnimId);
    showRewards(this.ownerRewards, this.cell, row.ShowPrize1);
    showRewards(this.dropRewards, this.cell, row.ShowPrize2, 1, DROPS_SHOWN);
    this.uptSta();
  }

  private uptSta(): void {
    const { State = MultiState.free, LastNick } = this.state ?? {};
    this.refTge.isChecked = BossM.I.getMBC(MULTI_MARK + this._sltCfg?.Id) > 0;
    this.fgtTge.isChecked = BossAutoTip.I.gState(BAutoFType.multipBoss);
    this.stateMark.node.active = State > MultiState.free;
    if (State)
      setSprite(this.stateMark, State === MultiState.gone ? 'i/com/b/img_yitaopao' : 'i/com/g/img_tiaozhanzhong');
    this.ownerN.string = LastNick ? WorldStrFormat(RoleM.I.d.WorldName) + LastNick : '无';
    this.redDot_node.active = Boolean(this._sltCfg && this.calls(this._sltCfg));
    SetGrey(this.fgtBtn, Boolean(this._sltCfg && this.state && this.refusal(this._sltCfg)));
    this.strip.show(bosses().map((row) => this.calls(row)));
    this.uptEsT('后刷新');
    this.uRank();
    this.refItl();
  }

  private uptEsT(whenBack: string): void {
    const { State, RunAwayTimestamp = 0, ReliveTimestamp = 0 } = this.state ?? {};
    const [end, ahead, passed] =
      State === MultiState.gone
        ? [ReliveTimestamp, whenBack, 'boss已复活']
        : [RunAwayTimestamp, '后逃跑', 'boss已逃跑'];
    (this.esceT.node.parent as Node).active = Boolean(State && end);
    this.esceT.string = end > Now() ? left(end) + ahead : passed;
  }

  private uRank(): void {
    const { pInBos, joinSid } = BossM.I;
    const { Id, State, RunAwayTimestamp = 0, Num = 0 } = this.state ?? {};
    const isContested = State === MultiState.contested;
    const isRanked = isContested && joinSid && pInBos.BossId === Id && pInBos.DamageOrder > 0;
    this._joinC = isContested && RunAwayTimestamp > Now() ? Num : 0;
    this.labRk.string = `<color=#1EB317><u>争夺人数:${this._joinC}${isRanked ? `(排名第${pInBos.DamageOrder})` : ''}</u></color>`;
  }

  /** It is followed and free, and the role can go for it. */
  private calls({ Id }: BossRow): boolean {
    const model = BossM.I;
    const marked = model.getAllMBC();
    const isFree = model.getIBI(Id)?.State === MultiState.free && model.surplusFor(Id) >= 0;
    return isFree && (!marked.length || marked.includes(Id)) && !model.joinSid && RoleM.I.d.MultiBoss_Times > 0;
  }

  private refItl(): void {
    const { MultiBoss_Times: held, MultiBoss_NextTime: next, MultiBoss_Add_Times: recovered } = RoleM.I.d;
    const most = Config.I.Cfg_Boss_CfgCfg_Data.MultiBossAddTimes;
    const today = `（今日已恢复</c><color=#1EB317>${recovered}/${most}</c><color=#8d4a2c>次）`;
    this.times.string = `挑战次数：${held}`;
    this.reseT.node.active = next > Now();
    this.reseT.string = left(next);
    this.reseD.string = `<color=#8d4a2c>${next > Now() ? `后恢复1次${today}` : held ? today : '今日免费恢复次数已达上限'}</c>`;
  }

  private sBuyTs(): void {
    const { LeftTimes, TotalTimes, Coin, CoinType } = BossM.I.gBuyI();
    const buy = () => BossN.I.c2sBTs(1);
    this.buyBox.show(
      challengeTerms(Coin, currencyName(CoinType), LeftTimes, TotalTimes),
      LeftTimes > 0 ? buy : undefined,
    );
  }
}

const isInside = ({ Id }: BossRow) => instanceType() === MapType.DRBOSS && BossM.I.enterSid === Id;

function contestedText(id: number): string {
  const row = Config.I.Cfg_Boss_Multi_Data[id];
  const name = Config.I.Cfg_Monster_Data[row?.BossId ?? 0]?.Name ?? '';
  return Config.I.getMsgC(BossText.contestsOther, `${row?.NeedLevel ?? 0}转${name}`);
}

import type { Label, Node, ProgressBar, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { inGreen } from '#m/uts/tints';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { asked } from '../../fam/v/asked';
import { SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { FamCptM } from '../FamCptM';
import { FamCptN } from '../FamCptN';
import { ARENA_HOURS, FamCptFn } from '../ids';
import { FamRnk } from './FamRnk';
import { FamTem } from './FamTem';
import { FmCtMt } from './FmCtMt';
import type { FmCtRd } from './FmCtRd';
import { hasFamily, isClosed, isReady, noTeam, noTimes } from './readiness';

const PAUSE = 3;
const CLOSED = `活动每日${ARENA_HOURS.from}-${ARENA_HOURS.until}开启`;

/** The family arena's tab of the match hub. */
export class FamCpt extends CmpBse {
  places: FmCtRd[] = [];
  fought!: ProgressBar;
  foughtText!: Label;
  score!: Label;
  times!: Label;
  hours!: Label;
  leftT!: Label;
  BtnShop!: Node;
  togMatch!: Toggle;
  togQuick!: Toggle;
  _maxTimes = 0;
  /** Seconds to the next automatic match; below 0 while that is under way. */
  _leftT1 = PAUSE;

  private wantsToBuy = false;

  override start(): void {
    const { FamilyJJCTimes, FamilyWarPast } = SectM.I.family.createFamCfg;
    SectN.I.CFamInfo();
    this._maxTimes = Number(FamilyJJCTimes);
    this.BtnShop.active = !Game.I.paymentsAreOff;
    this.togQuick.node.active = Game.I.ServerOpenAge >= Number(FamilyWarPast ?? 0);
    this.togQuick.isChecked = FamCptM.I.autoQuick;
    const attrs = (['FamilyJJC_Score', 'FamilyJJC_Times', 'FamilyJJC_TimesLeft'] as const).map((name) =>
      RoleM.I.getAttrEId(name),
    );
    this.addEach([EId.On_scFamStat, EId.On_scFamGetAward, EId.On_scFamButTimes, ...attrs], this.draw);
    this.addE(EId.On_S2CGetFamilyJJC, () => FamTem.Show());
    this.addE(EId.S2CFamilyJJCGetBuyInfo, this.offerChallenge);
    this.addE(EId.On_Cancel_Jzjj_Auto, () => this.setAuto(false));
    this.addE(EId.On_FamGt_Rst, () => this.setAuto(FamCptM.I.autoMatch));
    this.draw();
    this.setAuto(FamCptM.I.autoMatch);
  }

  /** Leaving the screen ends the automatic matching, unless it is a fight that has closed it. */
  override onDisable(): void {
    if (this._leftT1 >= 0) this.setAuto(false);
  }

  override uptPerS(): void {
    if (!FamCptM.I.autoMatch || this._leftT1 < 0) return;
    this._leftT1--;
    this.showCountdown();
    if (this._leftT1 >= 0 || !this.check()) return;
    FmCtMt.Show();
    // No stage fight begins before the result of a quick series.
    E.I.onE(EId.On_CancelYemailAutoFight, false);
  }

  buy(): void {
    this.wantsToBuy = RoleM.I.d.FamilyJJC_TimesLeft < this._maxTimes;
    if (this.wantsToBuy) FamCptN.I.csGetBuyInfo();
    else MsgToast.Show('已到上限');
  }

  openRanking(): void {
    FamRnk.Show();
  }

  openShop(): void {
    Link.I.To(FamCptFn.shop);
  }

  openFamily(): void {
    if (hasFamily()) Link.I.To(SectFn.family);
  }

  openTeam(): void {
    if (hasFamily()) FamCptN.I.csGetFamilyJJCData();
  }

  match(): void {
    if (!this.check() || this._leftT1 < 0) return;
    this.afterHosting(() => {
      this.setAuto(false);
      FmCtMt.Show();
    });
  }

  switchAuto({ isChecked }: Toggle): void {
    if (isChecked === FamCptM.I.autoMatch) return;
    this.setAuto(false);
    if (isChecked && this.check()) this.afterHosting(() => this.setAuto(true));
  }

  switchQuick({ isChecked }: Toggle): void {
    FamCptM.I.autoQuick = isChecked;
  }

  private afterHosting(go: () => void): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.isValid && go());
  }

  private check(): boolean {
    const team = noTeam(() => FamCptN.I.csGetFamilyJJCData());
    const ready = hasFamily() && isReady([isClosed(CLOSED), team, noTimes()]);
    if (!ready) this.setAuto(false);
    return ready;
  }

  private setAuto(on: boolean): void {
    FamCptM.I.autoMatch = on;
    this.togMatch.isChecked = on;
    this._leftT1 = PAUSE;
    this.showCountdown();
    if (on) E.I.onE(EId.On_CancelYemailAutoFight, false);
  }

  private showCountdown(): void {
    this.leftT.string = FamCptM.I.autoMatch && this._leftT1 >= 0 ? `${this._leftT1}秒后自动匹配` : '';
  }

  private offerChallenge(): void {
    if (!FamCptM.I.buyInfo || !this.wantsToBuy) return;
    this.wantsToBuy = false;
    const { BuysLeft, Price, ItemId } = FamCptM.I.buyInfo;
    const price = inGreen(`${Price}${Config.I.GetCfgItem(ItemId)?.Name ?? ''}`);
    const question = asked(`是否花费${price}购买1次挑战次数？\n今日还可购买${BuysLeft}次`);
    if (BuysLeft) MsgBox.Ask(question, () => FamCptN.I.csFamButTimes());
    else MsgToast.Show('今日购买次数已用完');
  }

  private draw(): void {
    const { FamilyJJC_Score, FamilyJJC_Times, FamilyJJC_TimesLeft } = RoleM.I.d;
    const prizes = FamCptM.I.getML();
    for (const [at, place] of this.places.entries()) place.upt(prizes[at]);
    this.fought.progress = prizes.filter(({ Round }) => Round <= FamilyJJC_Times).length / this.places.length;
    this.foughtText.string = `${FamilyJJC_Times}场`;
    this.score.string = `我的积分 ${FamilyJJC_Score}`;
    this.times.string = `${FamilyJJC_TimesLeft}/${this._maxTimes}`;
    this.hours.string = FamCptM.I.famState > 0 ? `${CLOSED}（进行中）` : CLOSED;
  }
}

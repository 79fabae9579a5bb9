/*
 * Shows the idle income of the current stage and lets the player collect it or take a quick gain
 * worth some minutes. The figures come from three sides: the stage gives the yield per minute, the
 * role's attributes give the waiting amounts, and the server's buy info gives the terms of the
 * quick gain. refUI, stCont and stVip redraw their own part when the matching event comes, and
 * uptPerS moves the clock.
 */
import type { Label, Node, ProgressBar, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { timeToClock } from '#m/uts/durations';
import { gtVpNl } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import type { BgItem } from '#s/com/item/BgItem';
import type { RewardEntry } from '#s/com/v/Reward1';
import { GemFn, TipType } from '#s/m/gem/ids';
import { BuffM } from '#s/m/skill/BuffM';
import type { S2CAFKGetBuyInfo } from '#types/proto';
import { GKM, INCOME } from '../GKM';
import { GKN } from '../GKN';
import { GkaPan, StagePage } from './GkaPan';
import { showScenery } from './scenery';

function waitingIncome(): RewardEntry[] {
  // The order is fixed: stCont pairs the entries by index with the cells and the children of
  // awdNd.
  const { AFKCoin, AFKExp, AFKLQ } = RoleM.I.d;
  return [
    { Itemid: INCOME.silver, Itemnum: AFKCoin },
    { Itemid: INCOME.experience, Itemnum: AFKExp },
    { Itemid: INCOME.essence, Itemnum: AFKLQ },
  ];
}

function quickMinutes(): number {
  // The setting is in seconds: 7200 gives 120 minutes.
  return Math.floor(Number(GKM.I.getIdleSetting('FastAFKPrizeTime')) / 60);
}

function quickGainsOf(limitSetting: string): number {
  const { freeT = 0, vipBuyT = 0, vipFreeT = 0 } = Config.I.getLimitTms(GKM.I.getAFK(limitSetting), RoleM.I.d.VipLevel);
  return freeT + vipBuyT + vipFreeT;
}

const BETWEEN_GAINS_MS = 500;

/** The idle panel: what the stage yields per minute, what has piled up, and the quick gain. */
export class OnHook extends CmpBse {
  /** The activity for returning players runs. The model keeps it, so that the next account does not inherit it. */
  static get HGActIng(): boolean {
    return GKM.I.isHomecoming;
  }

  static set HGActIng(runs: boolean) {
    GKM.I.isHomecoming = runs;
  }

  static show(): void {
    GkaPan.Show(StagePage.idle);
  }

  scenery!: Sprite;
  place!: Label;
  goldRt!: Label;
  expRt!: Label;
  hgGJSY!: Label;
  timeLb!: Label;
  timeBar!: ProgressBar;
  awdNd!: Node;
  cells: BgItem[] = [];
  noRewd!: Node;
  /** Collects. */
  BtnInc!: Node;
  /** What the next quick gain gives: when it is free, and when it costs. */
  tipRt!: RichText;
  tipLb!: RichText;
  buyNum!: Label;
  vipHint!: Node;
  vipNum!: Label;
  vipBuy!: Label;
  btnGet!: Node;
  /** The quick gain button's text. */
  getText!: Label;

  private collecting: RewardEntry[] = [];

  override onLoad(): void {
    if (!GKM.I.getCurrStage()) {
      GkaPan.I?.hide();
      return;
    }
    // A tap within half a second of the last is dropped. Otherwise a double tap on a free gain
    // could buy the next one, since the terms may have changed to a price in between.
    UIMgr.I.deBounceClk(this.btnGet, () => GKN.I.CSAFKTimes(), BETWEEN_GAINS_MS, this);
    this.addE(EId.On_Role_CurrStage_Change, this.refUI);
    for (const name of ['AFKCoin', 'AFKExp', 'AFKLQ'] as const) this.addE(RoleM.I.getAttrEId(name), this.stCont);
    this.addE(EId.On_AFK_BuyInfo, this.stVip);
    this.addE(EId.On_AFK_Collected, this.showCollected);
    this.refUI();
    this.stCont();
    // Terms already known are shown at once; the request below brings fresh ones.
    if (GKM.I.buyInfo) this.stVip(GKM.I.buyInfo);
    GKN.I.CSAFKBInfo();
  }

  override uptPerS(): void {
    // A missing or zero limit means no limit: the bar then stays at 0 and the full mark does not
    // appear.
    const most = Number(GKM.I.getAFK('AFKMaxTime')) || Number.POSITIVE_INFINITY;
    const since = RoleM.I.d.AFKBeginTime;
    // Clamped on both sides: no begin time, or one ahead of the clock, gives 0, and with a limit
    // of 3600 an elapsed 5000 stays at 3600, a full bar.
    const seconds = since ? Math.min(Math.max(0, Now() - since), most) : 0;
    this.timeLb.string = timeToClock(seconds) + (seconds < most ? '' : '（已满）');
    this.timeBar.progress = seconds / most;
  }

  collect(): void {
    // Noted before the request, because the attributes may already be back at zero when the answer
    // comes.
    this.collecting = waitingIncome().filter(({ Itemnum }) => Itemnum > 0);
    GKN.I.CSGAFKPrize();
  }

  openGuard(): void {
    if (OpenLmtM.CalcLimit(GemFn.guard)) Views.GemTp2.Show(TipType.guard);
  }

  stVip({ Coin, LeftTimes, NoticeVip, NoticeTimes }: S2CAFKGetBuyInfo): void {
    const costs = Coin > 0;
    // During the activity the text adds the difference between the two limits: 5 and 3 give (+2).
    const extra = OnHook.HGActIng ? `(+${quickGainsOf('FastAFKLimitId2') - quickGainsOf('FastAFKLimitId')})` : '';
    const { N, L } = gtVpNl(NoticeVip);
    this.buyNum.string = `${LeftTimes}次${extra}`;
    this.vipHint.active = NoticeTimes !== 0;
    this.vipNum.string = N + L;
    this.vipBuy.string = `${NoticeTimes}次`;
    this.getText.string = costs ? '立刻获取' : '免费获取';
    this.tipLb.string = `消耗<color=#46FF69>${Coin}仙玉</c>立刻获取<color=#3fff2f>${quickMinutes()}分钟</c>挂机收益`;
    this.tipLb.node.active = costs;
    this.tipRt.node.active = !costs;
  }

  private refUI(): void {
    const stage = GKM.I.getCurrStage();
    if (!stage) return;
    showScenery(this.scenery, stage.MapId);
    this.place.string = `${stage.SN} 第${stage.SS}关`;
    this.goldRt.string = `+${ConvertNum(stage.CDG)}/分`;
    this.expRt.string = `+${ConvertNum(stage.CDE)}/分`;
    this.tipRt.string = `<color=#fff3af>立刻获得</c><color=#46FF69>${quickMinutes()}分钟</c><color=#fff3af>的挂机收益</c>`;
    this.hgGJSY.string = `${BuffM.I.incAddV(Number(GKM.I.getAFK('AFKBackIncreaseId')), 1)[0] ?? 0}%`;
    if (this.hgGJSY.node.parent) this.hgGJSY.node.parent.active = OnHook.HGActIng;
  }

  private stCont(): void {
    const income = waitingIncome();
    income.forEach(({ Itemid, Itemnum }, index) => {
      this.awdNd.children[index].active = Itemnum > 0;
      if (Itemnum > 0) this.cells[index].fill({ IId: Itemid, N: Itemnum }, { needName: false });
    });
    const anyWaits = income.some(({ Itemnum }) => Itemnum > 0);
    this.awdNd.active = this.BtnInc.active = anyWaits;
    this.noRewd.active = !anyWaits;
    // Brings the clock up to date at once when the amounts change, without waiting for the next
    // tick.
    this.uptPerS();
  }

  private showCollected(): void {
    // Taking the entries out empties the list, so that a repeated event does not show them twice.
    if (this.collecting.length) Views.Reward1.Show(this.collecting.splice(0));
  }
}

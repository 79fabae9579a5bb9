import { act, instantiate, isValid, Label, Node, type Skeleton, type Sprite, type Toggle, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import type { RichTextClick } from '#s/com/RichTextClick';
import type { TimeDw } from '#s/com/TimeDw';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { type RollRwd, RollRwdDir } from '#s/com/v/RollRwd';
import { held } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { OddsKind } from '#s/m/newAct/com/kinds';
import { drawCost } from '#s/m/newAct/fndBao/drawCost';
import { inQuality, prizesOf, winner } from '#s/m/newAct/fndBao/drawn';
import { DRAWS } from '#s/m/newAct/fndBao/kinds';
import type { FdXBtn } from '#s/m/newAct/fndBao/v/bar/FdXBtn';
import { ScoreHunt } from '#s/m/newAct/fndBao/v/score/ScoreHunt';
import { XBActM } from '#s/m/newAct/fndBao/XBActM';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { BatRtL } from '#s/m/result/BatRtL';
import { ShowRemoteSpine } from '#s/uts/remoteSkeleton';
import type { S2CActXunBaoDraw, S2CGetScoreXunBaoData, XunBaoDrawn, XunBaoLogEntry } from '#types/proto';
import { Places } from './Places';
import { ZSRSMst } from './ZSRSMst';
import { ZSRSRwd } from './ZSRSRwd';

type StageRow = Row<'Cfg_XunBao_ZhuShenStage'>;

const DEMON = 1;
const THIEVES = 2;
/** By prize type. */
const NOT_SHOWN = 3;
const THIEF = 6;
const PLACES: Vec2[] = [-190, -70, 70, 190].flatMap((x, column) =>
  [50, -60, -170].map((y) => ({ x, y: y + 22 * (column % 2) })),
);
const SWING = { degrees: 60, seconds: 2 };
/** Where the tip of the picture points, and where that of a waiting sword does. */
const TIP = 45;
const UPWARD = 90;
const TURN = 0.15;
const FLY = 0.15;
const SMALLER = 0.05;
const EFFECTS = {
  arrival: 'e/wishDw/ui_8271',
  launch: 'e/zscs/ui_8348',
  stands: { [DEMON]: 'e/zscs/ui_8349', [THIEVES]: 'e/zscs/ui_8350' },
  hits: { [DEMON]: 'e/zscs/ui_8343', [THIEVES]: 'e/zscs/ui_8344' },
};

/** The sword hunt: by throws of a sword a big demon is subdued, and in its second stage the small ones that stole from it. */
export class ZSRSPan extends ScoreHunt {
  statsSp!: Sprite;
  stageClock!: TimeDw;
  LabPoolNum!: Label;
  poolBar!: Node;
  poolTip!: Label;
  scoreLab!: Label;
  columns: RollRwd[] = [];
  rwdTpl!: Node;
  aniBox!: Node;
  mstNd!: Node;
  swordBg!: Node;
  swordNd!: Node;
  skipAniMk!: Toggle;
  descRT!: RichTextClick;

  private xbStageCfg: StageRow | undefined;
  /** The big demon, once it has come. */
  private aniCpt: Skeleton | null = null;
  private readonly mstMap = new Map<number, ZSRSMst>();
  private swings = 0;
  private isSwordAway = false;

  override Show(actId: number): void {
    super.Show(actId);
    this.log?.setSpeed(0.5);
    this.skipAniMk.isChecked = XBActM.I.getSkip(actId);
    this.poolTip.string = `降服1次放入奖池${Config.I.Cfg_XunBao_ZhuShen[actId]?.OncePercent ?? 0}%`;
    AiaCfg.I.showEffect('e/zscs/ui_8346', this.poolBar, 'loop');
    this.fillColumns();
  }

  override update(dt: number): void {
    if (this.isSwordAway) return;
    this.swings += dt / SWING.seconds;
    this.swordNd.angle = UPWARD - TIP + SWING.degrees * Math.sin(this.swings * Math.PI);
  }

  flipSkip(): void {
    XBActM.I.setSkip(this.actId, this.skipAniMk.isChecked);
  }

  override showOdds(): void {
    const { ActId = 0, Stage = 0 } = this.xbStageCfg ?? {};
    const rows = (Config.I.Cfg_ZhuShen_Items[ActId]?.[Stage] ?? []).toSorted((a, b) => a.Sort - b.Sort);
    const lines = rows.map(({ ItemId, ItemNum, Odd, OddClient, Alias }) => ({
      ItemId,
      count: ItemNum,
      odd: Odd,
      OddClient,
      Alias,
    }));
    Views.PrbPev.Show(this.actId, OddsKind.given, 0, lines);
  }

  protected override setUpBar(bar: FdXBtn): void {
    bar.ownCounter = () => this.freeTimes;
    bar.init(this.actId, (kind) => this.drawFilter(kind));
    bar.setClkTime(800);
    bar.showRedDot1ByItem = true;
    bar.hideGoldCost = true;
    bar.drawType = 1;
    this.configure(bar);
  }

  private get freeTimes(): number {
    const { Stage = DEMON, FreeTimes = 0, FreeTimes2 = 0 } = this.data ?? {};
    return Stage === THIEVES ? FreeTimes2 : FreeTimes;
  }

  protected override onData(data: S2CGetScoreXunBaoData): void {
    const stage = Config.I.Cfg_XunBao_ZhuShenStage[this.actId]?.[data.Stage || DEMON];
    this.scoreLab.string = String(data.Score);
    this.stageClock.prefix = data.Stage === THIEVES ? '小妖逃离：' : '小妖来袭：';
    this.stageClock.askAt(data.StageEnd, () => XBActN.I.c_xbData(this.actId));
    if (stage && stage !== this.xbStageCfg) this.setStage(stage);
    if (this.bar) this.configure(this.bar);
  }

  protected override onPool(amount: number): void {
    this.LabPoolNum.string = ConvertNum(amount);
  }

  protected override onDrawn({ Tag, DrawPrize }: S2CActXunBaoDraw): void {
    if (Tag || !DrawPrize.length) return;
    const [first] = DrawPrize;
    const show = () => this.isValid && this.showPrizes(DrawPrize);
    if (XBActM.I.getSkip(this.actId)) show();
    else this.throwAt(first, show);
  }

  protected override logLine(entry: XunBaoLogEntry): string {
    const item = inQuality(entry);
    if (entry.PrizeType !== THIEF) return `<color=#ffffff>天赐洪福[${winner(entry)}]获得了</c>${item}`;
    const times = `<color=#ff4242>${entry.Percent}倍</c>`;
    return `<color=#ffffff>恭喜[${winner(entry)}]降服${times}盗宝小妖,缴获</c>${item}`;
  }

  // The stage

  private setStage(stage: StageRow): void {
    this.xbStageCfg = stage;
    XBActN.I.xb_c_info(this.actId);
    const isDemon = stage.Stage === DEMON;
    setSprite(this.statsSp, `i/m/newAct/zscs/font_${isDemon ? 'mhrc' : 'mhlc'}`);
    for (const column of this.columns) column.node.active = isDemon;
    showOnlyEffect(this.swordBg, EFFECTS.stands[isDemon ? DEMON : THIEVES]);
    this.aniCpt?.node.destroy();
    this.aniCpt = null;
    for (const thief of this.mstMap.values()) thief.node.destroy();
    this.mstMap.clear();
    if (isDemon) this.callDemon(stage);
    else this.callThieves(stage);
    const { id, num } = String2Item(stage.Items);
    const shop = Config.I.Cfg_Activity_Data[stage.ClientFuncId];
    const name = Config.I.GetCfgItemName(id);
    const link = `<u><color=#46ff69 click='|${stage.ClientFuncId}|'>${shop?.Name}</c></u>`;
    if (shop)
      this.descRT.string(
        `<color=#ffffff>降服1次获得${num}个<color=#ff933d>${name}</c>，${name}可在${link}兑换宝物</c>`,
      );
  }

  private callDemon(stage: StageRow): void {
    const [, name = ''] = stage.AniRes.split(':');
    AiaCfg.I.showEffect(EFFECTS.arrival, this.aniBox);
    ShowRemoteSpine(this.aniBox, 'i/m/newAct/zscs/spine/', name, 'idle', (demon) => {
      if (stage !== this.xbStageCfg) {
        demon.node.destroy();
        return;
      }
      this.aniCpt = demon;
      demon.node.y = stage.OffsetY;
    });
  }

  private callThieves({ ActId, Stage, AniRes }: StageRow): void {
    const places = new Places(PLACES);
    const thieves = (Config.I.Cfg_ZhuShen_Items[ActId]?.[Stage] ?? []).filter(({ PrizeType }) => PrizeType === THIEF);
    thieves.sort((a, b) => b.PrizeParam - a.PrizeParam);
    for (const [at, { PrizeParam }] of thieves.entries()) {
      if (this.mstMap.has(PrizeParam)) continue;
      const node = instantiate(this.mstNd);
      node.active = true;
      node.scale = 1 - SMALLER * at;
      this.aniBox.addChild(node, 0, `thief${PrizeParam}`);
      const thief = node.need('', ZSRSMst);
      thief.appear(String2Item(AniRes).num, PrizeParam, places);
      this.mstMap.set(PrizeParam, thief);
    }
  }

  /** The first half of the prizes rolls up on the left, the rest down on the right. */
  private fillColumns(): void {
    const rows = (Config.I.Cfg_ZhuShen_Items[this.actId]?.[DEMON] ?? [])
      .filter(({ PrizeType }) => PrizeType !== NOT_SHOWN)
      .sort((a, b) => a.SortId - b.SortId);
    const cells = rows.map(({ ItemId, ItemNum, Alias }) => {
      const cell = instantiate(this.rwdTpl);
      cell.need('name', Label).string = Alias;
      BgItem.of(cell.need('Item'))?.fill({ IId: ItemId, N: ItemNum }, { needName: false });
      return cell;
    });
    const half = Math.ceil(cells.length / 2);
    for (const [at, column] of this.columns.entries()) {
      column.itemBox.clearChildren();
      column.init(at ? RollRwdDir.ToBottom : RollRwdDir.ToTop, { x: 110, y: 110 });
      column.setChildren(at ? cells.slice(half) : cells.slice(0, half));
    }
  }

  // The draws

  private configure(bar: FdXBtn): void {
    const stage = this.xbStageCfg;
    const data = this.data;
    if (!stage || !data) return;
    const { id, num } = String2Item(stage.ExchangeDesc);
    const verb = stage.FndBtnName;
    const isDemon = stage.Stage === DEMON;
    bar.setXBCfg(stage);
    bar.setBtnName(verb);
    const [one, ...others] = DRAWS.slice(1).map((times) => (isDemon ? `${verb}${times}次` : `${times}倍${verb}`));
    bar.setBtnLabName([this.freeTimes ? `免费${verb}` : one, ...others]);
    bar.setDesc(
      DRAWS.slice(1).map((times) => (id ? `购买${ConvertNum(times * num)}${Config.I.GetCfgItemName(id)}` : '')),
    );
    bar.setState(2, Number(data.DrawTimes2 < stage.EnableTen));
    bar.setState(3, Number(data.DrawTimes2 < stage.EnableFifty));
    if (stage.ClientDrawViewType === 1) bar.view1();
    else {
      bar.view2(-150, 150);
      bar.setBtnWidth(159);
    }
  }

  private drawFilter(kind: number): boolean {
    const stage = this.xbStageCfg;
    const data = this.data;
    if (!stage || !data) return false;
    if (kind === 1 && this.freeTimes) return true;
    const missing = [0, 0, stage.EnableTen, stage.EnableFifty][kind] - data.DrawTimes2;
    if (missing > 0) {
      MsgToast.Show(`再${stage.FndBtnName}${missing}次后开启`);
      return false;
    }
    const { need, price } = drawCost(stage, kind);
    return held(stage.OneTimeItemId) >= need || ensure({ id: stage.GoldType, num: price }, showSources);
  }

  private throwAt({ PrizeParam, IsHit }: XunBaoDrawn, done: () => void): void {
    const thief = this.mstMap.get(PrizeParam);
    const isDemon = this.xbStageCfg?.Stage === DEMON;
    const target = isDemon ? this.aniCpt && { x: 0, y: 40 } : thief?.node.position;
    if (!target) {
      done();
      return;
    }
    const home = this.swordNd.position;
    const sword = this.isSwordAway ? instantiate(this.swordNd) : this.swordNd;
    const isCopy = sword !== this.swordNd;
    if (isCopy) this.swordNd.parent?.addChild(sword);
    else this.isSwordAway = true;
    const strike = () => {
      if (isDemon) {
        this.aniCpt?.setAnimation('shouji', false);
        this.aniCpt?.addAnimation('idle', true);
      } else if (isValid(thief)) thief.playHit(IsHit > 0);
      const spark = new Node('spark');
      spark.setPosition(target.x, target.y);
      this.aniBox.addChild(spark, 9);
      AiaCfg.I.showEffect(
        EFFECTS.hits[isDemon ? DEMON : THIEVES],
        spark,
        'once',
        null,
        () => isValid(spark) && spark.destroy(),
      );
      if (isCopy) sword.destroy();
      else {
        sword.setPosition(home.x, home.y);
        sword.opacity = 255;
        this.isSwordAway = false;
      }
      done();
    };
    AiaCfg.I.showEffect(EFFECTS.launch, this.swordBg);
    sword.angle = (Math.atan2(target.y - home.y, target.x - home.x) * 180) / Math.PI - TIP;
    const flight = act.parallel(act.moveTo(FLY, target.x, target.y), act.fadeTo(FLY, 125));
    sword.runAction(act.sequence(act.wait(TURN), flight, act.call(strike)));
  }

  /** A miss wins nothing. */
  private showPrizes(drawn: readonly XunBaoDrawn[]): void {
    const [{ State, IsHit, Prize, PrizeParam }] = drawn;
    if (State !== THIEVES) this.showWon(prizesOf(drawn), () => BatRtL.I.sBattlePrice());
    else if (IsHit && Prize?.ItemId && Prize.ItemNum)
      ZSRSRwd.show(Prize.ItemId, Prize.ItemNum, PrizeParam, this.xbStageCfg?.Res ?? '', () => BatRtL.I.sBattlePrice());
  }
}

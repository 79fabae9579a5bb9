import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TimeDw } from '#s/com/TimeDw';
import { loopOn } from '#s/uts/loopingSheet';
import type { S2CActXunBaoDraw, WishPrize } from '#types/proto';
import { XBWishM } from '../../XBWishM';
import { XBWishN } from '../../XBWishN';
import type { FdXBtn } from '../bar/FdXBtn';
import { ScoreHunt } from '../score/ScoreHunt';
import { WshAni } from './WshAni';
import { WshPev } from './WshPev';
import { WshRwd } from './WshRwd';
import { showWish, showWishSkills } from './wishes';

const RULES = 20_219;

/** The wish draw: the player chooses a prize, and draws until it is won. */
export class WishDw extends ScoreHunt {
  /** Light on the dais. */
  effBox!: Node;
  /** The fairy who hears the wishes. */
  shadow!: Sprite;
  figure!: Node;
  typeSp!: Sprite;
  wishName!: Label;
  skills!: Node;
  wishUI!: Node;
  emptySlot!: Node;
  tmsLab!: Label;
  paidBox!: Node;
  freeTmsLab!: Label;
  recovery!: Node;
  freeClock!: TimeDw;

  private shown: WishPrize | undefined;

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_S2CGetWishXunBaoData, ({ ActId }) => ActId === this.actId && this.drawWish());
    this.addE(EId.On_S2CGetWishList, this.drawWish);
  }

  override Show(actId: number): void {
    if (this.head) this.head.onRules = () => Views.Resume.ShowId(RULES);
    super.Show(actId);
    const figure = ActComM.I.gActTabPageCfg(actId)?.Desc2;
    if (figure) setSprite(this.shadow, figure);
    this.log?.setSpeed(0.125);
    loopOn(this.effBox, 'e/wishDw/ui_8269');
    this.paidBox.active = (Config.I.Cfg_ActXunBao[actId]?.BuyTimes ?? 0) > 0;
    XBWishN.I.getData(actId);
    XBWishN.I.getWishList(actId);
    XBWishM.I.showEndTip(actId, 2);
    this.drawWish();
  }

  choose(): void {
    WshRwd.Show(this.actId);
  }

  preview(): void {
    WshPev.show(this.actId);
  }

  goToShop(): void {
    Link.I.To(Number(ActComM.I.gActTabPageCfg(this.actId)?.Desc1));
  }

  /** The wish has its own data. */
  protected override askScore(): void {}

  protected override setUpBar(bar: FdXBtn): void {
    bar.ownCounter = () => XBWishM.I.dataMap[this.actId]?.FreeTimes;
    bar.init(this.actId, (kind) => XBWishM.I.drawFilter(this.actId, kind));
  }

  /** The wish has come true: it is shown by itself, over the list of prizes. */
  protected override onDrawn(reply: S2CActXunBaoDraw): void {
    if (reply.Tag) return;
    const won = this.shown && reply.DrawPrize.some(({ Prize }) => Prize?.ItemId === this.shown?.ItemId);
    this.showResult(reply);
    if (won && this.shown) WshAni.show(this.shown);
  }

  private drawWish(): void {
    const data = XBWishM.I.dataMap[this.actId];
    if (!data) return;
    const most = Config.I.Cfg_ActXunBao[this.actId]?.MaxKeepFree || 10;
    this.bar?.uptNum();
    this.tmsLab.string = String(data.CostTimes);
    this.freeTmsLab.string = `(${data.FreeTimes}/${most})`;
    this.recovery.active = data.FreeTimes < most;
    if (this.recovery.active) this.freeClock.askAt(data.RecoverTime, () => XBWishN.I.getData(this.actId));
    const wish = XBWishM.I.chosenWish(this.actId);
    this.wishUI.active = wish !== undefined;
    this.emptySlot.active = !wish;
    if (wish && wish !== this.shown) {
      showWish(this.figure, wish);
      showWishSkills(this.skills, wish);
      setSprite(this.typeSp, `i/m/newAct/wishDw/${XBWishM.I.getPicName(wish.FuncId)}`);
      this.wishName.string = Config.I.GetCfgItemName(wish.ItemId);
    }
    if (wish) this.shown = wish;
  }
}

import { Config, type Keyed } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { str2Array } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { HOUR } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import { OWNED_WISHES } from '#s/com/item/ownedThings';
import { askUnlessTicked } from '#s/com/unasked';
import { ActM } from '#s/m/activy/ActM';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BagM, held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { S2CGetWishXunBaoData, WishPrize } from '#types/proto';
import { drawCost } from './drawCost';
import { DRAWS, HuntKind } from './kinds';
import { XBActM } from './XBActM';
import { XBActN } from './XBActN';

const WITH_CURRENCY = 1;

/** The wish draws: what the player wishes for, and what a draw still needs. */
export class XBWishM extends ModBse {
  static get I(): XBWishM {
    return single(XBWishM);
  }

  /** What the server has told, and the prizes of the wish, by activity id. */
  readonly dataMap: Keyed<S2CGetWishXunBaoData> = {};
  readonly wishRwdArr: Keyed<readonly WishPrize[]> = {};
  /** The end has been announced, once for each start of the game. */
  hadShowEndTip = false;

  override init(): void {
    this.addE(EId.On_LobUI_Start, this.remind);
  }

  chosenWish(actId: number): WishPrize | undefined {
    const isChosen = ({ Id }: { Id: number }) => Id === this.dataMap[actId]?.WishId;
    // It may not be offered any more.
    return this.wishRwdArr[actId]?.find(isChosen) ?? Config.I.Cfg_ActXunBaoWish[actId]?.find(isChosen);
  }

  /** Whether the player owns what the wish shows. */
  hadAct({ WishItemShow, ItemId }: WishPrize): boolean {
    const [{ a: kind, b: id } = { a: 0, b: 0 }] = str2Array(WishItemShow);
    return OWNED_WISHES[kind]?.(id, ItemId) ?? false;
  }

  /** What the player owns can't be chosen, unless he owns them all: without a wish there is no draw. */
  sltCheck(wishId: number, actId: number): boolean {
    const wishes = this.wishRwdArr[actId] ?? [];
    const open = wishes.filter((wish) => !this.hadAct(wish));
    return (open.length ? open : wishes).some(({ Id }) => Id === wishId);
  }

  getPicName(funcId: number): string {
    return `type-${funcId}`;
  }

  /** Whether the draw bar may go on; if not, the player has been told or asked, or currency has been spent. */
  drawFilter(actId: number, kind: number): boolean {
    const data = this.dataMap[actId];
    const info = XBActM.I.getXBInfo(actId);
    if (!data || !info) return false;
    if (!data.WishId) {
      MsgToast.Show('请选择心愿道具');
      return false;
    }
    const draws = DRAWS[kind];
    const { need, price } = drawCost(info, kind);
    if (data.FreeTimes >= draws || held(info.OneTimeItemId) >= need) return true;

    const currency = Config.I.GetCfgItemName(info.GoldType);
    const verb = XBActM.I.getFndBtnN(actId);
    if (data.CostTimes < draws) this.offerItems(actId, `${currency}${verb}次数不足`, verb);
    else if (!canPay({ id: info.GoldType, num: price })) this.offerItems(actId, `${currency}不足`, verb);
    else {
      const draw = () => void XBActN.I.xb_c_draw(actId, kind, WITH_CURRENCY);
      askUnlessTicked({ key: 'XBWishM', text: `您将消耗${price}${currency}进行心愿抽奖` }, draw);
    }
    return false;
  }

  /** Shortly before the end: from the lobby for who holds draw items, from the page for who has none. */
  showEndTip(actId: number, mode: 1 | 2): void {
    const { ActId, Name, EndTime } = ActM.I().getAcvitityData(actId);
    const item = Config.I.Cfg_ActXunBao[actId]?.OneTimeItemId;
    if (this.hadShowEndTip || !ActId || !item || BagM.I.getNumByIId(item) > 0 !== (mode === 1)) return;
    const left = EndTime - Now();
    if (left <= 0 || left >= Config.I.Cfg_ActCfg.WishActShowEndTipTime * HOUR) return;
    this.hadShowEndTip = true;
    E.I.remE(EId.On_LobUI_Start, this.remind, this);
    const text = `<color=#ff3e40>【${Name}】</c>${toDateFormat(EndTime, 'H时i分s秒')}后结束\n活动结束后，积累的抽奖次数将清空\n请抓紧时间，抽取自己的心愿奖励`;
    const buttons = { yes: '前往抽取', btnCancel: { text: '关闭' } };
    MsgBox.Ask(text, () => mode === 1 && openActivity(actId), buttons);
  }

  private remind(): void {
    for (const actId of ActM.I().getTypeActivitys(HuntKind.wish)) this.showEndTip(actId, 1);
  }

  private offerItems(actId: number, lack: string, verb: string): void {
    const functionId = Number(ActComM.I.gActTabPageCfg(actId)?.Desc1);
    const seller = Number(Config.I.Cfg_Client_Func_Data[functionId]?.Param1);
    const name = Config.I.Cfg_Activity_Data[seller]?.Name ?? '';
    MsgBox.Ask(`${lack}，是否前往${name}购买道具进行${verb}`, () => {
      Views.WinBB.I?.colse();
      Link.I.To(functionId);
    });
  }
}

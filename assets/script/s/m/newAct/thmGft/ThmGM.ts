import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type { DirectGift, S2CDirectGift, TitleGift } from '#types/proto';
import { Area3Gif, DirectState, isFinished, type ThmGfInfo, TitleState } from './kinds';

type PushRow = Row<'Cfg_ThemeGift_Push'>;

/** Nothing wants to be shown by itself any more. */
const NEVER = -1;
const CLIENT_STATES: Partial<Record<number, DirectState>> = { 0: DirectState.onSale, 2: DirectState.paid };
const FIELDS = Object.keys(new Area3Gif()) as (keyof Area3Gif)[];

const BLANK: ThmGfInfo = {
  GoodID: 0,
  GoodName: '',
  TplId: 0,
  ItemStr: '',
  CostType: 0,
  CostNum: 0,
  Price: 0,
  GiveType: 0,
  Icon: '',
  BtnDesc: '',
  Desc1: '',
  Desc2: '',
  ResPath: '',
  AniResType: 0,
  State: 0,
  EndTime: 0,
  OpenTime: 0,
  TplRes: [],
};

function received(sent: DirectGift): Area3Gif {
  const gift = new Area3Gif();
  const known = FIELDS.filter((field) => sent[field as keyof DirectGift]);
  Object.assign(gift, Object.fromEntries(known.map((field) => [field, sent[field as keyof DirectGift]])));
  return Object.assign(gift, { State: CLIENT_STATES[sent.State] ?? sent.State, TplId: sent.Pre << 4 });
}

/** The gifts that follow each other, the given one included. */
function chainOf(giftId: number): Row<'Cfg_DirectBuyGift_Data'>[] {
  const rows = Config.I.Cfg_DirectBuyGift_Data;
  const group = rows[giftId]?.Pre;
  return group ? rowsOf(rows).filter(({ Pre }) => Pre === group) : [];
}

/**
 * The paid gifts that the lobby advertises with a button each. Of a title gift the server sends only the state, a direct
 * gift comes whole.
 */
export class ThmGM extends ModBse {
  static get I(): ThmGM {
    return single(ThmGM);
  }

  readonly giftList = new Map<number, TitleGift>();
  /** The direct gift that opens by itself: 0 before the first list, -1 for none. */
  isShowGoodsID = 0;

  private _DirectGift = new Map<number, Area3Gif>();
  /** The gifts whose page has been looked at. */
  private readonly seen = new Set<number>();

  sData(list: readonly TitleGift[]): void {
    this.giftList.clear();
    for (const gift of list) this.giftList.set(gift.GoodId, gift);
    E.I.onE(EId.On_ThemeGift_List);
  }

  set DirectGift({ List }: S2CDirectGift) {
    this._DirectGift = new Map(List.map((sent) => [sent.GoodID, received(sent)]));
    if (this.isShowGoodsID !== NEVER && List.length) {
      const wanting = List.filter(({ OpenWin }) => OpenWin).map(({ GoodID }) => GoodID);
      const chosen = [this.isShowGoodsID, ...wanting].filter(Boolean);
      this.isShowGoodsID = chosen.length ? Math.min(...chosen) : NEVER;
    }
    E.I.onE(EId.On_ThemeGift_List);
  }

  getDirectGift(): ReadonlyMap<number, Area3Gif> {
    return this._DirectGift;
  }

  /** What the lobby may have a button for. Of a chain only the last that has begun. */
  gList(): Area3Gif[] {
    const titles = [...this.giftList.values()].flatMap(({ GoodId, State, EndTimestamp }) => {
      const row = Config.I.Cfg_ThemeGift_Data[GoodId];
      if (!row) return [];
      const { GoodID, GoodName, Icon: IconImg, TemplateId: TplId } = row;
      return [Object.assign(new Area3Gif(), { GoodID, GoodName, IconImg, TplId, State, EndTime: EndTimestamp })];
    });
    const next = this.gNextGiftMap();
    const isPassed = ({ GoodID }: Area3Gif) => this._DirectGift.has(next.get(GoodID)?.GoodID ?? 0);
    const direct = [...this._DirectGift.values()].filter((gift) => !isPassed(gift) && this.findGfNextShowData(gift));
    return [...titles, ...direct];
  }

  gNextGiftMap(): Map<number, Area3Gif> {
    const rows = rowsOf(Config.I.Cfg_DirectBuyGift_Data).filter(({ Pre }) => Pre);
    const pairs = rows.flatMap(({ GoodID, Pre }, at): [number, Area3Gif][] => {
      const next = rows.slice(at + 1).find((row) => row.Pre === Pre);
      return next ? [[GoodID, this.getArea3GData(next.GoodID)]] : [];
    });
    return new Map(pairs);
  }

  /** A finished gift stays while another is to follow it. */
  findGfNextShowData({ GoodID, State, EndTime }: Area3Gif): boolean {
    if (isFinished(State)) return chainOf(GoodID).at(-1)?.GoodID !== GoodID && chainOf(GoodID).length > 0;
    return State === DirectState.paid || !EndTime || EndTime > Now();
  }

  /** Undefined for a gift that stands alone. */
  gSiblingActList(giftId: number): Area3Gif[] | undefined {
    const chain = chainOf(giftId);
    return chain.length > 1 ? chain.map(({ GoodID }) => this.getArea3GData(GoodID)) : undefined;
  }

  /** One that the server has not sent is locked. */
  getArea3GData(giftId: number): Area3Gif {
    const row = Config.I.Cfg_DirectBuyGift_Data[giftId];
    const sent = this._DirectGift.get(giftId);
    if (sent || !row) return sent ?? new Area3Gif();
    const { BuyTimes: TotalTimes, Pre, ...fields } = row;
    return Object.assign(new Area3Gif(), fields, { TotalTimes, TplId: Pre << 4, State: DirectState.locked });
  }

  /** Blank, with the id 0, for one that is neither in the tables nor sent. */
  gInfo(giftId: number): ThmGfInfo {
    const row = Config.I.Cfg_ThemeGift_Data[giftId];
    const direct = this._DirectGift.get(giftId);
    if (row) {
      const { TemplateId: TplId, Btn_Desc: BtnDesc, TemplateRes, ...fields } = row;
      const { State = 0, EndTimestamp: EndTime = 0 } = this.giftList.get(giftId) ?? {};
      const TplRes = TemplateRes ? TemplateRes.split(':').map(Number) : [];
      return { ...BLANK, ...fields, TplId, BtnDesc, State, EndTime, TplRes };
    }
    if (!direct) return { ...BLANK };
    const { GoodID, TplId, ItemStr, State, EndTime, OpenTime, CostNum, PrizeShow: ResPath } = direct;
    const shown = { GiveType: 1, BtnDesc: `${CostNum}元抢购`, ResPath };
    return { ...BLANK, GoodID, TplId, ItemStr, State, EndTime, OpenTime, ...shown };
  }

  /** How the lobby advertises it, until its page has been looked at. */
  gPhDt(giftId: number): PushRow | undefined {
    return this.seen.has(giftId) ? undefined : Config.I.Cfg_ThemeGift_Push[giftId];
  }

  /** By the `Tab` of a function row: it can be bought, or its rewards wait. */
  isOpen(giftId: number): boolean {
    const state = this.giftList.get(giftId)?.State ?? this._DirectGift.get(giftId)?.State;
    return state === TitleState.onSale || state === TitleState.paid;
  }

  /** Its page has closed. */
  delThm({ GoodID }: Pick<ThmGfInfo, 'GoodID'>): void {
    this.seen.add(GoodID);
  }
}

import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { SetGrey } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { showServerPicture } from '#s/m/activy/serverPicture';
import { BagAni } from '#s/m/bag/BagAni';
import { payFor } from '#s/m/exChag/payFor';
import { ThemeFn, type ThmGfInfo, TitleState } from '../kinds';
import { ThmGM } from '../ThmGM';
import { ThmGN } from '../ThmGN';

/** By template. A page closes the advertisement of its function. */
const PAGES: Partial<Record<number, { layout: string; functionId?: ThemeFn }>> = {
  1: { layout: 'PiXuGf', functionId: ThemeFn.pixiu },
  2: { layout: 'ZhHuGf', functionId: ThemeFn.amulet },
  4: { layout: 'TmLtGf' },
};
const OTHERS = { layout: 'RnkGft' };
const INTO_THE_BAG = 1;
const FIGURE = 0;
const FOLDER = 'i/m/newAct/thmGft/';

/** Sells one title gift. Its four layouts differ in what they show of it. */
export class ThmPag extends CmpBse {
  static Show(giftId: number): void {
    const { layout } = PAGES[ThmGM.I.gInfo(giftId).TplId] ?? OTHERS;
    const init = (node: Node) => node.need('', ThmPag).stData(giftId);
    UIMgr.I.showPrefab(`p/m/newAct/thmGft/${layout}`, GmMgr.I.defaultUI, init);
  }

  rewards!: Node;
  buyBtn!: Node;
  buyText!: Label;
  claimDot!: Node;
  title: Sprite | null = null;
  banner: Sprite | null = null;
  icon: Sprite | null = null;
  tip: Label | null = null;
  more: Label | null = null;
  price: Label | null = null;

  goodId = 0;
  _data: ThmGfInfo | null = null;

  override start(): void {
    this.addEach([EId.On_Recharge_Callback, EId.On_ThemeGift_Getted], this.refUI);
  }

  override onDestroy(): void {
    if (!this._data) return;
    const functionId = PAGES[this._data.TplId]?.functionId;
    if (functionId) E.I.onE(EId.On_CloseGiftTipPanel, functionId);
    ThmGM.I.delThm(this._data);
  }

  stData(giftId: number): void {
    this.goodId = giftId;
    this.refUI();
    this.refD();
  }

  buy(): void {
    const state = this._data?.State;
    if (state === TitleState.onSale) payFor(this.goodId);
    if (state === TitleState.paid) ThmGN.I.CGiftRec(this.goodId);
  }

  private refUI(): void {
    const data = ThmGM.I.gInfo(this.goodId);
    const { State, GiveType, BtnDesc } = data;
    const waits = State === TitleState.paid && GiveType === INTO_THE_BAG;
    this._data = data;
    SetGrey(this.buyBtn, State === TitleState.notYet);
    if (State === TitleState.notYet) return;
    this.claimDot.active = waits;
    this.buyText.string = waits ? '立即领取' : BtnDesc;
    if (waits || State === TitleState.onSale) return;
    MsgToast.Show(GiveType === INTO_THE_BAG ? '已发放至背包中' : '已通过邮件发放所有奖励');
    this.colse();
  }

  private refD(): void {
    if (!this._data || !this.isValid) return;
    const { ItemStr, Desc1, Desc2, Price, ResPath, TplRes, AniResType } = this._data;
    ShowItems(this.rewards, ItemStr);
    if (this.tip) this.tip.string = Desc1;
    if (this.more) this.more.string = Desc2;
    if (this.price) this.price.string = `原价：${Price}`;
    if (TplRes.length < 3) return;
    const [title, banner, icon] = TplRes;
    if (this.title) showServerPicture(this.title, FOLDER, `${ResPath}${title}`);
    if (this.banner) showServerPicture(this.banner, FOLDER, `${ResPath}${banner}`);
    this.icon?.node.clearChildren();
    if (this.icon && AniResType !== FIGURE) showServerPicture(this.icon, FOLDER, `${ResPath}/${icon}`);
    else this.icon?.node.addChild(BagAni.GetSkinByIdWithCbPan(icon));
  }
}

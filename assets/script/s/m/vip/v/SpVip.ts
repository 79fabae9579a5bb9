import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { copyPaste } from '#m/uts/device';
import { showNum } from '#m/uts/labels';
import { ShopM } from '#s/m/shop/ShopM';
import { ViewBlock } from '#s/uts/ViewBlock';
import { OfferField } from '../kinds';
import { SpVipM } from '../SpVipM';
import { SpVipN } from '../SpVipN';

/** The super VIP offer. Whoever has reached either threshold sees the contacts, and can copy them. */
export class SpVip extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SpVip>({ prefabName: 'p/m/vip/SpVip', title: '超级会员' });
  }

  today!: Label;
  total!: Label;
  prizes!: Node;
  contacts!: Label;
  btnCopy!: Node;
  btnCharge!: Node;

  override onShow(): void {
    this.addEach([EId.On_SuperVip_Reward, EId.On_SuperVip_Info], this.showOffer);
    SpVipN.I.C2SGetSurperVipInfo();
    SpVipN.I.C2SGetSurperVipChannelReward();
    this.showOffer();
  }

  async copy(): Promise<void> {
    MsgToast.ShowWithColor((await copyPaste(SpVipM.I.getCopy())) ? '复制成功' : '复制失败');
  }

  recharge(): void {
    this.colse();
    ShopM.I.goToCharge();
  }

  private showOffer(): void {
    const model = SpVipM.I;
    const channel = Game.I.channel_id;
    const { RechargeToday, Recharge, LoginAreaId } = RoleM.I.d;
    const offer = model.getChanInfo(channel);
    if (!offer) {
      this.contacts.string = '暂无专属客服';
      return;
    }
    const isMember = RechargeToday >= offer.TodayRecharge || Recharge >= offer.TotalRecharge;
    const hasContacts = Boolean(
      model.anaLyInf(LoginAreaId, channel) || model.anaLyInf(model.getMinServer(channel), channel),
    );
    const lines = model.getTitList().map((title, index) => `${title} ${model.getNumList()[index] ?? ''}`);
    showNum(this.today, RechargeToday, offer.TodayRecharge);
    showNum(this.total, Recharge, offer.TotalRecharge);
    ViewBlock.ShowItems(this.prizes, String(model.getCfg(OfferField.Reward)));
    if (isMember) this.contacts.string = hasContacts ? lines.join('\n') : '暂无专属客服';
    else this.contacts.string = '满足任一条件，即可联系专属客服领取';
    this.btnCopy.active = isMember && hasContacts;
    this.btnCharge.active = !isMember;
  }
}

import { instantiate, type Node, type RichText } from '#engine';
import { EId } from '#m/net/EId';
import { ActComN } from '#s/com/actCom/ActComN';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { ShowItems } from '#s/com/item/itemLists';
import { Carousel } from '#s/com/v/Carousel';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { TZJHM } from '../../TZJHM';
import { InvestItem } from './InvestItem';

const LOOK = { spacing: 188, scale: 0.74 };

/** The investment plan: three tiers on a ring. Each is paid once and pays every day; all three earn a reward of their own. */
export class TZJHP extends BaseActivity {
  cards!: Node;
  card!: Node;
  RedDotL!: Node;
  RedDotR!: Node;
  target!: RichText;
  LayoutR!: Node;
  gotAll!: Node;

  private items: InvestItem[] = [];
  /** The first gift data have been looked through for something to claim. */
  private isChecked = false;
  private readonly ring = new Carousel(this, LOOK, () => this.refresh());

  override onLoad(): void {
    const own = (actId: number, then: () => void) => actId === this.actId && then.call(this);
    this.addE(EId.On_ActShopData, ({ Aid }) => own(Aid, this.build));
    this.addE(EId.On_S2CGetWishGiftData, ({ ActId }) => own(ActId, this.takeGifts));
    this.addE(EId.On_Discount_Suc, () => ActComN.I.C2SGetWishGiftData(this.actId));
    this.ring.listen(this.cards);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.build();
    ActComN.I.C2SGetActShopList(actId);
    ActComN.I.C2SGetWishGiftData(actId);
  }

  turnLeft(): void {
    this.ring.turn(-1);
  }

  turnRight(): void {
    this.ring.turn(1);
  }

  private build(): void {
    const tiers = TZJHM.I.tiersOf(this.actId);
    if (!this.items.length && tiers.length) {
      this.items = tiers.map((tier, at) => {
        const node = instantiate(this.card);
        node.active = true;
        this.cards.addChild(node, 0, `tier${at + 1}`);
        const item = node.need('', InvestItem);
        item.init(this.actId, tier, at, at === 0);
        item.toFront = () => this.ring.turn((at - this.ring.index + tiers.length) % tiers.length === 1 ? 1 : -1);
        return item;
      });
      this.ring.show(this.items.map(({ node }) => node));
    }
    this.refresh();
  }

  /** A badge that leads to nothing goes out. */
  private takeGifts(): void {
    this.refresh();
    const tiers = TZJHM.I.tiersOf(this.actId);
    if (!this.isChecked && tiers.length && !tiers.some((tier) => TZJHM.I.isDue(this.actId, tier)))
      ActComN.I.sendOffRed(this.actId);
    this.isChecked ||= tiers.length > 0;
  }

  private refresh(): void {
    const tiers = TZJHM.I.tiersOf(this.actId);
    for (const [at, item] of this.items.entries()) item.setMid(at === this.ring.index);
    const neighbour = (by: number) => tiers[(this.ring.index + by + tiers.length) % tiers.length];
    this.RedDotL.active = TZJHM.I.isDue(this.actId, neighbour(-1));
    this.RedDotR.active = TZJHM.I.isDue(this.actId, neighbour(1));
    const bought = tiers.filter((tier) => TZJHM.I.isBought(this.actId, tier)).length;
    const hasAll = tiers.length > 0 && bought === tiers.length;
    this.target.node.active = !hasAll;
    this.gotAll.active = hasAll;
    this.target.string = `购买<color=#42ff42>${bought}/${tiers.length || 3}</c>档投资，额外获得投资目标奖励`;
    ShowItems(this.LayoutR, GiftPkM.I.giftData.get(this.actId)?.MailPrize ?? '');
  }
}

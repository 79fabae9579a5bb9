import type { Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import { BannerM } from '../BannerM';

const FOLDER = 'i/m/newAct/com/';
const LAYOUTS = [
  { iconX: -272, textX: -58, textScale: 0.9 },
  { iconX: -238, textX: -12, textScale: 1 },
];
/** The layout that each holder wants, from the first call on: a strip that is still loading is not asked for twice. */
const wanted = new WeakMap<Node, number>();

/** The strip that advertises the player's next paid privilege. */
export class ActBnr extends CmpBse {
  /** The holder is 652 x 120. */
  static ActBannerS(holder: Node, type = 0): void {
    const isAsked = wanted.has(holder);
    wanted.set(holder, type);
    const dress = (strip?: Node) => strip?.getComponent(ActBnr)?.setd(wanted.get(holder) ?? 0);
    if (isAsked || holder.childrenCount) dress(holder.children[0]);
    else UIMgr.I.createUi({ prefabName: 'p/m/newAct/com/ActBnr', parent: holder, callFunc: dress });
  }

  bg!: Sprite;
  desPic!: Sprite;
  IconPic!: Sprite;
  btn0!: Node;
  btn1!: Node;
  nBuyed0!: Node;
  nBuyed1!: Node;
  type = 0;

  override start(): void {
    this.addEach([EId.On_RoleAttr_Change, EId.On_ThemeGift_List], this.updateUI);
  }

  setd(type: number): void {
    this.type = type;
    this.updateUI();
  }

  go(): void {
    const offer = BannerM.I.gInfo(this.type);
    if (offer) Link.I.To(offer.funcId);
  }

  updateUI(): void {
    const offer = Game.I.paymentsAreOff ? undefined : BannerM.I.gInfo(this.type);
    const isFirst = this.type === 0;
    this.desPic.node.active = this.IconPic.node.active = Boolean(offer);
    this.btn0.active = offer?.buyed === false && isFirst;
    this.btn1.active = offer?.buyed === false && !isFirst;
    this.nBuyed1.active = offer?.buyed === true && isFirst;
    this.nBuyed0.active = offer?.buyed === true && !isFirst;
    setSprite(this.bg, FOLDER + (offer?.bgPic ?? 'bg_banner02'));
    UIUtils.shwBtnEff(this.btn0, this.btn0.active);
    if (!offer) return;
    const { iconX, textX, textScale } = LAYOUTS[Number(!isFirst)];
    setSprite(this.IconPic, FOLDER + offer.iconPic);
    setSprite(this.desPic, FOLDER + offer.desPic);
    this.IconPic.node.x = iconX;
    this.desPic.node.x = textX;
    this.desPic.node.scale = textScale;
  }
}

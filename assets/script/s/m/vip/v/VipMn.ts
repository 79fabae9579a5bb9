import type { Label, Node, ProgressBar, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { checkAttrsChange } from '#m/uts/records';
import { setSprite } from '#m/uts/sprites';
import { showEntries } from '#s/com/item/itemLists';
import { E_ZhanLiShowType, type ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { ChargeFn } from '#s/m/exChag/ids';
import { ShopM } from '#s/m/shop/ShopM';
import { PrivilegeType, TierEdge, VipTab } from '../kinds';
import { SpVipN } from '../SpVipN';
import { VipM } from '../VipM';
import { VipN } from '../VipN';
import { PgeItm } from './PgeItm';
import { SpVip } from './SpVip';
import { drawShowcase } from './showcase';
import { VipDRw } from './VipDRw';
import { VipPg } from './VipPg';

/** The role's own VIP standing, and the prize and privileges of one level of a tier. */
export class VipMn extends CmpBse {
  vipGround!: Node;
  svipGround!: Node;
  ownTier!: Sprite;
  ownLevel!: Label;
  expBar!: ProgressBar;
  expText!: Label;
  moneyLine!: Node;
  money!: Label;
  nextTier!: Sprite;
  nextLevel!: Label;
  fullTip!: Node;
  btnCharge!: Node;
  btnWait!: Node;
  btnGift!: Node;
  btnDiscount!: Node;
  btnContact!: Node;

  scenery!: Sprite;
  tierWord!: Sprite;
  tierTitle!: Sprite;
  titleLevel!: Label;
  prizeName!: Sprite;
  showcase!: Node;
  power!: ZhanLiNode;
  btnLeft!: Node;
  btnRight!: Node;
  privileges!: Node;
  prizeTitle!: Label;
  prizes!: Node;
  btnGrow!: Node;
  btnGet!: Node;
  claimed!: Node;
  stageHint!: Label;

  isSVipFlag = false;
  /** The level on display. */
  VipLevel = 1;

  override start(): void {
    this.addE(EId.On_RoleAttr_Change, this.onRoleChange);
    this.addE(EId.On_S2CGetVipPrize, this.showFirstWaiting);
    this.addE(EId.On_SuperVip_Btn, () => (this.btnContact.active = true));
    this.askForContacts();
  }

  init(tab: VipTab): void {
    this.isSVipFlag = tab === VipTab.svip;
    this.showStanding();
    this.showFirstWaiting();
  }

  turnLeft(): void {
    this.showLevel(this.VipLevel, -1);
  }

  turnRight(): void {
    this.showLevel(this.VipLevel, 1);
  }

  claim(): void {
    VipN.I.C2SGetVipPrize(this.VipLevel);
  }

  recharge(): void {
    ShopM.I.goToCharge();
  }

  openGift(): void {
    VipDRw.Show();
  }

  openPrivileges(): void {
    VipPg.Show(this.VipLevel, this.isSVipFlag);
  }

  openDiscounts(): void {
    Link.I.To(ChargeFn.svipGifts);
  }

  openContacts(): void {
    SpVip.Show();
  }

  private onRoleChange(changed: Partial<RoleAttrs>): void {
    if (!checkAttrsChange(changed, ['VipLevel', 'VipExp'])) return;
    Views.VipP.I?.showTabs();
    this.showStanding();
    this.showFirstWaiting();
    if ('VipLevel' in changed) this.askForContacts();
  }

  /** The offer may begin with a level. */
  private askForContacts(): void {
    if (!Game.I.paymentsAreOff) SpVipN.I.CGtInf();
  }

  /** The lowest level of the tier whose prize is not taken yet, else its last. */
  private showFirstWaiting(): void {
    let [level] = VipM.I.setLv(this.isSVipFlag, 1);
    while (VipM.I.hadGP(level)) level++;
    this.showLevel(level);
  }

  private showStanding(): void {
    const vip = VipM.I;
    const { VipLevel, VipExp } = RoleM.I.d;
    const next = vip.gVCfg(VipLevel + 1);
    const canPay = !Game.I.paymentsAreOff;
    this.vipGround.active = !this.isSVipFlag;
    this.svipGround.active = this.btnGift.active = this.isSVipFlag;
    this.btnDiscount.active = this.isSVipFlag && canPay;
    setSprite(this.ownTier, VipLevel > LAST_PLAIN_VIP ? 'i/com/g/img_svip' : 'i/com/g/img_vip');
    this.ownLevel.string = String(vip.getSelVip(VipLevel));
    this.expBar.progress = next ? Math.min(1, VipExp / next.Exp) : 1;
    this.expText.string = `${VipExp}/${next?.Exp ?? 0}`;
    this.moneyLine.active = this.btnCharge.active = canPay && next !== undefined;
    this.fullTip.active = this.btnWait.active = !next;
    if (!next) return;
    this.money.string = `${next.Exp - VipExp}元`;
    setSprite(this.nextTier, next.VIPLevel > LAST_PLAIN_VIP ? 'i/com/g/img_svip1' : 'i/com/g/img_vip2');
    this.nextLevel.string = String(vip.getSelVip(next.VIPLevel));
  }

  private showLevel(from: number, step = 0): void {
    const [level, edge] = VipM.I.setLv(this.isSVipFlag, from, step);
    const row = VipM.I.gVCfg(level);
    if (!row) return;
    this.VipLevel = level;
    this.btnLeft.active = edge !== TierEdge.First;
    this.btnRight.active = edge !== TierEdge.Last;
    setSprite(this.tierWord, this.isSVipFlag ? 'i/m/vip/font_SVIP' : 'i/m/vip/font_VIP');
    setSprite(this.tierTitle, this.isSVipFlag ? 'i/m/vip/title_svip' : 'i/m/vip/title_vip');
    setSprite(this.scenery, this.isSVipFlag ? 'i/m/vip/bg_svip' : 'i/m/vip/bg_vip', null, 'jpg');
    this.titleLevel.string = String(VipM.I.getSelVip(level));
    this.showPrize(row);
    this.showPrivileges(row);
    this.showClaim(row);
  }

  private showPrize(row: Row<'Cfg_VIP_Data'>): void {
    const [first] = String2Items(row.Prize);
    this.prizeTitle.string = `${row.VIPName}礼包`;
    showEntries(this.prizes, row.Prize, { needName: true });
    setSprite(this.prizeName, `i/m/vip/name/${row.NamePic}`);
    drawShowcase(this.showcase, row);
    this.power.node.active = Boolean(row.isShowFv && first);
    const showType = E_ZhanLiShowType.e_hideBtn + E_ZhanLiShowType.e_hideFpTip;
    if (first) this.power.init({ numFP: BagM.I.rules.getFvByIId(first.id), showType });
  }

  private showPrivileges({ VIPLevel, PgCount }: Row<'Cfg_VIP_Data'>): void {
    const entries = VipM.I.gVDesc(VIPLevel)
      .filter(({ type }) => type < PrivilegeType.Improved)
      .slice(0, PgCount);
    showEach(this.privileges, entries, (cell, entry) => cell.need('', PgeItm).show(entry));
  }

  private showClaim({ VIPLevel }: Row<'Cfg_VIP_Data'>): void {
    const isReached = VIPLevel <= RoleM.I.d.VipLevel;
    this.btnGrow.active = this.isSVipFlag && !isReached && !Game.I.paymentsAreOff;
    this.btnGet.active = isReached && !VipM.I.hadGP(VIPLevel);
    this.claimed.active = isReached && VipM.I.hadGP(VIPLevel);
    const stage = VipM.I.gStage(VIPLevel);
    this.stageHint.string = this.isSVipFlag || isReached || !stage ? '' : `通关至${stage}关可领取`;
  }
}

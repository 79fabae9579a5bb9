/*
 * Joins the shared skin page to the page of one kind. `setChildrenSkin` must come before
 * `setData`, which passes the type on, builds the rules and opens the page with them. From then on
 * the page calls back: `up` for a tap on the button, `drawn` to have the kind fill in its skills.
 * The field `GoldUpOpenId` on `GradeM` remembers the extension from which the player came.
 */
import type { Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { type ExtensionRules, type SkinPage, SkinStep } from '#s/com/v/SkinPage';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RedDot } from '#s/m/redDot/RedDot';
import { skinHasWork } from '#s/m/skin/chances';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import { backdropOf } from '#s/m/skin/pictures';
import { isHeld } from '#s/m/skin/SInfo';
import { PartnerSkinBase } from './PartnerSkinBase';

/** A star-up without material is told so here; elsewhere it shows where the material is to be had. */
const TOLD_OF_LACK: number[] = [
  FuncType.FairyBoy,
  FuncType.YanJa,
  FuncType.FairyCx,
  FuncType.YanJBW,
  FuncType.HeroSknExt,
];

/** The skin page of the partner window. What differs by kind comes from the kind's page inside it. */
export class PartnerSkinCommon extends CmpBse {
  page!: SkinPage;

  funcType = 0;
  belongToId = 0;
  childrenSkin!: PartnerSkinBase;

  setChildrenSkin(kindPage: Node): void {
    this.childrenSkin = kindPage.need('', PartnerSkinBase);
    // The kind reads the selected skin from the shared page, so `page` must be set by now.
    this.childrenSkin.page = this.page;
  }

  setData(type: number, skinId = 0, belong = 0): void {
    const { page, childrenSkin: kind } = this;
    this.funcType = type;
    this.belongToId = belong;
    // Before `page.open`, since the kind's skills may depend on its type and owner when the page
    // is drawn.
    kind.setData(type, skinId, belong);
    setSprite(page.backdrop, backdropOf(type));
    page.totals.active = kind.showsTotals;
    if (kind.linkBadge) RedDot.Add(kind.linkBadge, page.NodeBtnLink);
    const rules = {
      type,
      list: () => GradeM.T(type).getSkinList(type, belong, true),
      hasWork: skinHasWork,
      up: (step: SkinStep) => this.onClickUpForBasicInfo(step),
      drawn: () => kind.refreshView(),
      extension: this.extension(),
      ranksTabs: true,
      showSSR: kind.BgItemShowSSR,
    };
    page.open(rules, skinId);
  }

  onClickUpForBasicInfo(step: SkinStep): void {
    const skin = this.page.selected;
    // `limitButtonUp` may already have shown a message, so nothing more is said here.
    if (!skin || this.childrenSkin.limitButtonUp()) return;
    // Only a star-up is stopped here. An activation, or a type outside the list such as a mount,
    // goes on to the page.
    if (step === SkinStep.starUp && !isHeld(skin.i) && TOLD_OF_LACK.includes(this.funcType))
      MsgToast.Show('升星材料不足');
    else this.page.step(step);
  }

  /** To the extension's page, if the player came from there. */
  goBack(): void {
    const skinId = GradeM.I.GoldUpOpenId;
    const kind = EXTENSION_KINDS[this.funcType];
    // Read first and then cleared, so that one visit leads back once.
    GradeM.I.GoldUpOpenId = 0;
    if (skinId && kind) Link.I.To(kind.functionId, skinId);
  }

  private extension(): ExtensionRules | undefined {
    const kind = EXTENSION_KINDS[this.funcType];
    // A kind without an entry, such as the dragon, gets a page without an extension.
    if (!kind) return undefined;
    return {
      functionId: kind.functionId,
      raising: `${kind.name}升级`,
      button: (isActive) => (isActive ? '提升' : '激活') + kind.name,
      isLink: this.childrenSkin.linkBadge > 0,
      mark: this.childrenSkin.extendMark,
      // The window closes only if the link was followed; the type in the event keeps a window of
      // another type open.
      open: (skinId) => Link.I.To(kind.functionId, skinId) && E.I.onE(EId.On_PartnerSkin_Close, this.funcType),
    };
  }
}

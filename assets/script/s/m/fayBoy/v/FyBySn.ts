import { Node } from '#engine';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { PartnerSkinWin } from '#s/m/partnerskin/v/PartnerSkinWin';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { BOY, GIRL } from '../ids';
import { demandOwned } from '../opening';

const OWNERS = [BOY, GIRL];

/** The skins of the boy and of the girl. `openSkins` opens it, with [tab, partner, skin]. */
export class FyBySn extends PartnerSkinWin {
  override funcType: number = FuncType.FairyBoy;
  private page: Node | undefined;

  override init(args: unknown[]): void {
    for (const [tab, badge] of [RId.Xt_Skill_Boy, RId.Xt_Skill_Girl].entries())
      RedDot.Add(badge, this.winframe.btns[tab]);
    this.changeTab(0, args);
  }

  /** Only one page lives at a time, and one that is still on its way goes with its holder. */
  override changeTab(pressed = 0, args?: unknown[]): void {
    const [tab = pressed, , skinId = 0] = (args ?? []) as (number | undefined)[];
    this.argEx = OWNERS[tab] ?? BOY;
    this.page?.destroy();
    this.page = new Node('skins');
    this.node.addChild(this.page);
    GradeM.I.loadPartnerSkin(this.page, this.funcType, skinId, this.argEx);
    this.winframe.setCurrentByIndex(tab);
  }

  override checkBtnClick(tab: number): boolean {
    return demandOwned(OWNERS[tab]);
  }
}

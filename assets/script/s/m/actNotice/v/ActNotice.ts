/*
 * Shows the pictures of one notice as a strip of pages and moves the strip behind `Page_View`.
 * `Show` creates the window and `build` fills it once its node exists. Arrows and swipes both end
 * in `turnTo`, which alone sets `index`.
 */
import { act, Node, Sprite, type TouchEvent } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { showServerPicture } from '#s/m/activy/serverPicture';
import { ActNoticeM } from '../ActNoticeM';

const FOLDER = 'i/m/newAct/actNotice/';
const TURN_SECONDS = 0.2;
/** A drag of this length turns the page. */
const SWIPE = 60;

/** The pages of a notice, turned by arrows or by a swipe. */
export class ActNotice extends CmpBse {
  static Show(actId = 0): void {
    const callFunc = (node: Node) => node.need('', ActNotice).build(actId);
    UIMgr.I.createUi({ prefabName: UI_PH.ActNotice, parent: GmMgr.I.tipsUI, callFunc });
  }

  Page_View!: Node;
  pages!: Node;
  Btn_Left!: Node;
  Btn_Right!: Node;
  TitleImg!: Sprite;
  ActiveId = 0;

  private index = 0;

  override onLoad(): void {
    this.Page_View.on('touchmove', this.drag, this);
    this.Page_View.on('touchend', this.release, this);
    this.Page_View.on('touchcancel', this.release, this);
  }

  back(): void {
    this.turnTo(this.index - 1);
  }

  forward(): void {
    this.turnTo(this.index + 1);
  }

  private build(actId: number): void {
    this.ActiveId = actId;
    const notice = ActNoticeM.I.getNoticeInfoByActId(actId);
    for (const [index, name] of (notice?.PicPath.split('|') ?? []).entries()) {
      const page = new Node(`page${index}`);
      // Page n lies n widths along, so the strip shows it at minus n widths.
      page.x = index * this.Page_View.width;
      this.pages.addChild(page);
      showServerPicture(page.addComponent(Sprite), FOLDER, name);
    }
    if (notice) showServerPicture(this.TitleImg, `${FOLDER}title/`, notice.TitlePath);
    this.turnTo(0);
  }

  private drag(event: TouchEvent): void {
    // Stops a turn still running, which would pull against the finger.
    this.pages.stopAllActions();
    this.pages.x += event.getDelta().x;
  }

  private release(): void {
    // How far the strip is from its resting place. With a width of 600 on page 1, a strip at -680
    // gives -80 and turns to page 2; at -640 it springs back.
    const pulled = this.pages.x + this.index * this.Page_View.width;
    this.turnTo(Math.abs(pulled) < SWIPE ? this.index : this.index - Math.sign(pulled));
  }

  private turnTo(index: number): void {
    const last = this.pages.childrenCount - 1;
    // Without pages `last` is -1; taking the maximum last still gives 0, and both arrows hide.
    this.index = Math.max(0, Math.min(last, index));
    this.Btn_Left.active = this.index > 0;
    this.Btn_Right.active = this.index < last;
    this.pages.stopAllActions();
    this.pages.runAction(act.moveTo(TURN_SECONDS, -this.index * this.Page_View.width, 0));
  }
}

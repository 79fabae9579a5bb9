import { act, type Node } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { CouldAni } from '#m/map/CouldAni';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { decimals } from '#m/uts/numbers';
import type { RichTextClick } from '#s/com/RichTextClick';
import { ActM } from '#s/m/activy/ActM';
import { Area } from '#s/m/activy/kinds';
import { loopOn } from '#s/uts/loopingSheet';
import { ChtM } from '../../ChtM';

/** Pixels a second. */
const SPEED = 75;
/** Between the lobby's head and its first entrances; below the head of a window, where it hides no tabs; along the screen's upper edge. */
const HEIGHT = { lobby: 505, window: 544, edge: 623, fight: 305 };
/** How far it keeps from the middle of a close button, beside which a dialog has its title. */
const CLEAR = { above: 64, below: 52 };
const LOOK_AGAIN_SECONDS = 0.1;
/** While the lobby has its activity area, the bar leaves room on its left. */
const BAR = { wide: { width: 720, x: 0 }, narrow: { width: 660, x: 60 } };

/** The marquee: the queued notices run across a bar, the important ones first. */
export class SysNot extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newCht/SysNot', GmMgr.I.sysInfoUI, (node) => node.need('', SysNot).Action());
  }

  Rich!: RichTextClick;
  Bg!: Node;
  AniNode!: Node;

  private newW = ActM.I().getAreaActivitys(Area.top).length > 0 ? BAR.narrow : BAR.wide;

  override onLoad(): void {
    this.node.forever = true;
    loopOn(this.AniNode, 'e/newCht/ui_8010');
    this.schedule(() => this.giveWay(), LOOK_AGAIN_SECONDS);
    this.giveWay();
    this.addE(EId.On_TopActAreaHide, () => (this.newW = BAR.wide));
    this.addE(EId.On_TopActAreaShow, () => (this.newW = BAR.narrow));
  }

  Action(): void {
    const chat = ChtM.I;
    const notice = chat.NoticeFirList[0] ?? chat.NoticeList[0];
    if (!notice) {
      this.hide();
      return;
    }
    const text = this.Rich.node;
    const { width } = Object.assign(this.Bg, this.newW);
    this.Rich.string(chat.GetNotice(notice).msg || ' ');
    text.stopAllActions();
    text.x = width / 2;
    const next = () => {
      // By identity: a full queue may have been replaced meanwhile.
      chat.NoticeFirList = chat.NoticeFirList.filter((other) => other !== notice);
      chat.NoticeList = chat.NoticeList.filter((other) => other !== notice);
      this.Action();
    };
    const run = act.moveTo(decimals((width + text.width) / SPEED, 2), -width / 2 - text.width, text.y);
    text.runAction(act.sequence(run, act.call(next)));
  }

  hide(): void {
    ChtM.I.isSNShow = true;
    this.colse();
  }

  /** A dialog's title and close button stay in sight. */
  private giveWay(): void {
    // Across closed clouds it would be an empty band.
    this.node.opacity = CouldAni.shown ? 0 : 255;
    const { defaultUI, topUI, popOverUI, chatUI } = GmMgr.I;
    const isCovered = defaultUI.children.some(({ active }) => active);
    // In a fight, names and heads stand where the lobby has its strip, and the figures below them. The chat hides them all.
    const free = BtlCfg.I.isFight && !closeButtonsIn(chatUI).length ? HEIGHT.fight : HEIGHT.lobby;
    const usual = isCovered ? HEIGHT.window : free;
    const buttons = [defaultUI, topUI, popOverUI, chatUI].flatMap(closeButtonsIn);
    const heights = buttons.map((button) => this.node.toLocal(button.toWorld({ x: 0, y: 0 })).y);
    const isFree = (y: number) => heights.every((at) => y > at + CLEAR.above || y < at - CLEAR.below);
    this.Bg.y = [usual, HEIGHT.edge].find(isFree) ?? usual;
  }
}

function closeButtonsIn(node: Node): Node[] {
  if (!node.active) return [];
  return /^btn_close$/i.test(node.name) ? [node] : node.children.flatMap(closeButtonsIn);
}

import { type Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { dateFormat, TodayTimestamp_bj } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { DAY } from '#m/uts/timeUnits';
import type { TimeDw } from '#s/com/TimeDw';
import { ActM } from '#s/m/activy/ActM';
import { SYActM } from '#s/m/newAct/shenYu/activity/SYActM';

/** `first` is an activity's id; with a `start` but no `end` it is the end time. */
type Times = [first: number, start?: number, close?: number, end?: number];

/** It counts from the server's first day, whatever its record says. */
const OPENING_ACTIVITY = 403;
const TIP_GAP = 24;

const dateOf = (seconds: number) => (seconds > 0 ? dateFormat(seconds, 'Y年m月d日 H时i分s秒') : '不限');

function spanOf(first: number, start: number): { start: number; end: number; now: number } {
  const inDomain = SYActM.I.timesOf(first);
  if (inDomain) return { ...inDomain, end: inDomain.end - 1 };
  const now = Now();
  if (start) return { start: TodayTimestamp_bj(start), end: first - 1, now };
  const { ActId, StartTime, EndTime } = ActM.I().getAcvitityData(first);
  const opening = TodayTimestamp_bj(now - DAY * (Game.I.ServerOpenAge - 1));
  return { start: ActId === OPENING_ACTIVITY ? opening : StartTime, end: EndTime - 1, now };
}

/** The popup with an activity's start, end and remaining time. */
export class ActTmTip extends CmpBse {
  static Show(...times: Times): void {
    const callFunc = (node: Node) => node.getComponent(ActTmTip)?.init(...times);
    UIMgr.I.createUi({ prefabName: 'p/m/newAct/com/ActTmTip', parent: GmMgr.I.topUI, callFunc });
  }

  /** Makes the node's first child open it. */
  static onClk(node: Node, ...times: Times): void {
    const [button] = node.children;
    if (!button) return;
    button.active = node.active;
    opensTip(button, times);
  }

  /** Puts a "!" that opens it beside the node. */
  static addTips(node: Node, actId: number): void {
    let tips = node.getChildByName('tips');
    if (!tips) {
      tips = new Node('tips');
      tips.x = node.width * (1 - node.anchorX) + TIP_GAP;
      setSprite(tips.addComponent(Sprite), 'i/com/g/img_gth');
      node.addChild(tips);
    }
    tips.active = true;
    opensTip(tips, [actId]);
  }

  bg!: Node;
  s_time!: Label;
  e_time!: Label;
  p_time!: TimeDw;
  leftLb!: Label;
  /** The line of the closing time. */
  c_node!: Node;
  c_time!: Label;

  init(...[first, start = 0, close = 0, givenEnd = 0]: Times): void {
    const span = spanOf(first, start);
    const end = givenEnd || span.end;
    this.s_time.string = dateOf(span.start);
    this.e_time.string = dateOf(end);
    this.c_node.active = close > 0;
    this.c_time.string = dateOf(close);
    this.p_time.timeLb = this.leftLb;
    this.p_time.timeFm = 'd天H时i分s秒';
    this.p_time.endLb = '活动已结束';
    // The countdown runs on the game server's clock, which the divine domain's need not match.
    if (end > 0) this.p_time.stTime(Now(), end + Now() - span.now);
    else this.p_time.stopTime('不限');
  }
}

function opensTip(button: Node, times: Times): void {
  setTap(button, () => ActTmTip.Show(...times));
}

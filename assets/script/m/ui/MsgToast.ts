import { isValid, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { single } from '#m/uts/single';
import { UIUtils } from '#m/uts/UIUtils';
import { FlyPool } from './FlyPool';
import { MsgBox } from './MsgBox';
import { MsgToast1, TOAST_RISE } from './MsgToast1';
import { ToastQueue } from './ToastQueue';

/** Callers pass it; every toast shows for the same time. */
export enum Speed {
  slow = 3000,
  normal = 450,
  fast = 300,
}

export interface ToastInfo {
  content: string;
  len: number;
}

/** The tag of a request that got no reply, and the text for a tag that the table lacks. */
export const GENERAL_REFUSAL = 1;

const WARNING_COLOR = '#f61a10';
const ANY_CURRENCY = '货币';
const CLIENT_MESSAGE = 1;
/** From one toast to the next; one of several lines takes more. */
const STACK = { pitch: 50, gap: 4 };
/** Over the popups of the tips layer, under the tap ripple. */
const TOASTS_ORDER = 10;
/** Three gains at once keep below the number of a rising fight power, in the middle of the screen. */
const TOASTS_Y = -60;

/** The toasts of the whole client. They are rich texts: what a player has typed goes in through `escapeRichText`. */
export class MsgToast extends ToastQueue<ToastInfo> {
  static I(): MsgToast {
    return single(MsgToast);
  }

  /** A text that says that the premium currency is short opens the recharge box instead. */
  static Show(text: string, _speed = Speed.normal, _delay = 0, color: string = MsgToast.defaultColor): void {
    if (!offerRecharge(String(text))) MsgToast.ShowRaw(color ? `<color=${color}><b>${text}</b></c>` : text);
  }

  /** The usual call for refusals and errors. */
  static ShowWithColor(text: string, speed?: Speed, delay?: number): void {
    MsgToast.Show(text, speed, delay);
  }

  static ShowWarn(text: string): void {
    MsgToast.Show(text, Speed.normal, 0, WARNING_COLOR);
  }

  static ShowNotEnough(text: string): void {
    MsgToast.Show(text);
  }

  /** Without colour and without the recharge check. */
  static ShowRaw(text: string): void {
    MsgToast.ShowItem(text);
  }

  static ShowItem(text: string, len = 0): void {
    MsgToast.I().cacheFlyInfo({ content: String(text), len });
  }

  /** A tag of the server's that the table lacks still tells the player that something was refused. */
  static ShowMsgS(id: number, speed?: Speed, delay?: number): void {
    MsgToast.ShowWithColor(Config.I.getMsgS(id) || Config.I.getMsgS(GENERAL_REFUSAL), speed, delay);
  }

  static ShowMsgC(id: number, speed?: Speed, delay?: number): void {
    MsgToast.Show(Config.I.getMsgC(id), speed, delay);
  }

  static ShowMsg(kind: number, id: number): void {
    if (kind === CLIENT_MESSAGE) MsgToast.ShowMsgC(id);
    else MsgToast.ShowMsgS(id);
  }

  /** One toast for each entry of "id:count|id:count". */
  static ShowItems(items: string): void {
    for (const entry of items.split('|').filter(Boolean)) {
      const [id, count] = entry.split(':');
      MsgToast.Show(`${Config.I.GetCfgItemName(Number.parseInt(id, 10))}-------x${count}`);
    }
  }

  static setStop(stop: boolean): void {
    MsgToast.I().stop = stop;
  }

  /** The node under which the shown toasts stand. */
  curFlyP: Node | null = null;

  protected startNext(): void {
    const holder = this.holder();
    const node = holder && FlyPool.I.get();
    if (!node) return;
    node.need('', MsgToast1).setInfo(this.msgList.shift()?.content ?? '', holder);
    this.correctPos(holder);
  }

  /** The newest stands lowest, and each older one on top of it. */
  private correctPos(holder: Node): void {
    let stacked = 0;
    for (const node of holder.children.toReversed()) {
      const pitch = Math.max(STACK.pitch, node.height + STACK.gap);
      node.need('', MsgToast1).setAimY(TOAST_RISE + stacked + (pitch - STACK.pitch) / 2);
      stacked += pitch;
    }
  }

  /** Made anew whenever a clear-out or a restart has taken it. */
  private holder(): Node | null {
    if (isValid(this.curFlyP)) return this.curFlyP;
    const layer = GmMgr.current?.tipsUI;
    if (!isValid(layer)) return null;
    const tipsNode = layer.getChildByName('tipsNode') ?? new Node('tipsNode');
    tipsNode.forever = true;
    tipsNode.zIndex = TOASTS_ORDER;
    tipsNode.y = TOASTS_Y;
    tipsNode.parent = layer;
    this.curFlyP = new Node('toasts');
    tipsNode.addChild(this.curFlyP);
    return this.curFlyP;
  }
}

function offerRecharge(text: string): boolean {
  if (!Config.I.inited) return false;
  const premiumId = Config.I.Cfg_WestExp_Data[1]?.QuickCost.split(':')[0];
  const premium = premiumId && Config.I.GetCfgItemName(premiumId);
  if (premium && text.includes(`${premium}不足`)) {
    MsgBox.I?.colse();
    UIUtils.RechargeMsgBox(premium);
    return true;
  }
  if (!text.includes(`${ANY_CURRENCY}不足`)) return false;
  UIUtils.RechargeMsgBox(ANY_CURRENCY);
  return true;
}

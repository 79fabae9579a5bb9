import type { Node, Sprite, WrapMode } from '#engine';
import { AiaCfg, effectName } from '#m/cfg/AiaCfg';
import { FUNID, Link } from '#m/mgr/Link';
import { GameRecord } from '#m/sdk/GameRecord';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { JxZY } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { inRed } from './tints';

const HEADS = 'i/m/roleHead/';
const NO_HEAD = 'i/com/g/role_moren';
const BUTTON_GLOW = 'e/com/ui_8073';

type NodeCallback = ((node: Node) => void) | null;

/** Heads with their frames, button glows, one-off effects, and the box that offers a recharge. */
export class UIUtils {
  /** Shows a player's head and head frame. */
  static HdAnS(headId: number | undefined, head: Sprite, frameId = 0, frame?: Sprite | null): void {
    const face = headId ? JxZY(headId).AnimId : '';
    setSprite(head, face ? HEADS + face : NO_HEAD);
    if (!frame) return;
    frame.node.children[0]?.destroy();
    const { AnimId, IsJd } = JxZY(frameId);
    frame.enabled = Boolean(AnimId) && !IsJd;
    if (frame.enabled) setSprite(frame, HEADS + AnimId);
    else if (AnimId) AiaCfg.I.showEffect(`e/newCht/ui_${AnimId}`, frame.node, 'loop');
  }

  static shwBtnEff(node: Node, on: boolean, onShown: NodeCallback = null): void {
    if (on) AiaCfg.I.showEffect(BUTTON_GLOW, node, 'loop', onShown);
    else AiaCfg.I.delEffect(BUTTON_GLOW, node);
  }

  /** Plays an effect unless it already plays there. Switching it off empties the node, so give it a holder of its own. */
  static ctlEff(
    path: string,
    node: Node,
    wrapMode: WrapMode = 'once',
    show = true,
    onCreated: NodeCallback = null,
    onFinished: NodeCallback = null,
  ): void {
    if (!show) node.clearChildren();
    else if (!node.getChildByName(effectName(path))) AiaCfg.I.showEffect(path, node, wrapMode, onCreated, onFinished);
  }

  static RechargeMsgBox(currencyName: string): void {
    const canPay = !GameRecord.current.paymentsAreOff;
    MsgBox.Show(`${inRed(currencyName)}不足,${canPay ? '是否充值' : '无法使用'}`, {
      btnType: MsgBoxBtnType.Cancel_Confirm,
      btnCancel: { text: '取消' },
      btnConfirm: canPay ? { text: '充值', func: () => Link.I.To(FUNID.Recharge) } : { text: '确定' },
    });
  }
}

import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { NetMgr } from '#m/net/NetMgr';
import { Game } from '#m/sdk/Game';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { copyPaste } from '#m/uts/device';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { ProtoId, type S2CGetAccountTransfer } from '#types/proto';

/** The code that brings an account's gift to another channel. */
export class SwhPlf extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<SwhPlf>({ prefabName: 'p/m/newAct/zhht/SwhPlf' });
  }

  Mp!: Sprite;
  GiftCode!: Label;
  GiftBox!: Node;
  codeStr = '';

  override init(): void {
    E.I.hear(ProtoId.S2CGetAccountTransfer_ID, this.onData, this);
    NetMgr.I.sendMessage(ProtoId.C2SGetAccountTransfer_ID, {});
    this.changeTab(0);
  }

  copy(): void {
    const { codeStr } = this;
    if (!codeStr) return;
    const { setClipboardData } = Game.I;
    if (setClipboardData) setClipboardData(codeStr);
    else void copyPaste(codeStr);
  }

  private onData({ Tag, Data }: S2CGetAccountTransfer): void {
    if (Tag || !Data) return;
    this.codeStr = Data.Rewardcode;
    setSprite(this.Mp, `i/m/newAct/zhht/ZDYL_${Data.ChannelId}`);
    ShowItems(this.GiftBox, Data.Reward);
    this.GiftCode.string = `礼包码：${Data.Rewardcode}`;
  }
}

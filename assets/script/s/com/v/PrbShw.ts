import type { Label, Node, Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { SetGrey } from '#m/uts/sprites';
import { ChtM } from '#s/m/newCht/ChtM';
import { ChtN } from '#s/m/newCht/ChtN';
import { CCType } from '#s/m/newCht/kinds';

type Post = [
  type: number,
  itemId: number,
  instanceId: string,
  at: Vec2 | null,
  /** In place of the chat's own request. */
  send?: ((channel: CCType) => void) | null,
  title?: string,
  closeAfter?: boolean,
  without?: readonly CCType[],
  extra?: string,
];

const CHANNELS = [CCType.CCT_Sect, CCType.CCT_Fam, CCType.CCT_Cross, CCType.CCT_MiYu];

/** Lets the player choose the chat channel in which something is shown or shared. */
export class PrbShw extends CmpBse {
  static Show(...post: Post): void {
    UIMgr.I.showPrefab('p/com/PrbShw', GmMgr.I.topUI, (node) => node.need('', PrbShw).getMsgInfo(...post));
  }

  BtnS: Node[] = [];
  nd!: Node;
  titLab!: Label;

  getMsgInfo(...[type, itemId, instanceId, at, send, title, closeAfter, without = [], extra = '']: Post): void {
    if (at) this.nd.position = at;
    if (title) this.titLab.string = title;
    const post = (channel: CCType) => {
      if (!ChtM.I.getFuncLimit(channel, true)) return;
      if (send) send(channel);
      else ChtN.I.C2SShowItem(type, itemId, instanceId, channel, extra);
      if (closeAfter) this.colse();
    };
    this.BtnS.forEach((button, index) => {
      const channel = CHANNELS[index];
      button.active = !without.includes(channel);
      SetGrey(button, !ChtM.I.getFuncLimit(channel, false));
      UIMgr.I.removeNodeClick(button);
      UIMgr.I.clk(button, () => post(channel), this);
    });
  }

  gtCCType(index: number): CCType | 0 {
    return CHANNELS[index] ?? 0;
  }
}

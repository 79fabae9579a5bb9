import type { Label, Node, Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { SetGrey } from '#m/uts/sprites';
import { ChtM } from '#s/m/newCht/ChtM';
import { ChtN } from '#s/m/newCht/ChtN';
import { CCType } from '#s/m/newCht/kinds';

interface Choice {
  at: Vec2;
  send: (channel: CCType) => void;
  title?: string;
  closeAfter?: boolean;
  without?: readonly CCType[];
}

const PREFAB = 'p/com/PrbShw';
const CHANNELS = [CCType.CCT_Sect, CCType.CCT_Fam, CCType.CCT_Cross, CCType.CCT_MiYu];

/** Lets the player choose the chat channel in which something is shown or shared. */
export class PrbShw extends CmpBse {
  /** Shows something, named by its kind and ids, in the channel that is chosen. `name` is for what has one of its own. */
  static Show(type: number, itemId: number, instanceId: string, at: Vec2, name = ''): void {
    const send = (channel: CCType) => ChtN.I.C2SShowItem(type, itemId, instanceId, channel, name);
    UIMgr.I.showPrefab(PREFAB, GmMgr.I.topUI, (node) => node.need('', PrbShw).getMsgInfo({ at, send }));
  }

  /** Hands over the channel that is chosen. */
  static choose(choice: Choice): void {
    UIMgr.I.showPrefab(PREFAB, GmMgr.I.topUI, (node) =>
      node.need('', PrbShw).getMsgInfo({ closeAfter: true, ...choice }),
    );
  }

  BtnS: Node[] = [];
  nd!: Node;
  titLab!: Label;

  getMsgInfo({ at, send, title, closeAfter, without = [] }: Choice): void {
    this.nd.position = at;
    if (title) this.titLab.string = title;
    const post = (channel: CCType) => {
      if (!ChtM.I.getFuncLimit(channel, true)) return;
      send(channel);
      if (closeAfter) this.colse();
    };
    this.BtnS.forEach((button, index) => {
      const channel = CHANNELS[index];
      button.active = !without.includes(channel);
      SetGrey(button, !ChtM.I.getFuncLimit(channel, false));
      setTap(button, () => post(channel));
    });
  }

  gtCCType(index: number): CCType | 0 {
    return CHANNELS[index] ?? 0;
  }
}

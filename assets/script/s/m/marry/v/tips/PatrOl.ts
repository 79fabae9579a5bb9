import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import type { S2CPartnerOnline } from '#types/proto';
import { fullName, openCoupleChat } from '../com/helpers';

const SECONDS = 5;

/** Tells for a few seconds that the partner has come online. */
export class PatrOl extends CmpBse {
  static Show(partner: S2CPartnerOnline): void {
    const callFunc = (node: Node) => node.need('', PatrOl).init(partner);
    UIMgr.I.createUi({ prefabName: 'p/m/spHnOl/PatrOl', parent: GmMgr.I.topUI, callFunc });
  }

  Head!: RHead;
  Vip!: Node;
  Name!: Label;
  time_T!: Label;

  private t = SECONDS;

  init({ Head, HeadFrame, World, Nick, Vip, HideVIP }: S2CPartnerOnline): void {
    this.time_T.string = this.t;
    this.Head.HdOtherS(Head, HeadFrame);
    this.Name.string = fullName(World, Nick);
    NodVip.setVipItem(this.Vip, Vip, HideVIP);
  }

  override start(): void {
    MsgBox.I?.colse();
    this.every(1000, () => {
      this.time_T.string = --this.t;
      if (this.t <= 0) this.colse();
    });
  }

  greet(): void {
    openCoupleChat();
    this.colse();
  }
}

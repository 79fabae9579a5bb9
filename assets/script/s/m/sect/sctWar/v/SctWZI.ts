import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { SectWarLeader } from '#types/proto';

/** A master of a sect, with his strength. */
export class SctWZI extends CmpBse {
  medal!: Sprite;
  place!: Label;
  head!: RHead;
  nick!: Label;
  family!: Label;
  sect!: Label;
  power!: Label;
  vip!: Node;

  private userId = 0;

  init(leader: SectWarLeader, rank: number): void {
    const { Id, Head, HeadFrame, Nick, FamilyNick, World, SectNick, FV, VIP, HideVIP } = leader;
    this.userId = Id;
    showPlace(this.medal, this.place, rank, 'i/m/mainRk/img_no');
    this.head.HdOtherS(Head, HeadFrame);
    this.nick.string = Nick;
    this.family.string = FamilyNick;
    this.sect.string = WorldStrFormat(World) + SectNick;
    this.power.string = ConvertNum(FV);
    NodVip.setVipItem(this.vip, VIP, HideVIP);
  }

  openCard(): void {
    showPlayer(this.userId);
  }
}

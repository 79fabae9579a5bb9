import { type Label, type Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { Utils } from '#m/uts/Utils';
import { showContestant } from '#s/m/match/com/v/contestants';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { RedDot } from '#s/m/redDot/RedDot';
import type { ZSFinalRank } from '#types/proto';
import { ZsAttr } from '../ids';
import { ZszzM } from '../ZszzM';

const GREY = 1;
/** Followers and partners would stand in the neighbours' way. */
export const LEFT_OUT = [659, 13721, 13722, 13723, 13724, 13725, 13726, 13727];

/** One of a season's first three in person, with the likes. */
export class ZSHero extends CmpBse {
  NodeRole!: Node;
  SpriteNo!: Node;
  nick!: Label;
  btnLike!: Node;
  likes!: Label;
  btnCheck!: Node;

  private userId = 0;
  private fans = 0;

  show({ UserId, Attr, Fans, Session }: ZSFinalRank): void {
    const isThere = UserId > 0 && Attr !== null;
    const isNewest = Session === ZszzM.I.gNewestSession;
    this.userId = UserId;
    this.fans = Fans;
    this.SpriteNo.active = !isThere;
    this.NodeRole.active = this.btnLike.active = isThere;
    this.btnCheck.active = isThere && isNewest && ZszzM.I.getUserFlag();
    this.likes.string = isThere ? String(Fans) : '';
    this.nick.string = isThere
      ? `${ZszzM.I.gAttrById(Attr, ZsAttr.area, 2)}.${ZszzM.I.gAttrById(Attr, ZsAttr.name, 2)}`
      : '虚位以待';
    if (!isThere) return void this.NodeRole.clearChildren();
    Utils.I.setState(this.btnLike.need('icon', Sprite), isNewest ? 0 : GREY);
    RedDot.add1(this.btnLike, { x: 44, y: 18 }, ZszzM.I.gZanRed(Session));
    const A = Attr.IntAttr.filter(({ k }) => !LEFT_OUT.includes(k));
    showContestant(this.NodeRole, RoleM.I.GetUser({ UserId, A, B: Attr.StrAttr }).d);
  }

  /** The like went through. */
  liked(): void {
    this.likes.string = String(++this.fans);
  }

  drawBadge(session: number): void {
    RedDot.add1(this.btnLike, { x: 44, y: 18 }, ZszzM.I.gZanRed(session));
  }

  openCard(): void {
    showPlayer(this.userId, 'zszz');
  }
}

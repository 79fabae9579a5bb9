import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import type { HonorCandidate } from '#types/proto';
import { POST_ICONS } from '../../fam/ids';
import { FamilyPos } from '../../ids';
import { fullName } from '../../texts';
import { HourFMM } from '../HourFMM';
import { HourFMN } from '../HourFMN';

/** A member of the honoured family who may be given a position. */
export class HnApIt extends CmpBse {
  head!: RHead;
  post!: Sprite;
  nick!: Label;
  figures!: Label;
  btnAppoint!: Node;
  appointed!: Node;
  UserId = 0;

  private pos = 0;

  uptDt(candidate: HonorCandidate, pos: number): void {
    const { UserId, Head, HeadFrame, FightValue, Territory, Pos, State } = candidate;
    this.UserId = UserId;
    this.pos = pos;
    this.head.HdOtherS(Head, HeadFrame);
    this.nick.string = fullName(candidate);
    this.figures.string = `战力 ${ConvertNum(FightValue)}　领地积分 ${Territory}`;
    this.post.node.active = Pos > 0;
    setSprite(this.post, POST_ICONS[Pos] ?? POST_ICONS[FamilyPos.member] ?? '');
    this.btnAppoint.active = State === 0;
    this.appointed.active = State !== 0;
  }

  appoint(): void {
    const pos = HourFMM.I.getOnePos(this.pos);
    if (pos > 0) HourFMN.I.c_Mandate(pos, this.UserId);
    else MsgToast.Show('授命已满');
  }
}

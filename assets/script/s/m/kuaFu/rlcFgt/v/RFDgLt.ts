import { type Label, type Node, v2 } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { RHead } from '#s/com/RHead';
import { EntrustN } from '#s/m/com/entrust/EntrustN';
import { RedDot } from '#s/m/redDot/RedDot';
import type { EntrustEntry } from '#types/proto';
import { shortName } from './words';

const KEPT_LETTERS = 6;

/** A commission on the wall. */
export class RFDgLt extends CmpBse {
  head!: Node;
  nick!: Label;
  power!: Label;
  times!: Label;
  state!: Label;
  takeBtn!: Node;

  private entrustId = 0;
  private userId = 0;

  setDt({ user, EntrustTimes, LeftTimes }: EntrustEntry, entrustId: number, badge: number, isTaken: boolean): void {
    if (!user) return;
    this.entrustId = entrustId;
    this.userId = user.UserId;
    RedDot.Add(badge, this.takeBtn, v2(44, 16));
    RHead.showOther(this.head, user.ShowHead, user.ShowHeadFrame);
    this.nick.string = shortName(user, KEPT_LETTERS);
    this.power.string = `战力 ${ConvertNum(user.Fv)}`;
    this.times.string = `委托${EntrustTimes}次(余${LeftTimes})`;
    const states = [
      { holds: user.UserId === RoleM.I.d.UserId, text: '自己的委托', color: '#0295e9' },
      { holds: isTaken, text: '已接取', color: '#12a710' },
      { holds: !LeftTimes, text: '他人接取中', color: '#ff3e40' },
    ];
    const state = states.find(({ holds }) => holds);
    this.takeBtn.active = !state;
    this.state.string = state?.text ?? '';
    if (state) this.state.node.color = state.color;
  }

  take(): void {
    EntrustN.I.wt_receive(this.entrustId, this.userId);
  }
}

import { escapeRichText, type Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import type { EntrustEntry, EntrustUser } from '#types/proto';
import { EntrustN } from '../EntrustN';
import { EntrustKind, EntrustState } from '../ids';

const confirm = (question: string, func: () => void) => MsgBox.Ask(question, func, { cross: true });

/** A player who can be asked, or a commission that runs. */
export class EntrustIt extends CmpBse {
  head!: RHead;
  who!: Label;
  power!: Label;
  state!: Label;
  askBtn!: Node;
  endBtn!: Node;

  private functionId = 0;
  private user: EntrustUser | null = null;

  upUi({ user, EntrustType, EntrustState: state }: EntrustEntry, _tab: number, functionId: number): void {
    const deed = Views.Entrust.I?.getDesc() ?? '';
    this.functionId = functionId;
    this.user = user;
    this.node.name = `player${user?.UserId}`;
    this.head.HdOtherS(user?.ShowHead ?? 0, user?.ShowHeadFrame ?? 0);
    this.who.string = user ? WorldStrFormat(user.World) + user.Nick : '';
    this.power.string = `战力 ${ConvertNum(user?.Fv ?? 0)}`;
    const isGiven = EntrustType === EntrustKind.given;
    const isRunning = state === EntrustState.running;
    const terms = isRunning ? '正在代你' : '可代你';
    this.state.string = (isGiven ? terms : '你代对方') + deed;
    this.askBtn.active = isGiven && !isRunning;
    this.endBtn.active = isRunning;
  }

  ask(): void {
    const { user } = this;
    const window = Views.Entrust.I;
    if (!user || !window) return;
    if (window.getLeftTms() < 1) MsgToast.ShowWithColor('今日委托次数不足');
    else confirm(`是否委托${escapeRichText(user.Nick)}${window.getDesc()}？`, () => window.commission(user.UserId));
  }

  end(): void {
    const { user, functionId } = this;
    if (user) confirm('是否确认终止委托？', () => EntrustN.I.wt_cancel(functionId, user.UserId));
  }
}

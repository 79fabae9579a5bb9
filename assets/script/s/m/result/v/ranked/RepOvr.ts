import { escapeRichText, type Label, type Node, type RichText } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import type { S2CBattlefieldReport } from '#types/proto';

interface Fighter {
  UserId: number | string;
  ShowHead: number;
  ShowHeadFrame: number;
  World?: string;
  Nick: string;
}

export interface Replay {
  Report: Pick<S2CBattlefieldReport, 'T' | 'WinUserId' | 'M' | 'OverRoundType'> & { S: readonly { R: number }[] };
  user1: Fighter;
  user2: Fighter;
}

/** By how the fight ended: the message, and who is named in it. */
const SENTENCES: Record<number, ((winner: string, loser: string) => [number, ...string[]]) | undefined> = {
  1: (winner) => [20241, winner, winner],
  2: (winner, loser) => [20239, winner, loser, winner],
  21: (winner, loser) => [20240, winner, loser, winner],
};

/** The end of a replayed fight: who won, in how many turns, and why. */
export class RepOvr extends CmpBse {
  static Show(replay: Replay): void {
    const callFunc = (node: Node) => node.need('', RepOvr).show(replay);
    createUi({ prefabName: 'p/com/batRst/RepOvr', parent: GmMgr.I.topUI, callFunc });
  }

  batName!: Label;
  winHead!: RHead;
  winNam!: Label;
  falHead!: RHead;
  falNam!: Label;
  round!: Label;
  /** Its parent is the sentence's box. */
  desc!: RichText;

  show({ Report: report, user1, user2 }: Replay): void {
    this.batName.string = report.T === BATTLE_TYPE.DFJJ_REPLAY ? '巅峰竞技' : '';
    this.round.string = `${Math.max(0, ...report.S.map(({ R }) => R))}/${report.M}`;
    const [winner, loser] = report.WinUserId === Number(user1.UserId) ? [user1, user2] : [user2, user1];
    showFighter(winner, this.winHead, this.winNam);
    showFighter(loser, this.falHead, this.falNam);
    const sentence = SENTENCES[report.OverRoundType]?.(
      escapeRichText(this.winNam.string),
      escapeRichText(this.falNam.string),
    );
    this.desc.string = sentence ? Config.I.getMsgC(...sentence) : '';
    (this.desc.node.parent as Node).active = this.desc.string !== '';
  }
}

function showFighter({ ShowHead, ShowHeadFrame, World, Nick }: Fighter, head: RHead, name: Label): void {
  head.HdOtherS(ShowHead, ShowHeadFrame);
  name.string = WorldStrFormat(World) + Nick;
}

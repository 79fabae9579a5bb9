/*
 * Connects the dragon vein's model with the server. Messages that arrive are handed to DragM, so
 * init has to run before an answer can reach it, and the c_ methods send what the panels ask for.
 * The lock on the fight button is shared by both directions: a challenge sets it, and a refusal
 * takes it back.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type LMXieZhan, ProtoId } from '#types/proto';
import { DragM } from './DragM';

/** The requests and news of the dragon vein. */
export class DragN extends NetBse {
  static get I(): DragN {
    return single(DragN);
  }

  override init(): void {
    const vein = DragM.I;
    const bus = E.I;
    this.hear(ProtoId.J2CSZLMInfo_ID, (info) => vein.saveLMInfo(info));
    this.hear(ProtoId.J2CSZLMStart_ID, (start) => vein.setLMStart(start));
    this.hear(ProtoId.J2CSZLMProgressInfo_ID, (news) => vein.updateProgressInfo(news));
    this.hear(ProtoId.J2CSZLMEnd_ID, (end) => vein.setLMEnd(end));
    this.hear(ProtoId.J2CSZLMEliteMonsterInfo_ID, (news) => vein.updateEliteMonster(news));
    this.hearDone(ProtoId.J2CSZLMDungeonInfo_ID, (reply) => vein.updateLmData(reply));
    this.hearDone(ProtoId.J2CSZLMResetMonster_ID, (reply) => vein.resetMonster(reply));
    // A reply with a Tag is a refusal and frees the button; without one, this handler leaves the
    // lock alone.
    this.hear(ProtoId.J2CSZLMChallenge_ID, (reply) => {
      if (reply.Tag) vein.lockBtnFight = false;
      else vein.killMonsterData(reply);
    });
    this.hear(ProtoId.J2CSZLMGuwu_ID, ({ Tag, GuwuNum }) => {
      // The count changes only on success, but the event goes out either way, so listeners can't
      // take it for a success.
      if (!Tag) vein.updateGuWuCount(GuwuNum);
      bus.onE(EId.On_SYLM_GuWuResult);
    });
  }

  c_C2JSZLMInfo = () => this.send(ProtoId.C2JSZLMInfo_ID);
  c_C2JSZLMDungeonInfo = () => this.send(ProtoId.C2JSZLMDungeonInfo_ID);

  /** The model's lock holds until the fight has begun, or the server has refused. */
  c_C2JSZLMChallenge(Id: number, xiezhan: LMXieZhan[] = []): void {
    DragM.I.lockBtnFight = true;
    const refused = () => {
      DragM.I.lockBtnFight = false;
    };
    this.ask(ProtoId.C2JSZLMChallenge_ID, { Id, xiezhan }, { refused });
  }

  c_C2SSZLMGuwu(count = 1): boolean {
    // A count of 0 or below is sent as 1.
    return this.ask(ProtoId.C2SSZLMGuwu_ID, { GuwuCount: Math.max(1, count) });
  }

  c_C2SSZLMResetMonster(MonsterId: number, count = 1): boolean {
    const request = { MonsterId, ResetCount: Math.max(1, count) };
    return this.ask(ProtoId.C2SSZLMResetMonster_ID, request);
  }
}

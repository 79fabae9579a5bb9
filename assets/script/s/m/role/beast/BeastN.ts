/*
 * Carries the beast traffic in both directions. The c-methods turn calls from the views into
 * requests that carry beast ids and slot numbers, and init subscribes to the answers. Beast data
 * that arrives is stored in BeastM, and views hear of it through events, so they read the model
 * instead of the message.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CSavageBeast } from '#types/proto';
import { BeastM } from './BeastM';

/** The beasts' messages. */
export class BeastN extends NetBse {
  static get I(): BeastN {
    return single(BeastN);
  }

  override init(): void {
    this.addE(EId.On_Login_Success, this.cBeasts);
    this.relay(ProtoId.S2CBeasts_ID, EId.On_BeastList, ({ Beasts }) => {
      for (const beast of Beasts) BeastM.I.setBeast(beast);
    });
    this.hear(ProtoId.S2CSavageBeast_ID, this.onBeast);
    // These three answers write nothing to BeastM here; each just passes its id on as an event.
    this.hearDone(ProtoId.S2CStarUpBeast_ID, ({ EquipId }) => E.I.onE(EId.On_BeastStarUp, EquipId));
    this.hearDone(ProtoId.S2CWearBeast_ID, ({ BeastId }) => E.I.onE(EId.On_BeastWear, BeastId));
    this.hearDone(ProtoId.S2CBeastStar_ID, ({ BeastId }) => E.I.onE(EId.On_BeastSelfUp, BeastId));
  }

  cBeasts(): void {
    this.send(ProtoId.C2SBeasts_ID);
  }

  cUnlock(BeastId: number): void {
    this.ask(ProtoId.C2SUnlockBeast_ID, { BeastId });
  }

  /** Lets it follow the role. */
  cWear(BeastId: number): void {
    this.ask(ProtoId.C2SWearBeast_ID, { BeastId });
  }

  cEquip(BeastId: number, Pos: number): void {
    this.ask(ProtoId.C2SWearBeastEquip_ID, { BeastId, Pos });
  }

  cOneKeyEquip(BeastId: number): void {
    this.ask(ProtoId.C2SOneKeyWearBeastEquip_ID, { BeastId });
  }

  cOKStength(BeastId: number): void {
    this.ask(ProtoId.C2SOneKeyStrengthenBeastEquip_ID, { BeastId }, { repeats: true });
  }

  /**
   * Pos counts from 1. The star is the one aimed at, not that of the pieces: three pieces of star
   * 1 go in with star 2.
   */
  cStarUp(BeastId: number, Pos: number, id1: string, id2: string, id3: string, star: number, quality: number): void {
    const request = { BeastId, Pos, id1, id2, id3, star, quality, reborn: 0 };
    this.ask(ProtoId.C2SStarUpBeastEquip_ID, request, { repeats: true });
  }

  cSkillUp(BeastId: number, SkillId: number): void {
    this.ask(ProtoId.C2SSkillLevelUp_ID, { BeastId, SkillId }, { repeats: true });
  }

  cBeastUp(BeastId: number): void {
    this.ask(ProtoId.C2SBeastStar_ID, { BeastId }, { repeats: true });
  }

  /**
   * A message with a nonzero Tag or no beast is dropped, with no event. The model is written
   * before the event, because listeners such as Beast.updateUI read from it.
   */
  private onBeast({ Tag, SavageBeast }: S2CSavageBeast): void {
    if (Tag !== 0 || !SavageBeast) return;
    BeastM.I.setBeast(SavageBeast);
    E.I.onE(EId.On_Beast, SavageBeast.BeastId);
  }
}

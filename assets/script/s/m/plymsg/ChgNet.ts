import { AudEng } from '#m/mgr/AudEng';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { applySwitches } from './switches';

/** The messages of the rename popup and of the switch panel. `SetN` hears the reply to a rename. */
export class ChgNet extends NetBse {
  static I(): ChgNet {
    return single(ChgNet);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.addE(EId.On_LobUI_Start, applySwitches);
  }

  C2SChangeNick(message: { Nick: string }): void {
    this.ask(ProtoId.C2SChangeNick_ID, message);
  }

  /** The whole word: the server may keep more in it than the switches. */
  C2SClientSwitch(Value: number): void {
    RoleM.I.d.ClientSwitch = Value;
    this.send(ProtoId.C2SClientSwitch_ID, { Value });
    applySwitches();
    const sound = AudEng.I;
    const wasSilent = sound.isSoundOpen !== 1;
    sound.setSwitch(Value);
    sound.turnBgMusic(sound.isSoundOpen === 1);
    if (wasSilent && sound.isSoundOpen === 1) sound.playBgMusic(sound.curBgIndex);
    E.I.onE(EId.On_Musice_State);
  }
}

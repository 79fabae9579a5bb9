import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { lasting } from '#m/uts/single';

/** The entrance gate: tells the features when both the role's data and the first map are in. */
export class LoginPacketModel {
  static get I(): LoginPacketModel {
    return lasting(LoginPacketModel);
  }

  /** Never cleared, not even by a soft restart. */
  readonly packetState = { S2CRoleInfo_ID: false, Config: false, S2CChangeMap_ID: false };

  init(): void {
    E.I.addE(EId.On_Login_Return_RoleInfo, () => this.arrive('S2CRoleInfo_ID'), this);
    E.I.addE(EId.On_Config_init, () => this.arrive('Config'), this);
    E.I.addE(EId.On_MAP_DATA_COMPLETE, () => this.arrive('S2CChangeMap_ID'), this);
  }

  checkEntranceOpenEnable(): void {
    if (this.packetState.S2CChangeMap_ID && this.packetState.S2CRoleInfo_ID) E.I.onE(EId.On_LoginCheck_EntranceOpen);
  }

  private arrive(flag: keyof LoginPacketModel['packetState']): void {
    if (this.packetState[flag]) return;
    this.packetState[flag] = true;
    this.checkEntranceOpenEnable();
  }
}

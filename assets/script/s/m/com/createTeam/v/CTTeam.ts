import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { CTeamM, type SlotMember } from '../CTeamM';

export interface ClearedStage {
  FirstTeam: {
    Users: readonly { TeamRole: number; User: (Omit<SlotMember, 'FightValue'> & { Fv: number }) | null }[];
    PassTime: number | string;
  } | null;
  IllusionType: number;
  ChapterId: number;
  CheckPointId: number;
}

const LEADER = 1;

/** The team that was the first to clear a stage. */
export class CTTeam extends WinSm<WinFS1> {
  static Show(stage: ClearedStage): void {
    UIMgr.I.showWinFSmall1<CTTeam>({ prefabName: 'p/m/com/createTeam/CTTeam', title: '首通队伍' }, stage);
  }

  slots: Node[] = [];
  stageName!: Label;
  passed!: Label;

  override onShow([{ FirstTeam, IllusionType, ChapterId, CheckPointId }]: [ClearedStage]): void {
    const users = FirstTeam?.Users ?? [];
    for (const [seat, slot] of this.slots.entries()) {
      const user = users[seat]?.User;
      slot.active = Boolean(user);
      CTeamM.I.uptTM(slot, user && { ...user, FightValue: user.Fv });
    }
    const kind = Config.I.Cfg_IllusionType[IllusionType]?.Name ?? '';
    if (users.some(({ TeamRole }) => TeamRole === LEADER))
      this.stageName.string = `${kind} ${ChapterId}-${CheckPointId}`;
    this.passed.string = String(FirstTeam?.PassTime ?? '');
  }
}

/** Automatic stage fights rest while the role is busy elsewhere, and go on afterwards if they ran before. */
import { CommSwitch } from '#m/cfg/ComCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Tool } from '#m/uts/Tool';
import { isInScene } from '#s/com/fights/takenUp';
import { SetM } from '#s/m/set/SetM';
import { ProtoId } from '#types/proto';
import { GKM } from './GKM';

/** The role's switches keep it, since a dropped line, a reload or another device may come first. */
function noteRest(isResting: boolean): void {
  const { d } = RoleM.I;
  const Value = Tool.I.getNumber4Status(CommSwitch.StageRests, isResting, d.ClientSwitch);
  if (Value === d.ClientSwitch) return;
  d.ClientSwitch = Value;
  NetMgr.I.sendMessage(ProtoId.C2SClientSwitch_ID, { Value });
}

export function restStage(): void {
  if (RoleM.I.d.AutoStage !== 1) return;
  noteRest(true);
  switchTo(0);
}

/** Call it when one of the things that they rest for is over. Another may still go on. */
export function resumeStage(): void {
  // A lost line would swallow the switch: they go on after the next login.
  if (!Tool.I.getStatus4Binary(CommSwitch.StageRests, RoleM.I.d.ClientSwitch) || !NetMgr.I.isOpen) return;
  const isHosted = SetM.I.AutoHelperState && !SetM.I.hostingWaits;
  if (isInScene() || isHosted || GKM.I.getLimitCan(GKM.I.getCurrStage()?.Last)) return;
  endRest();
  switchTo(1);
}

/** They have been switched otherwise meanwhile, and stay so. */
export const endRest = (): void => noteRest(false);

function switchTo(State: number): void {
  RoleM.I.d.AutoStage = State;
  NetMgr.I.sendMessage(ProtoId.C2SAutoStage_ID, { State });
  E.I.onE(EId.On_CancelYemailAutoFight, false);
}

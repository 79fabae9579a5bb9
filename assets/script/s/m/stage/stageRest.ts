/** Automatic stage fights rest while the role is busy elsewhere, and go on afterwards if they ran before. */
import { ownStorage } from '#m/mgr/ownStorage';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { isInScene } from '#s/com/fights/takenUp';
import { SetM } from '#s/m/set/SetM';
import { ProtoId } from '#types/proto';
import { GKM } from './GKM';

/** In the browser, since a dropped line or a reload may come first. */
const RESTING = 'stageRests';

export function restStage(): void {
  if (RoleM.I.d.AutoStage !== 1) return;
  ownStorage.set(RESTING, true);
  switchTo(0);
}

/** Call it when one of the things that they rest for is over. Another may still go on. */
export function resumeStage(): void {
  // A lost line would swallow the switch: they go on after the next login.
  if (!ownStorage.get(RESTING) || !NetMgr.I.isOpen) return;
  if (isInScene() || SetM.I.AutoHelperState || GKM.I.getLimitCan(GKM.I.getCurrStage()?.Last)) return;
  endRest();
  switchTo(1);
}

/** They have been switched otherwise meanwhile, and stay so. */
export const endRest = (): void => ownStorage.remove(RESTING);

function switchTo(State: number): void {
  RoleM.I.d.AutoStage = State;
  NetMgr.I.sendMessage(ProtoId.C2SAutoStage_ID, { State });
  E.I.onE(EId.On_CancelYemailAutoFight, false);
}

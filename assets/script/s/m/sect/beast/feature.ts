import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ActComM } from '#s/com/actCom/ActComM';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import type { S2CBattlefieldReport } from '#types/proto';
import { SectFn } from '../ids';
import { SectM } from '../SectM';
import { SectN } from '../SectN';
import { TRIAL_ACT } from './ids';

function trialCalls(): boolean {
  const model = SectM.I;
  const isOpen = model.isMember && OpenLmtM.isOpen(SectFn.trial) && ActComM.I.getRunningAct(TRIAL_ACT);
  return (
    Boolean(isOpen) && !model.trial.testFightF && RoleM.I.d.SectGodAnimalChallenge < model.trial.getSSFreshData().length
  );
}

function noteDefeat(win: number, { T }: S2CBattlefieldReport): void {
  if (T !== BATTLE_TYPE.godTest || win > 0) return;
  SectM.I.trial.testFightF = true;
  E.I.onE(EId.On_Sect_CheckRed);
}

/** God beast and its trial. */
export default {
  models() {
    ActComM.I.timed.push(TRIAL_ACT);
    sceneExits[OwnExit.SectActivity] = () => SectN.I.cOutAct();
    // A lost fight silences the badges for that trial only.
    const forgetDefeat = () => (SectM.I.trial.testFightF &&= Boolean(ActComM.I.getRunningAct(TRIAL_ACT)));
    E.I.addE(EId.On_ActTime_Change, forgetDefeat, SectM.I);
    E.I.addE(EId.On_FIGHT_REAL_END, noteDefeat, SectM.I);
  },
  badges() {
    const on = [
      EId.On_ActTime_Change,
      EId.On_Sect_CheckRed,
      EId.On_SectInfo,
      RoleM.I.getAttrEId('SectGodAnimalChallenge'),
    ];
    return [
      { id: RId.Sign_SS_SL, parent: RId.Sect_SceneSS, when: trialCalls, on },
      { id: RId.Sect_HallFire, parent: RId.Sect_SignHall, when: trialCalls, on },
    ];
  },
} satisfies Feature;

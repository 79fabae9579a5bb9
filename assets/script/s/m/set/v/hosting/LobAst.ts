import type { Node } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { mapSocket } from '#m/ui/mapCover';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { SceQut } from '#s/com/SceQut';
import { TeamN } from '#s/m/fuBen/team/TeamN';
import { LobDf } from '#s/m/main/LobDf';
import { GameRunTime } from '#s/reg/GameRunTime';
import { loopOn } from '#s/uts/loopingSheet';
import type { GamAstTask } from '#types/proto';
import { HostingAnswer, SetM } from '../../SetM';
import { SetN } from '../../SetN';
import { GamAuLog } from './GamAuLog';
import { HOSTED, HOSTED_STEPS } from './hostedSteps';

const ENTER_AFTER_MS = 1000;

const isInExploration = () => mapSocket.state().inMJTX;

/** The hosting overlay. While hosting runs it masks the scenes and carries out each step that the server sends. */
export class LobAst extends CmpBse {
  /** The overlay missed the first reply, so an empty start request makes the server say it again. */
  static Show(): void {
    const layer = GmMgr.I.LobAst;
    if (layer.getChildByName('LobAst')) return;
    UIMgr.I.showPrefab('p/m/main/LobAst', layer, () => SetM.I.AutoHelperState && SetN.I.s_StartHelper([]));
  }

  body!: Node;
  ani!: Node;

  /** The kind of tower that hosting entered last. */
  _curType = 0;
  private isExploring = false;

  override onLoad(): void {
    this.addE(EId.On_SetStopHelper, this.setStopHelper);
    // The connection is gone by then, and the server stops by itself.
    this.addEach([EId.On_Net_Lost, EId.On_Game_Stop, EId.On_StopHelper], this.StopHelper);
    this.addE(EId.On_GetHelperNext, this.gameNext);
    this.addE(EId.On_StartHelper, this.StartHelper);
    this.addE(EId.On_S2CTeamInstanceMatching, (match) => SetM.I.AutoHelperState && Views.TMatch.Show(match));
    this.addE(EId.On_YJFB_Enter, this.enterExploration);
    this.body.active = false;
  }

  askToStop(): void {
    SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.StopHelper());
  }

  openLog(): void {
    GamAuLog.Show();
  }

  private StartHelper(): void {
    this.body.active = true;
    loopOn(this.ani, 'e/set/ui_8184');
    SetM.I.showAutoMask(SceneBattle.instance?.node.parent, true);
  }

  private StopHelper(): void {
    SetM.I.showAutoMask(SceneBattle.instance?.node.parent, false);
    SetM.I.showAutoMask(GmMgr.I.mapMJ, false);
    this.body.active = false;
    SetM.I.AutoHelperState = false;
  }

  private setStopHelper(): void {
    if (!SetM.I.AutoHelperState) return;
    SetN.I.s_stopHelper();
    this.StopHelper();
  }

  private gameNext(task: GamAstTask | null): void {
    if (!task) {
      console.log('数据有误，提前结束');
      return;
    }
    if (!MapCfg.I.currentMap || !SetM.I.AutoHelperState || isKeptByFight()) return;
    if (Now() > RoleM.I.d.Guard) {
      MsgToast.Show('精灵过期，请续费');
      this.setStopHelper();
    } else this.carryOut(task.FuncId, task.CfgParam);
  }

  private carryOut(functionId: number, params: number[]): void {
    const step = HOSTED_STEPS[functionId];
    const here = MapCfg.I.currentMap?.InstanceType;
    if (!step) {
      if (here !== MapType.Default || isInExploration()) E.I.onE(EId.On_AutoGameBackMap);
      if (functionId === HOSTED.team) TeamN.I.C2STeamInstanceMatching(params[0]);
      return;
    }
    const isTower = functionId === HOSTED.tower;
    if (
      functionId === HOSTED.exploration
        ? isInExploration()
        : here === step.map && (!isTower || params[0] === this._curType)
    ) {
      step.whenThere?.();
      return;
    }
    if (isTower) this._curType = params[0];
    SceQut.quitMap();
    step.prepare?.(params);
    this.after(ENTER_AFTER_MS, () => {
      if (!SetM.I.AutoHelperState) return;
      this.isExploring = functionId === HOSTED.exploration;
      step.enter(params);
    });
  }

  private enterExploration({ FuBenId, GuanQiaId }: { FuBenId: number; GuanQiaId: number }): void {
    if (!this.isExploring) return;
    this.isExploring = false;
    LobDf.I?.sAutoFight(0);
    GameRunTime.I.ClearAll();
    Views.MJMap.Show(FuBenId, GuanQiaId);
  }
}

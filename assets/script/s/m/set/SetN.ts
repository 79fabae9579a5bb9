/*
 * Sends the requests for settings, renaming and hosting, and handles their answers. Handlers
 * registered in init update SetM where its state is concerned and pass the news on as events, so
 * that views need not know the messages. Whether hosting is on is kept in SetM; the start and stop
 * answers change it here, not the requests.
 */
import { RoleMD } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';
import { Sound } from './ids';
import { SetM } from './SetM';

/** The messages of the settings, of renaming and of hosting. */
export class SetN extends NetBse {
  static get I(): SetN {
    return single(SetN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CChangeNick_ID, this.onRenamed);
    this.relay(ProtoId.S2CCreateRoleTask_ID, EId.On_CreateRole_Suc);
    this.hear(ProtoId.S2CGetHelperCfg_ID, this.onChoices);
    this.hear(ProtoId.S2CStartHelper_ID, this.onStarted);
    this.hearDone(ProtoId.S2CStopHelper_ID, this.onStopped);
    this.hearDone(ProtoId.S2CGetHelperNext_ID, ({ Cfg }) => bus.onE(EId.On_GetHelperNext, Cfg));
    this.hearDone(ProtoId.S2CGetHelperLog_ID, (log) => bus.onE(EId.On_GetHelperLog, log.HelperLog));
    this.hear(ProtoId.S2CHelperTips_ID, this.onTips);
    this.addE(EId.On_Change_Music_State, this.ChangeMusicState);
  }

  ChgNik(Nick: string, sex: number): void {
    this.ask(ProtoId.C2SChangeNick_ID, { Nick, RoleId: sex });
  }

  /** The naming step of a new role. */
  C2SCreateRoleTask(Nick: string, sex: number): void {
    this.ask(ProtoId.C2SCreateRoleTask_ID, { Nick, RoleId: sex });
  }

  /** Stores a setting. It comes back as a role attribute. */
  C2SSetAttrInt(AttrId: number, AttrVal: number): void {
    this.send(ProtoId.C2SSetAttrInt_ID, { AttrId, AttrVal });
  }

  ChangeMusicState(off = false): void {
    // The event may come without an argument, which counts as sound on.
    this.C2SSetAttrInt(RoleMD.AttrType.SheZhi_Sound, off ? Sound.off : Sound.on);
  }

  s_GetHelperCfg(): void {
    this.send(ProtoId.C2SGetHelperCfg_ID);
  }

  s_StartHelper(Cfg: msg.GamAstTask[]): void {
    this.send(ProtoId.C2SStartHelper_ID, { Cfg });
  }

  s_stopHelper(): void {
    this.send(ProtoId.C2SStopHelper_ID);
  }

  s_getHelperNext(): void {
    this.send(ProtoId.C2SGetHelperNext_ID);
  }

  /** For the end of any activity: lets hosting go on, if it runs. */
  s_helpNext(): void {
    // Callers need not check for hosting themselves: while it is off, nothing is sent.
    if (SetM.I.AutoHelperState) this.s_getHelperNext();
  }

  s_getHelperLog(): void {
    this.send(ProtoId.C2SGetHelperLog_ID);
  }

  private onRenamed(): void {
    // The toast and the closing happen only while the renaming window is open; the event goes out
    // in either case.
    if (Views.ChaNam.I) {
      MsgToast.Show('修改成功');
      Views.ChaNam.I.colse();
    }
    E.I.onE(EId.On_Change_NameAndeSex);
  }

  private onChoices({ Cfg }: msg.S2CGetHelperCfg): void {
    // The choices are stored before the event, so listeners can already read them from the model.
    // An empty list leaves the model as it was.
    SetM.I.tasks.setSevGamAstcfg(Cfg);
    E.I.onE(EId.On_GetHelperCfg, Cfg);
  }

  private onStarted({ Tag }: msg.S2CStartHelper): void {
    const panel = Views.GamAst.I;
    if (panel) panel._startState = true;
    // A nonzero tag is shown as a message and ends the handling: hosting is not marked as on, the
    // lobby view stays closed and no start event is sent.
    if (Tag) {
      MsgToast.ShowMsgS(Tag);
      return;
    }
    // Set before the view and the event, because code such as showAutoMask does nothing while this
    // is false.
    SetM.I.AutoHelperState = true;
    Views.LobAst.Show();
    E.I.onE(EId.On_StartHelper);
  }

  private onStopped(): void {
    // The event must come first: showAutoMask returns early once the state is false, so a listener
    // could no longer hide its mask through it.
    E.I.onE(EId.On_StopHelper);
    SetM.I.AutoHelperState = false;
  }

  private onTips(tips: msg.S2CHelperTips): void {
    E.I.onE(EId.On_HelperTips);
    // May ask the player to leave the team, and on consent sends the start request again with the
    // chosen tasks.
    SetM.I.setHelpTips(tips);
  }
}

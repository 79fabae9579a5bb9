import { type Label, type Node, type Slider, stage } from '#engine';
import { FrameConfig } from '#m/cfg/ComCfg';
import { AgreementKind, LoginXieyi } from '#m/login/LoginXieyi';
import { AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { RoleMD } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { copyPaste } from '#m/uts/device';
import type { RHead } from '#s/com/RHead';
import { BLOCK_SWITCHES, Sound } from '../ids';
import { PortraitSkin, SetM } from '../SetM';
import { SetN } from '../SetN';
import { isTicked, tick } from './ticks';

const { AttrType } = RoleMD;
const PERCENT = 100;
/** A slider's position times a hundred may fall a hair short of the whole number that it was set from. */
const ROUNDING = 1e-6;

/** The settings page. Switches go to the server at once, the volumes when the window closes. */
export class SetPage extends CmpBse {
  head!: RHead;
  RoleName!: Label;
  ServerID!: Label;
  RoleID!: Label;
  SprOn!: Node;
  SprOFF!: Node;
  Bgslider!: Slider;
  Efslider!: Slider;
  SprOnS!: Node;
  SprOFFS!: Node;
  togFrame30!: Node;
  togFrame60!: Node;
  /** In the order of `BLOCK_SWITCHES`. */
  blocks: Node[] = [];
  tVer!: Label;

  override onLoad(): void {
    for (const [index, box] of this.blocks.entries())
      UIMgr.I.clkWith(AudioEffectUri.effect45, box, () => this.flipBlock(index), this);
    this.addEach([EId.On_RoleAttr_Change, EId.On_Change_NameAndeSex], this.SetInfoS);
    this.tVer.string = `版本号：${Game.I.version}`;
    this.showSound(RoleM.I.d.SheZhi_Sound !== Sound.off);
    this.SetInfoS();
  }

  override onDestroy(): void {
    // A window that goes with the whole game has nobody to tell.
    if (!GmMgr.current?.node.isValid) return;
    this.storeVolumes();
    SetN.I.ChangeMusicState(this.SprOFF.active);
  }

  SetInfoS(): void {
    const { d, userID, UserSkinMap } = RoleM.I;
    const frame = SetM.I.gtUsed(PortraitSkin.HeadFrame);
    const isFaulty = frame && !UserSkinMap[frame.Id];
    if (isFaulty && this.node.activeInHierarchy) MsgToast.Show('服务端数据错误，没有默认数据或者没有使用的数据');
    this.head.draw();
    this.RoleName.string = d.Nick;
    this.ServerID.string = d.AreaName;
    this.RoleID.string = String(userID);
    this.showLowPerformance(d.LowPerformanceMode === 1);
    this.showFrameRate(stage.frameRate);
    for (const [index, [, attribute]] of BLOCK_SWITCHES.entries()) tick(this.blocks[index], d[attribute] === 1);
  }

  flipSound(): void {
    const off = this.SprOn.active;
    this.storeVolumes();
    SetN.I.ChangeMusicState(off);
    this.SprOn.active = !off;
    this.SprOFF.active = off;
    if (!off) this.showSound(true);
  }

  slideMusic(): void {
    if (this.SprOn.active) E.I.onE(EId.On_BGMusic_Change, this.Bgslider.progress);
  }

  slideEffects(): void {
    if (this.SprOn.active) E.I.onE(EId.On_EffectMusic_Change, this.Efslider.progress);
  }

  flipLowPerformance(): void {
    const on = !this.SprOnS.active;
    this.showLowPerformance(on);
    SetN.I.C2SSetAttrInt(AttrType.LowPerformanceMode, Number(on));
    SetM.I.allClose(on);
    this.setFrameRate(on ? FrameConfig.FrameRate : FrameConfig.FrameRateFast);
    if (!on) RoleM.I.d.LowPerformanceMode = 0;
  }

  slowFrames(): void {
    this.setFrameRate(FrameConfig.FrameRate);
  }

  fastFrames(): void {
    this.setFrameRate(FrameConfig.FrameRateFast);
  }

  setFrameRate(rate: typeof FrameConfig.FrameRate | typeof FrameConfig.FrameRateFast): void {
    this.showFrameRate(rate);
    if (rate === stage.frameRate) return;
    stage.frameRate = rate;
    SetN.I.C2SSetAttrInt(AttrType.FrameRate, rate === FrameConfig.FrameRate ? 1 : 2);
  }

  async copyId(): Promise<void> {
    MsgToast.Show((await copyPaste(this.RoleID.string)) ? '复制成功' : '复制失败');
  }

  rename(): void {
    Views.ChgNam.Show();
  }

  changeSex(): void {
    Views.ChaNam.Show();
  }

  openAssistant(): void {
    Views.GamAst.Show();
  }

  openSwitches(): void {
    Views.SetUI.Show();
  }

  openPrivacy(): void {
    LoginXieyi.showInGame(AgreementKind.privacy);
  }

  exit(): void {
    MsgBox.Ask('是否退出游戏？', () => Game.I.exitGame(), { cross: true });
  }

  private flipBlock(index: number): void {
    const hides = !isTicked(this.blocks[index]);
    tick(this.blocks[index], hides);
    SetN.I.C2SSetAttrInt(AttrType[BLOCK_SWITCHES[index][1]], Number(hides));
  }

  /** While the sound is off the sliders count for nothing. */
  private storeVolumes(): void {
    const { SheZhi_BeiJingYinYue: music, SheZhi_YinXiao: effects } = RoleM.I.d;
    const volume = (slider: Slider, stored: number) =>
      this.SprOFF.active ? stored : Math.trunc(PERCENT * slider.progress + ROUNDING);
    SetN.I.C2SSetAttrInt(AttrType.SheZhi_BeiJingYinYue, volume(this.Bgslider, music));
    SetN.I.C2SSetAttrInt(AttrType.SheZhi_YinXiao, volume(this.Efslider, effects));
  }

  private showSound(on: boolean): void {
    this.SprOn.active = on;
    this.SprOFF.active = !on;
    this.Bgslider.progress = RoleM.I.d.SheZhi_BeiJingYinYue / PERCENT;
    this.Efslider.progress = RoleM.I.d.SheZhi_YinXiao / PERCENT;
  }

  private showLowPerformance(on: boolean): void {
    this.SprOnS.active = on;
    this.SprOFFS.active = !on;
  }

  private showFrameRate(rate: number): void {
    tick(this.togFrame30, rate === FrameConfig.FrameRate);
    tick(this.togFrame60, rate === FrameConfig.FrameRateFast);
  }
}

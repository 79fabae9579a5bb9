import { instantiate, type Node, type Prefab } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { mustLoad } from '#m/lgn/mustLoad';
import { BUTTON_SHIMMER } from '#m/login/newRole';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { storage } from '#m/uts/storage';
import { TaskQueue } from '#m/uts/TaskQueue';
import { ProtoId } from '#types/proto';

const SHOW_AFTER_MS = 2000;
const STORY_PAUSE_MS = 1000;
/** The taps wait for the button's shimmer, but not for one that never comes. */
const TAPS_AT_LATEST_MS = 2000;

/** The welcome popup of a first-time player. */
export class Welcom extends CmpBse {
  static override readonly nodeNames = ['SpriteBg1', 'BtnGo'];

  /** Shows the popup in a moment, or after the tower guide where the platform wants that first. */
  static arrange(): void {
    // Held on to, so that a restart meanwhile calls the popup off.
    const { tipsUI, guideUI } = GmMgr.I;
    const show = () => mustLoad.prefab('p/m/welcom/Welcom', tipsUI, (prefab) => Welcom.open(prefab, tipsUI));
    if (storage.get('open_pata_guide') !== '1') {
      TaskQueue.I.setTimeout(show, SHOW_AFTER_MS);
      return;
    }
    const playGuide = (prefab: Prefab) => {
      Report.I.SendDelay(ReportEnum.PataGuideLoadSucc);
      const node = instantiate(prefab);
      guideUI.addChild(node);
      E.I.onE(EId.On_PataGuide_Shown, node, show);
    };
    ResMgr.I.getPrefab('p/m/pata/PataGuide', playGuide, guideUI, undefined, () => {
      Report.I.SendDelay(ReportEnum.PataGuideLoadFail);
      show();
    });
  }

  private static open(prefab: Prefab, layer: Node): void {
    Report.I.SendDelay(ReportEnum.EnterPopup);
    const node = instantiate(prefab);
    layer.addChild(node);
    if (RoleM.I.d.NewStory) return;
    node.active = false;
    TaskQueue.I.setTimeout(() => {
      if (node.isValid) node.active = true;
    }, STORY_PAUSE_MS);
  }

  private takesTaps = false;

  override onLoad(): void {
    const addShimmer = (shimmer: Node) => {
      this.node.need('BtnGo').addChild(shimmer);
      this.bindTaps();
    };
    AiaCfg.I.createAnimaForSheet(BUTTON_SHIMMER, addShimmer, this, 'loop');
    this.after(TAPS_AT_LATEST_MS, () => this.bindTaps());
  }

  private bindTaps(): void {
    if (this.takesTaps) return;
    this.takesTaps = true;
    for (const name of Welcom.nodeNames) UIMgr.I.clk(this.node.need(name), this.setOut, this);
  }

  private setOut(): void {
    NetMgr.I.sendMessage(ProtoId.C2SWelcome_ID);
    Report.I.SendDelay(ReportEnum.EnterPopupButton);
    this.node.destroy();
    E.I.onE(EId.On_WelComeClose);
    E.I.onE(EId.On_MOVE_END);
  }
}

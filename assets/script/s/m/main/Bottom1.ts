import { act, type Label, type Node, type ProgressBar } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { AudioEffectUri } from '#m/mgr/AudEng';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { CLICK_SOUND } from '#m/ui/Taps';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { checkAttrsChange } from '#m/uts/records';
import { XinMark } from '#s/com/XinMark';
import { hangBadge } from '#s/m/activy/hangBadge';
import { ForgeFn } from '#s/m/eqpDev/ids';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RoleFn } from '#s/m/role/ids';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { openFunction, showMainView } from './doors';
import { FUNCTION, LobbySlot } from './functionIds';
import type { MrePan } from './MrePan';
import { CORNER_MARK_AT, MORE_ENTRIES } from './moreEntries';

const GROW_SECONDS = 0.4;
const TURN_SECONDS = 0.2;
const GUIDE_AFTER_MS = 250;
const MORE_PANEL = 9;
/** By the guide's function. */
const GUIDED_ENTRIES: Record<number, [entry: string, tips: string] | undefined> = {
  24: ['btn_XianLv', '天仙'],
  12101: ['btn_HdBook', '图鉴'],
  11120: ['btn_XianYuan', '仙缘'],
};

/** The menu at the foot of the main screen, with the experience bar and the fold-out panel of further features. */
export class Bottom1 extends CmpBse {
  declare static readonly I: Bottom1 | null;

  /** The domain and the demon gate have their own controls in its place. */
  static get isWanted(): boolean {
    return !ShenYM.I.isShow && !YMBatM.I.isFbing;
  }

  static Show(): void {
    showMainView('p/m/main/Bottom1', GmMgr.I.bottomUI);
  }

  btn_XiuXian!: Node;
  btn_MainRole!: Node;
  btn_Pet!: Node;
  btn_Grade!: Node;
  btn_Forge!: Node;
  btn_more!: Node;
  btn_Sect!: Node;
  bottomNode!: Node;
  bottom!: Node;
  expBar!: ProgressBar;
  explbl!: Label;
  zhuZhanMore!: Node;
  nodeClose!: Node;
  morePanel!: MrePan;

  /** The door scene of the realm, or of the sect, has been asked for and has not started yet. */
  isRealm = false;
  isSect = false;
  /** The panel that the bar shows; 0 for none. */
  lastType = 0;

  override start(): void {
    DragonBall.I.AddOne(DragonBallId.BottomUI, true);
    // A login may lead straight back into the domain.
    if (ShenYM.I.isShow) GmMgr.I.bottomUI.active = false;
    this.addE(EId.On_RoleAttr_Change, this.uInfo);
    this.addEach([EId.On_ResolutionChange, EId.On_Role_Exp_Change], this.setExpBar);
    if (!OpenLmtM.isOpen(FUNCTION.mountBond)) this.addE(EId.On_RoleAttr_Change1, this.vipLvUp);
    this.bindTaps();
    this.zhuZhanMore.active = false;
    this.morePanel.close = () => this.refMre(false);
    this.uInfo(RoleM.I.d);
    this.initRedDot();
    this.glow(this.btn_XiuXian, 'e/main/bottom/ui_6565', 5, 52);
    this.glow(this.btn_Sect, 'e/main/bottom/ui_6566', -5, 50);
  }

  override initRedDot(): void {
    RedDot.Add(RId.XX_Rm_Icon, this.btn_XiuXian, { x: 40, y: 80 });
    RedDot.Add(RId.Role, this.btn_MainRole, { x: 40, y: 75 });
    RedDot.Add(RId.Equip_Forge_Btn, this.btn_Forge, { x: 26, y: 75 });
    RedDot.Add(RId.PET2, this.btn_Pet, { x: 40, y: 75 });
    RedDot.Add(RId.Grade_Btn, this.btn_Grade, { x: 26, y: 75 });
    for (const { badge } of MORE_ENTRIES) hangBadge(badge, RId.ZHUZHAN);
    RedDot.Add(RId.ZHUZHAN, this.btn_more, { x: 21, y: 75 });
    RedDot.Add(RId.Sect_SectIcon, this.btn_Sect, { x: 40, y: 85 });
    XinMark.A(this.btn_Pet, [51701], FUNCTION.pet, CORNER_MARK_AT);
    XinMark.A(this.btn_Grade, [51001, 51301, 51101, 51601], FUNCTION.grade, CORNER_MARK_AT);
    XinMark.A(this.btn_more, [51201, 51401, 51501, 51801, 51901], 11162, CORNER_MARK_AT);
  }

  /** Opens or closes the more panel. */
  refMre(show: boolean): void {
    const panel = this.zhuZhanMore;
    const mayChange = this.clearPanel(MORE_PANEL, panel.active);
    if (mayChange) {
      panel.active = show;
      this.lastType = show ? MORE_PANEL : 0;
    }
    if (mayChange && show) {
      panel.stopAllActions();
      panel.setScale(0);
      panel.runAction(act.scaleTo(GROW_SECONDS, 1, 'backOut'));
    }
    if (mayChange || !show) this.turnArrow(show ? 90 : 0);
    if (!show) {
      panel.getChildByName('GuideUI')?.destroy();
      return;
    }
    E.I.onE(EId.On_CloseChatUI);
    this.after(GUIDE_AFTER_MS, () => {
      const guide = GuideM.I;
      if (guide.Doing && !guide.getTaskS()) E.I.onE(EId.On_XSYD, this.Do());
    });
  }

  /** What the novice guide points at inside the more panel. */
  Do(): GA[] {
    const functionId = GuideM.I.funcId;
    const guided = GUIDED_ENTRIES[functionId];
    return guided ? [{ Node: this.morePanel.getBtn(functionId, guided[0]), type: 1, tips: guided[1], direct: 4 }] : [];
  }

  private bindTaps(): void {
    const on = (button: Node, sound: number, open: () => void) => UIMgr.I.clkWith(sound, button, open, this);
    on(this.btn_XiuXian, AudioEffectUri.effect43, this.RealmShow);
    on(this.btn_MainRole, AudioEffectUri.effect44, () => this.jump(RoleFn.window, LobbySlot.role));
    on(this.btn_Pet, CLICK_SOUND, () => this.jump(FUNCTION.pet, LobbySlot.pet));
    on(this.btn_Grade, AudioEffectUri.effect41, this.gradeShow);
    on(this.btn_Forge, AudioEffectUri.effect39, () => this.jump(ForgeFn.forge, LobbySlot.forge));
    on(this.btn_more, AudioEffectUri.effect40, this.ZhuZhanShow);
    on(this.btn_Sect, CLICK_SOUND, this.SectShow);
    on(this.nodeClose, AudioEffectUri.effect20, () => this.refMre(false));
  }

  private RealmShow(): void {
    this.isRealm = this.jump(FUNCTION.realm, LobbySlot.realm) && RoleM.I.d.RealmLevel === 0;
  }

  private SectShow(): void {
    this.isSect = this.jump(FUNCTION.sect, LobbySlot.sect);
  }

  private gradeShow(): void {
    this.leaveFor(LobbySlot.grade);
    openFunction(FUNCTION.grade, UI_PH.Grade, 0);
  }

  private ZhuZhanShow(): void {
    E.I.onE(EId.On_MainCity_BottomClick, LobbySlot.more);
    this.refMre(!this.zhuZhanMore.active);
  }

  private jump(functionId: number, slot: LobbySlot): boolean {
    this.leaveFor(slot);
    return Link.I.enter(functionId);
  }

  private leaveFor(slot: LobbySlot): void {
    this.refMre(false);
    E.I.onE(EId.On_MainCity_BottomClick, slot);
  }

  /** A panel may always close, but opens only over no other. */
  private clearPanel(panel: number, wasShown: boolean): boolean {
    return wasShown || this.lastType === 0 || this.lastType === panel;
  }

  private turnArrow(angle: number): void {
    const arrow = this.btn_more.need('s');
    arrow.stopAllActions();
    arrow.runAction(act.rotateTo(TURN_SECONDS, angle));
  }

  private glow(button: Node, sheet: string, x: number, y: number): void {
    AiaCfg.I.showEffect(sheet, button.need('ani'), 'loop', (effect) => effect.setPosition(x, y));
  }

  private uInfo(changed: Partial<RoleAttrs>): void {
    if (checkAttrsChange(changed, ['Level', 'VipLevel'])) this.setExpBar();
  }

  private setExpBar(): void {
    const { Exp } = RoleM.I.d;
    const needed = Config.I.Cfg_RoleLevel_Data[RoleM.I.getLevel()]?.Exp;
    this.expBar.progress = needed ? Math.min(1, Exp / needed) : 1;
    this.explbl.string = `经验 ${ConvertNum(Exp)}${needed ? `/${ConvertNum(needed)}` : ''}`;
  }

  /** The mount bond opens with a VIP level; its badge lies under the advancement button. */
  private vipLvUp(): void {
    if (!OpenLmtM.isOpen(FUNCTION.mountBond)) return;
    E.I.remE(EId.On_RoleAttr_Change1, this.vipLvUp, this);
    RDM.I.Check(EId.On_RoleAttr_Change1);
  }
}

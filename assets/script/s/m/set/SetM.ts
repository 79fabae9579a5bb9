import { DESIGN_SIZE, isValid, Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { autoDraw } from '#m/cmp/autoDraw';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { BagM } from '#s/m/bag/BagM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { DrmLndM } from '#s/m/kuaFu/drmLnd/DrmLndM';
import { DrmLndN } from '#s/m/kuaFu/drmLnd/DrmLndN';
import type { S2CHelperTips } from '#types/proto';
import { attrIdsOf, type BlockGroup, DisplayBlocks, FOLLOWER_BLOCKS, OTHERS_BLOCKS } from './DisplayBlocks';
import { HostingTasks } from './HostingTasks';
import { PortraitSkin } from './PortraitSkin';
import { SetN } from './SetN';

export { PortraitSkin };

/** The answer of `stopAutoHelper`. The caller goes on unless it is `Declined`. */
export enum HostingAnswer {
  WasOff = 0,
  Stopping = 1,
  Declined = 2,
}

type SkinRow = Row<'Cfg_Skin_Data'>;

const MASK = 'autoGameMask';
const STRETCH_BOTH_WAYS = 999;
const IN_A_TEAM = 1;
const WALK_AGAIN_MS = 3000;
const STARS = 5;
/** Each round of five stars lights the next picture over the one before. */
const STAR_ROUNDS = ['star1', 'img_star1', 'img_star2', 'img_star3', 'img_star4', 'img_star5', 'star2', 'img_star7'];

function ask(text: string, onYes: () => void, onNo: () => void): void {
  MsgBox.Ask(text, onYes, { cross: true, btnCancel: { func: onNo }, btnClose: { func: onNo } });
}

/** The settings and hosting (托管), in which the server walks the role through the day's activities. */
export class SetM extends ModBse {
  static get I(): SetM {
    return single(SetM);
  }

  readonly tasks = new HostingTasks();
  /** Hosting is on. */
  AutoHelperState = false;
  /** The assistant's panel has been opened, so the task table is built. */
  IsOpened = false;
  /** The hosting log is open. */
  logPanState = false;

  private hostedWalk?: TimerHandle;

  override init(): void {
    void DisplayBlocks.instance;
  }

  override onDrop(): void {
    TaskQueue.I.clearInterval(this.hostedWalk);
  }

  /** To be asked before anything that would interrupt hosting. In a fight a scene cannot be left: no answer comes. */
  stopAutoHelper(answer?: ((answer: HostingAnswer) => void) | null, leaveScene = false): void {
    if (!this.AutoHelperState) {
      answer?.(HostingAnswer.WasOff);
      return;
    }
    const stop = () => {
      SetN.I.s_stopHelper();
      if (leaveScene && RoleM.I.isFighting) MsgToast.Show('正在战斗中，无法退出场景');
      else answer?.(HostingAnswer.Stopping);
    };
    ask(`当前正在托管，是否停止托管状态${leaveScene ? '，并退出场景' : ''}`, stop, () =>
      answer?.(HostingAnswer.Declined),
    );
  }

  /** While hosting runs, lays a mask on a scene that turns every tap into the offer to stop. `where`: its child index. */
  showAutoMask(parent: Node | null | undefined, show: boolean, where = 0): void {
    if (!this.AutoHelperState || !isValid(parent)) return;
    const known = parent.getChildByName(MASK);
    const mask = known ?? (show ? this.addMask(parent) : null);
    if (!mask) return;
    if (!known || where === 1) mask.setSiblingIndex(where === 1 ? 1 : 0);
    mask.active = show;
  }

  /** Repeats a walk while hosting runs and the node lives, in case the first one was cut short. */
  delayAutoFt(node: Node, walk: () => void): void {
    TaskQueue.I.clearInterval(this.hostedWalk);
    this.hostedWalk = TaskQueue.I.setInterval(() => {
      if (!this.AutoHelperState || !node.isValid) TaskQueue.I.clearInterval(this.hostedWalk);
      else if (!RoleM.I.isFighting) walk();
    }, WALK_AGAIN_MS);
  }

  /** The server will not start hosting while the role is in a team: offers to leave it. */
  setHelpTips({ TipsType }: S2CHelperTips): void {
    if (TipsType !== IN_A_TEAM) return;
    if (!DrmLndM.I.MyTeamDt && RoleM.I.d.InstanceTeamId <= 0) DrmLndN.I.c_MyTeam();
    const giveUp = () => {
      const panel = Views.GamAst.I;
      if (panel) panel._startState = false;
    };
    const start = () => {
      if (!this.leaveTeam()) return giveUp();
      const chosen = this.tasks.fmSevGamData();
      if (chosen.length) return SetN.I.s_StartHelper(chosen);
      this.AutoHelperState = false;
      MsgToast.Show('至少选择一项');
      giveUp();
    };
    ask('正在队伍中，是否确认退出队伍并开启托管？', start, giveUp);
  }

  /** Low-performance mode: hides, or shows again, all that can be hidden. `clientOnly` stores nothing on the server. */
  allClose(on = true, clientOnly = false): void {
    this.setBlocks(OTHERS_BLOCKS, on, clientOnly);
    this.allCloseFollow(on, clientOnly);
  }

  /** The same for the own followers alone. */
  allCloseFollow(on = true, clientOnly = false): void {
    this.setBlocks(FOLLOWER_BLOCKS, on, clientOnly);
  }

  /** The worn skin of a `PortraitSkin` kind; the kind's first while the role wears none. */
  gtUsed(type: PortraitSkin): SkinRow | undefined {
    const skins = this.gtHdST(type);
    return skins.find((skin) => RoleM.I.UserSkinMap[skin.Id]?.W) ?? skins[0];
  }

  gtHdST(type: PortraitSkin): SkinRow[] {
    return (Config.I.Cfg_SkinIds_Type_Dict[type] ?? []).flatMap((id) => Config.I.Cfg_Skin_Data[id] ?? []);
  }

  /** The bag holds what activates the skin, or gives it one more star. */
  canRaise({ Id, UnlockItem }: SkinRow): boolean {
    return UnlockItem > 0 && BagM.I.getNumByIId(UnlockItem) > 0 && !this.isAtTop(Id);
  }

  isAtTop(skinId: number): boolean {
    return (RoleM.I.UserSkinMap[skinId]?.L ?? 0) >= Number(Config.I.Cfg_Config_Data.SkinLevel_HeadFram);
  }

  /** What all owned skins of a kind add: each gives its attributes once per star. */
  txAfig(type: PortraitSkin): [attack: number, life: number, defence: number] {
    const total = (name: `Attr_${number}`) =>
      this.gtHdST(type).reduce((sum, { Id, AttrId }) => {
        const perStar = Config.I.Cfg_Attribute_Data[AttrId]?.getAtttr(name) ?? 0;
        return sum + perStar * (RoleM.I.UserSkinMap[Id]?.L ?? 0);
      }, 0);
    return [total('Attr_2'), total('Attr_1'), total('Attr_3')];
  }

  /** Draws a star level on the children "SpriteStar1" to "SpriteStar5". */
  stSBL(level: number, row: Node): void {
    for (let star = 1; star <= STARS; star++) {
      const round = Math.floor(level / STARS) + Number(star <= level % STARS);
      const picture = STAR_ROUNDS[Math.min(round, STAR_ROUNDS.length - 1)];
      setSprite(row.getChildByName(`SpriteStar${star}`)?.$Sprite, `i/com/b/${picture}`);
    }
  }

  private addMask(parent: Node): Node {
    const mask = new Node(MASK);
    mask.setContentSize(DESIGN_SIZE.width, DESIGN_SIZE.height);
    mask.addComponent(autoDraw).align = STRETCH_BOTH_WAYS;
    // A mask that was left behind by the end of hosting goes with the first tap.
    const lift = (answer: HostingAnswer) => {
      mask.active = answer === HostingAnswer.Declined;
    };
    UIMgr.I.clk(mask, () => this.stopAutoHelper(lift), mask);
    parent.addChild(mask);
    return mask;
  }

  /** False when the role is in no team that the client knows of. */
  private leaveTeam(): boolean {
    const { InstanceTeamId } = RoleM.I.d;
    if (InstanceTeamId > 0) {
      CTeamN.I.c_LeaveTm(InstanceTeamId);
      return true;
    }
    if (!DrmLndM.I.haveTm()) return false;
    DrmLndM.I.giveUpTm();
    Views.GamAst.I?.closePan();
    return true;
  }

  private setBlocks(group: BlockGroup, on: boolean, clientOnly: boolean): void {
    const blocks = DisplayBlocks.instance;
    for (const id of attrIdsOf(group)) {
      if (!clientOnly) SetN.I.C2SSetAttrInt(id, Number(on));
      blocks.recvS2CPhonePBSetting[id] = Number(on);
    }
    blocks.refreshAutoData();
  }
}

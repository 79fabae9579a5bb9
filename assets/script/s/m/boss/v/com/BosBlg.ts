import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { OwnExit } from '#s/com/SceQut';
import { TitleIcon } from '#s/uts/TitleIcon';
import type { ItemData } from '#types/proto';
import { SceneBossInfo } from '../../SceneBossInfo';
import { HRdPre } from './HRdPre';

const IMAGES = 'i/m/boss/belong/img_';

/** The panel at the top of a boss scene: the boss's health and shield, its owner, a count-down, its rewards. */
export class BosBlg extends CmpBse {
  /** The count-down's row. */
  clock!: Node;
  lbl_timeTip!: Label;
  lbl_time!: Label;
  nde_BosHd!: Node;
  spr_Head!: Sprite;
  face!: Sprite;
  spr_hp!: ProgressBar;
  lbl_hp!: Label;
  lbl_Name!: Label;
  lbl_Lv!: Label;
  dunPro!: ProgressBar;
  btn_rwd!: Node;
  /** Holds the owner's line and, below it, the teams' damage. */
  nde_owner!: Node;
  nde_own!: Node;
  lbl_Nick!: Label;
  sp_ownHead!: Sprite;
  sp_ownHeadBg!: Sprite;
  /** Another player's, then the role's own. */
  spr_ownHp: ProgressBar[] = [];
  lbl_ownHp!: Label;
  lbl_ran!: Sprite;
  /** The row of `btn_pvp`. */
  pvpRow!: Node;
  btn_pvp!: Node;
  lbl_btnGet!: Label;
  btn_givp!: Node;
  teams!: Node;
  tm_Leader!: Label;
  tm_First!: Label;
  tm_My!: Label;

  dropStr = '';
  ownerStr = '';
  luckyStr = '';
  /** Shown when none of the three texts is set. */
  dropRwd: readonly ItemData[] = [];
  ownerRwd: readonly ItemData[] = [];
  luckyRwd: readonly ItemData[] = [];
  rwdTitArr: readonly string[] = [];
  rwdPreTipActive = true;
  /** Of the preview, where the usual one isn't true. */
  rule = '';
  BossInfo = new SceneBossInfo();
  /** The relic contest sets its request here. */
  onGiveUp = () => {};
  /** For a scene with a preview of its own. */
  onPreview: (() => void) | null = null;

  private end = 0;

  uptUI(info: SceneBossInfo): void {
    const monster = Config.I.Cfg_Monster_Data[info.BossId];
    const { Hp, MHp, Hp1, MHp1 } = info;
    this.BossInfo = info;
    this.nde_own.active = Boolean(monster && info.UId);
    this.nde_BosHd.active = Boolean(monster) && Hp > 0;
    if (!monster) return;
    setSprite(this.spr_Head, IMAGES + (Hp1 > 0 ? 'bosstx_hudun' : 'bosstx_putong'));
    setSprite(this.face, `i/m/pHdIcn/${monster.AnimId}`);
    this.lbl_Name.string = monster.Name;
    this.lbl_Lv.string = String(info.BLv);
    this.spr_hp.progress = MHp ? Hp / MHp : 0;
    this.lbl_hp.string = `${MHp ? Math.floor((100 * Hp) / MHp) : 0}%`;
    this.dunPro.node.active = Hp1 > 0;
    this.dunPro.progress = MHp1 ? Hp1 / MHp1 : 0;
    this.nde_owner.active = info.UId > 0;
    if (info.UId) this.showOwner(info);
  }

  /** `measure` names what is compared: "累计伤害". */
  teamHurt(world: string, nick: string, leading: number, own: number, hasLeader: boolean | number, measure = ''): void {
    this.tm_Leader.string = WorldStrFormat(world) + nick;
    this.tm_First.string = `第一队伍造成${measure}:${ConvertNum(leading)}`;
    this.tm_My.string = `我的队伍造成${measure}:${ConvertNum(own)}`;
    this.teams.active = this.nde_owner.active = Boolean(leading || own || hasLeader);
    if (this.teams.active) this.pvpRow.active = false;
  }

  /** Raises `On_UpBossTimeOut` when the time is reached. */
  setTimeOut(title: string, end: number): void {
    this.lbl_timeTip.string = title;
    this.end = end > Now() ? end : 0;
    this.clock.active = this.end > 0;
    this.uptPerS();
  }

  override uptPerS(): void {
    if (!this.end) return;
    this.lbl_time.string = toDateFormat(this.end, 'H:i:s');
    if (this.end > Now()) return;
    this.end = 0;
    this.clock.active = false;
    E.I.onE(EId.On_UpBossTimeOut);
  }

  sRwd(drop = '', owner = '', lucky = ''): void {
    this.dropStr = drop;
    this.ownerStr = owner;
    this.luckyStr = lucky;
  }

  setTitle(titles: readonly string[]): void {
    this.rwdTitArr = titles;
  }

  hideRwdBtn(): void {
    this.btn_rwd.active = false;
  }

  showRwd(): void {
    const texts = [this.dropStr, this.ownerStr, this.luckyStr];
    const hasTexts = texts.some(Boolean);
    if (this.onPreview) {
      this.onPreview();
      return;
    }
    HRdPre.Show(hasTexts ? texts : [this.dropRwd, this.ownerRwd, this.luckyRwd], {
      instanceType: this.BossInfo.InstanceType,
      titles: this.rwdTitArr,
      rule: this.rule,
      showsTip: this.rwdPreTipActive && (!hasTexts || this.luckyStr !== ''),
    });
  }

  fightOwner(): void {
    if (this.BossInfo.UId) E.I.onE(EId.On_ClickFightForBossMaster, this.BossInfo.UId);
  }

  fightBoss(): void {
    if (this.BossInfo.BossId) E.I.onE(EId.On_ClickSceneBossInfoHead, this.BossInfo.BossId);
  }

  giveUp(): void {
    this.onGiveUp();
  }

  private showOwner({ UId, UNick, World, OwnHp, ShowHead, ShowHeadFrame, InstanceType }: SceneBossInfo): void {
    const isOwn = UId === RoleM.I.d.UserId;
    const isRelic = InstanceType === OwnExit.RelicContest;
    const goesByDamage = InstanceType === MapType.DRBOSS;
    this.lbl_Nick.string = WorldStrFormat(World || RoleM.I.d.WorldName) + UNick;
    this.lbl_ownHp.string = OwnHp === undefined ? '' : `${OwnHp}%`;
    this.lbl_btnGet.string = isRelic ? '攻击归属' : '抢夺归属';
    this.spr_ownHp.forEach((bar, index) => {
      bar.node.active = OwnHp !== undefined && index === Number(isOwn);
      bar.progress = (OwnHp ?? 0) / 100;
    });
    setSprite(this.lbl_ran, IMAGES + (isOwn ? 'gushuziji' : 'shanghaidiyi'));
    this.lbl_ran.node.active = isOwn ? !isRelic : goesByDamage;
    this.btn_givp.active = isOwn && isRelic;
    this.btn_pvp.active = !isOwn && !goesByDamage && InstanceType !== OwnExit.SectActivity;
    TitleIcon.setPlyHead(ShowHead, this.sp_ownHead, ShowHeadFrame, this.sp_ownHeadBg);
  }
}

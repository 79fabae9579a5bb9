import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { TimeSpanFormat2 } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import { guardValues } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import type { OperType } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';

/** With what the panel of an altar is opened. */
export interface Altar {
  block: number;
  type: number;
  operation: OperType;
}

/** What stands in the way on the domain's map: its figure, health and protection, and one attack at a time. */
export abstract class Guardian extends CmpBse<Altar> {
  NodeAni!: Node;
  power!: ZhanLiNode;
  bar!: ProgressBar;
  barText!: Label;
  LabelTime!: Label;
  timePlate!: Node;
  jt_node: Sprite | null = null;
  hint: Label | null = null;

  protected index = 0;
  protected gid = 0;
  protected refresh_boss_id = 0;
  protected monster_max_hp = 0;
  /** Nobody who has fought may try again before the guard is whole. */
  protected is_protected = false;
  private protectedUntil = 0;

  override onLoad(): void {
    this.addE(EId.On_FIGHT_RECEIVE_PROTO, this.onFight);
    // A refusal means that the guard is no longer as shown.
    this.addE(EId.On_SYMap_AttackFailOrError, this.ask);
  }

  protected ask(): void {
    ShenYN.I.c_C2JSZBuilding(this.index);
  }

  /** A fight has begun: the panel makes way, and comes back as the fight's end asks for. */
  protected abstract onFight(): void;
  /** The guard is whole again. */
  protected onHealed(): void {
    this.drawHealth(this.monster_max_hp);
  }

  // The guard

  protected showMonster(refreshId: number): void {
    const row = Config.I.Cfg_Refresh_Data[refreshId];
    if (!row || refreshId === this.refresh_boss_id) return;
    this.refresh_boss_id = refreshId;
    const [monster] = row.MonsterIds.split('|').map(Number);
    showBoss(this.NodeAni, Config.I.Cfg_Monster_Data[monster]?.AnimId);
    const values = guardValues(refreshId);
    this.monster_max_hp ||= Number(values?.Attr_1) || 0;
    this.showStrength(Number(values?.FightValue) || 0);
  }

  protected showStrength(power: number, warning = '怪物强大,请谨慎进攻'): void {
    this.power.updateFP(power);
    const isStrong = power > RoleM.I.d.FightValue;
    if (this.jt_node) setSprite(this.jt_node, `i/m/newAct/shenYu/img_jiantou${isStrong ? 1 : 2}`);
    if (!this.hint) return;
    this.hint.string = isStrong ? warning : '不值一提';
    this.hint.node.color = isStrong ? this.color_r : this.color_g;
  }

  /** Cut to four characters, so that the last blow does not read as 0. */
  protected drawHealth(hp: number): void {
    const share = this.monster_max_hp > 0 ? Math.min(1, Math.max(0, hp / this.monster_max_hp)) : 0;
    this.bar.progress = share;
    this.barText.string =
      share > 0
        ? `${String(100 * share)
            .slice(0, 4)
            .replace(/\.$/, '')}%`
        : '0';
  }

  // Protection

  protected updateShowTime(until: number, attacked: number): void {
    this.protectedUntil = until;
    this.is_protected = attacked === 1 && until > ShenYM.I.getSYServerTime();
    this.uptPerS();
  }

  override uptPerS(): void {
    const left = this.protectedUntil - ShenYM.I.getSYServerTime();
    this.timePlate.active = left > 0;
    if (left > 0) this.LabelTime.string = TimeSpanFormat2(left, 'H:i:s');
    else if (this.protectedUntil) {
      this.protectedUntil = 0;
      this.is_protected = false;
      SyMapM.I.clearProtected(this.index);
      this.onHealed();
    }
  }

  // The attack

  /** True when the player may not attack now, and has been told why. */
  protected refusesAttack(): boolean {
    if (this.is_protected) MsgToast.Show('boss重置前不可再挑战，可邀请其他玩家帮助占领');
    return this.is_protected;
  }

  protected sendAttack(target: number): void {
    if (!ShenYN.I.c_C2JSZOccupyBlock(this.index, target)) MsgToast.Show('攻击太快了，请休息一会吧!');
  }
}

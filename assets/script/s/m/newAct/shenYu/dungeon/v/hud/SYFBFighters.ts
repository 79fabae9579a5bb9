import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { Msg, type SZZonePlayer } from '#types/proto';
import { ShenYM } from '../../../ShenYM';
import { ShenYN } from '../../../ShenYN';
import { SYFBStage } from '../../../stages';
import { SYFBM } from '../../SYFBM';
import { SYFBRow } from './SYFBRow';

const FIGHTS = [SYFBStage.GQ, SYFBStage.TG];
const BOSS = 0;
/** Until then the figure has turned to the boss. */
const BEFORE_BLOW = 200;

/** Whom the player can fight on the own site, the boss on top, which is fought by itself if the player wants that. */
export class SYFBFighters extends CmpBse {
  panel!: Node;
  ownPower!: Label;
  player_scrollview_list!: List;

  private boss: SZZonePlayer | null = null;
  private player_moveing = false;

  override start(): void {
    this.ownPower.string = ConvertNum(RoleM.I.d.FightValue);
    this.addE(EId.On_SYFB_MoveResult, (_, cancelled) => this.setMoving(!cancelled));
    this.addEach([EId.On_SYFB_PlayerMoveEnd, EId.On_SYFB_ReviveTimeChange], () => this.setMoving(false));
    // The controls outlive the visit.
    this.addE(EId.On_SYFB_Exit, () => {
      this.player_moveing = false;
    });
    this.addEach([EId.On_SYFB_PlayersChange, EId.On_SY_FBStageChange], this.onPlayersChange);
    this.addEach([EId.On_SYFB_PlayerHpChange, EId.On_SYFB_AttackTimeChange], this.redraw);
    this.onPlayersChange();
  }

  private setMoving(isMoving: boolean): void {
    this.player_moveing = isMoving;
    if (isMoving) this.panel.active = false;
    else this.onPlayersChange();
  }

  private get attack_wait_time(): number {
    return SYFBM.I.AttackEndTime - ShenYM.I.getSYServerTime();
  }

  private get is_can_attack(): boolean {
    return FIGHTS.includes(ShenYM.I.getSYFBStage()) && !SYFBM.I.isRefilling() && !this.player_moveing;
  }

  private isBossSite(): boolean {
    const { boss } = SYFBM.I;
    return SYFBM.I.isOnBossSite() && boss.isHaveBoss() && !boss.isDieBoss();
  }

  private onPlayersChange(): void {
    if (this.player_moveing) return;
    const dungeon = SYFBM.I;
    this.boss = this.isBossSite()
      ? new Msg.SZZonePlayer({
          UserId: BOSS,
          Nick: dungeon.boss.getBossName(),
          Power: dungeon.boss.getBossFightValue(),
        })
      : null;
    const count = dungeon.getAtkPlayerLength() + Number(this.boss !== null);
    const isOpen = FIGHTS.includes(ShenYM.I.getSYFBStage()) && Boolean(dungeon.getMyFBGrid()?.canFight);
    this.panel.active = count > 0 && isOpen;
    if (this.panel.active) this.player_scrollview_list.numItems = count;
  }

  private redraw(): void {
    if (this.panel.active) this.player_scrollview_list.updateAll();
  }

  renderRow(node: Node, index: number): void {
    const row = node.need('', SYFBRow);
    const fighter = this.boss && index === 0 ? this.boss : SYFBM.I.atkPlayers[index - Number(this.boss !== null)];
    if (!fighter) return;
    row.rendCommon(fighter, this.attack_wait_time, (userId) => this.on_fight_clicked(userId));
    if (fighter === this.boss) row.rendBoss();
    else row.rendPlayer(fighter);
  }

  private on_fight_clicked(userId: number): void {
    if (this.is_can_attack && this.attack_wait_time <= 0) ShenYN.I.c_C2JSZZoneAttack(userId);
  }

  override uptPerS(): void {
    if (Boolean(this.boss) !== this.isBossSite()) this.onPlayersChange();
    this.redraw();
    this.autoAttackBoss();
  }

  private autoAttackBoss(): void {
    const mayAttack = () =>
      this.boss && this.isBossSite() && SYFBM.I.getAutoAttackBoss() && this.is_can_attack && this.attack_wait_time <= 0;
    if (mayAttack()) this.after(BEFORE_BLOW, () => mayAttack() && ShenYN.I.c_C2JSZZoneAttack(BOSS, true));
  }
}

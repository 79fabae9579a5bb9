import type { Label, Node, ProgressBar, RichText } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import type { SZZonePlayer } from '#types/proto';
import { SYFBM } from '../../SYFBM';
import { sideName } from './sideName';

const POWER = '<color=#8D4A2C>战</c><color={0}>{1}</c>';
const STRONGER = '#d8361e';
const WEAKER = '#12a710';

/** Somebody on the own site who can be fought, or the boss. */
export class SYFBRow extends CmpBse {
  rolename!: Label;
  fightvalue!: RichText;
  guildname!: Label;
  progress!: ProgressBar;
  value!: Label;
  boss!: Node;
  manualLight!: Node;
  autoLight!: Node;
  zhezhao!: Node;
  time!: Label;

  private userId = 0;
  private fight: (userId: number) => void = () => {};

  rendCommon({ UserId, Nick, Power }: SZZonePlayer, wait: number, fight: (userId: number) => void): void {
    this.userId = UserId;
    this.fight = fight;
    this.rolename.string = Nick;
    const color = Power > RoleM.I.d.FightValue ? STRONGER : WEAKER;
    this.fightvalue.string = StringFormat(POWER, color, ConvertNum(Power));
    this.zhezhao.active = wait > 0;
    this.time.string = Math.ceil(wait);
  }

  rendBoss(): void {
    const { boss } = SYFBM.I;
    const share = boss.getCurBossHp() / boss.getBossMaxHp();
    this.progress.progress = share;
    this.value.string = `生命 ${(100 * share).toFixed(2)}%`;
    this.boss.active = true;
    this.guildname.node.active = this.fightvalue.node.active = false;
    this.lightMode();
  }

  rendPlayer(player: SZZonePlayer): void {
    const most = SYFBM.I.getMaxHp();
    this.guildname.string = sideName(player, true);
    this.value.string = `兵力 ${player.Hp}/${most}`;
    this.progress.progress = player.Hp / most;
    this.boss.active = false;
    this.guildname.node.active = this.fightvalue.node.active = true;
  }

  private lightMode(): void {
    const isAuto = SYFBM.I.getAutoAttackBoss();
    this.manualLight.active = !isAuto;
    this.autoLight.active = isAuto;
  }

  manual(): void {
    SYFBM.I.setAutoAttackBoss(false);
    this.lightMode();
  }

  auto(): void {
    SYFBM.I.setAutoAttackBoss(true);
    this.lightMode();
  }

  attack(): void {
    this.fight(this.userId);
  }
}

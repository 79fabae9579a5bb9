import { act, type Label, type Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { RHead } from '#s/com/RHead';
import type { J2CSZZoneFight, S2CNotice } from '#types/proto';
import { ShenYM } from '../../../ShenYM';
import { SYConfig } from '../../../SYConfig';
import { SYNotType } from '../../kinds';
import { SYFBM, type SYFBNotice } from '../../SYFBM';
import { sideName } from './sideName';

const OUT_X = 1440;
/** Seconds: a notice with others behind it hurries. */
const LONG = { grow: 0.2, size: 1.3, settle: 0.1, stay: 1.6, pause: 0.2 };
const SHORT = { grow: 0.08, size: 1.2, settle: 0.01, stay: 0, pause: 0.05 };
const FLIGHT = 0.3;
const FIGHT_MS = 2500;
const BOSS_NOTICES: readonly number[] = [SYConfig.GQBOSS_NOTICE_ID, SYConfig.TGBOSS_NOTICE_ID];

/** What is called out over a dungeon's map: victories, beaten bosses, the own fights, and a boss's coming rage. */
export class SYFBNotes extends CmpBse {
  notlice_ply!: Node;
  plyHead!: RHead;
  plyName!: Label;
  plyWords!: Label;
  notlice_boss!: Node;
  bossName!: Label;

  fight!: Node;
  fightResult!: Label;
  names: Label[] = [];
  sides: Label[] = [];
  losses: Label[] = [];

  rage!: Node;
  rageText!: Label;

  private _isPlaying = false;
  private fightTimer: ReturnType<SYFBNotes['after']> | null = null;

  override start(): void {
    this.addE(EId.On_SYFB_UPDATA_NOT, this.playSyNot);
    this.addE(EId.On_SY_SYS_NOTICE, this.setSyNot);
    this.addE(EId.On_SYFB_PVPBatInfo, this.palyPVPBatInfo);
    this.addEach([EId.On_SYFB_BOSS_ViolentNot, EId.On_SYFB_BOSS_DoViolent], this.showBossViolentNot);
    this.playSyNot();
  }

  private setSyNot(notice: S2CNotice): void {
    if (BOSS_NOTICES.includes(notice.Id)) SYFBM.I.setSYNotlice(SYNotType.boss, notice);
  }

  private playSyNot(): void {
    const notice = this._isPlaying ? undefined : SYFBM.I.getSYNotliceQueues().shift();
    if (notice) this.showNot(notice);
  }

  private showNot({ type, name, content, plyInfo }: SYFBNotice): void {
    const isBoss = type === SYNotType.boss;
    const node = isBoss ? this.notlice_boss : this.notlice_ply;
    if (isBoss) this.bossName.string = name;
    else {
      this.plyName.string = `${content[0] ?? ''}.${content[4] ?? ''}`;
      this.plyWords.string = `已经${content[6] ?? ''}连胜，所向披靡~！`;
      this.plyHead.HdOtherS(plyInfo?.Head ?? 0, plyInfo?.HeadFrame ?? 0);
    }
    const { grow, size, settle, stay, pause } = isBoss || !SYFBM.I.getSYNotliceQueues().length ? LONG : SHORT;
    node.active = true;
    node.x = 0;
    node.opacity = 0;
    node.scale = 0;
    this._isPlaying = true;
    node.runAction(
      act.sequence(
        act.parallel(act.fadeTo(grow, 255), act.scaleTo(grow, size)),
        act.scaleTo(settle, 1),
        act.wait(stay),
        act.moveTo(FLIGHT, OUT_X, node.y),
        act.wait(pause),
        act.call(() => {
          node.active = false;
          this._isPlaying = false;
          this.playSyNot();
        }),
      ),
    );
  }

  /** A fight of the player's own. */
  private palyPVPBatInfo({ Attacker, Defender, Win, AttackerLoss, DefenderLoss }: J2CSZZoneFight): void {
    for (const [at, fighter] of [Attacker, Defender].entries()) {
      if (!fighter) continue;
      this.names[at].string = fighter.Nick;
      this.sides[at].string = sideName(fighter);
      this.losses[at].string = `兵力 -${at ? DefenderLoss : AttackerLoss}`;
    }
    const isOwnAttack = Attacker !== null && SYFBM.I.isOwn(Attacker.UserId);
    this.fightResult.string = Win === isOwnAttack ? '胜' : '败';
    this.fight.active = true;
    if (this.fightTimer) this.cancel(this.fightTimer);
    this.fightTimer = this.after(FIGHT_MS, () => {
      this.fight.active = false;
    });
  }

  override uptPerS(): void {
    if (this.rage.active) this.showBossViolentNot();
  }

  private showBossViolentNot(): void {
    const left = Math.ceil(SYFBM.I.rageTime - ShenYM.I.getSYServerTime());
    this.rage.active = left > 0 && SYFBM.I.boss.getCurBossHp() > 0;
    this.rageText.string = `首领将在${left}秒后狂暴，击退据点上的所有人！`;
  }
}

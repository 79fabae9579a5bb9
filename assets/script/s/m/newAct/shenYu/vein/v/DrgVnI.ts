import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import { DragM, isElite, type VeinMonster } from '../DragM';
import { MONSTER_NAMES } from '../ids';
import { showWearer, wearerName } from './wearers';

const ASIDE = 130;

/** A monster on the path, which winds from one side to the other. */
export class DrgVnI extends CmpBse {
  place!: Node;
  NodeAni!: Node;
  title!: Label;
  about!: Label;
  health!: ProgressBar;
  healthText!: Label;
  killed!: Node;
  steps!: Node;

  private monster: VeinMonster | null = null;

  setData(monster: VeinMonster, index: number, isLast: boolean): void {
    const row = Config.I.Cfg_SYLM_Monster[monster.Id];
    const side = index % 2 ? -1 : 1;
    const isDead = monster.Kill === 1;
    this.monster = monster;
    this.place.x = side * ASIDE;
    this.steps.active = !isLast;
    this.steps.scaleX = -side;
    this.title.string = MONSTER_NAMES[row?.MonsterType ?? 0] ?? '';
    this.killed.active = isDead;
    this.health.node.active = isElite(monster) && !isDead;
    if (isElite(monster)) {
      const share = DragM.I.getMonsterHpPer(DragM.I.healthOf(monster), monster.MaxHp);
      this.health.progress = share / 100;
      this.healthText.string = `${share}%`;
      this.about.string = wearerName(monster);
      showWearer(this.NodeAni, monster);
    } else {
      this.about.string = `战力 ${ConvertNum(monster.Fighting)}`;
      showBoss(this.NodeAni, Config.I.Cfg_Monster_Data[row?.MonsterId ?? 0]?.AnimId);
    }
    this.NodeAni.opacity = isDead ? 110 : 255;
    SetGrey(this.place.need('stand'), isDead);
  }

  onTap(): void {
    if (!this.monster) return;
    if (this.monster.Kill === 1) MsgToast.Show('已被击败');
    else DragM.I.showMonsterView(this.monster);
  }
}

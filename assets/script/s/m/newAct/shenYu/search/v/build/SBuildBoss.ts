import type { Label, Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { GridType, SearchTaskType } from '../../../SYConfig';
import { SYSearchConfig } from '../../SYSearchConfig';
import { SYSearchM } from '../../SYSearchM';
import { SYSearchN } from '../../SYSearchN';
import { SBuildBase } from './SBuildBase';

/** Figures that stand for the partners who fight, and where they stand. */
const FIGHTERS = [
  { id: 7001, x: -92, y: -34, direct: ACTION_DIRECT.RIGHT_UP },
  { id: 7002, x: 92, y: -34, direct: ACTION_DIRECT.LEFT_UP },
  { id: 7003, x: 0, y: -70, direct: ACTION_DIRECT.UP },
];
const FIGHTER_SCALE = 0.55;

/** A boss of the exploration on the domain's map. */
export class SBuildBoss extends SBuildBase {
  override task_type = SearchTaskType.Boss;
  override grid_type = GridType.SearchBoss;
  anim!: Node;
  fighters!: Node;
  override label_progress!: Label;

  private shown = 0;

  protected override reqMsg(): void {
    SYSearchN.I.c_C2JSZExploreTaskInfo(this.task_type, this.index);
  }

  protected override updateProgess(): void {
    const boss = this.task_map_info;
    const row = Config.I.Cfg_SYExploreBOSS[boss?.ModelId ?? 0];
    if (!boss || !row) return;
    this.updateProgessMask(row.BossHP ? boss.Progress / row.BossHP : 1);
    this.showFigure(row.AnimId, row.BossModelY);
    this.showFighters(SYSearchConfig.I.getFightBossShowModelNum(boss.PartnerNum));
    this.label_progress.string = boss.PartnerNum ? `${boss.PartnerNum}名伙伴讨伐中` : '等待讨伐';
  }

  private showFigure(id: number, lift: number): void {
    this.anim.y = lift;
    if (id === this.shown) return;
    this.shown = id;
    this.anim.clearChildren();
    this.anim.addChild(new AiaCom(id, ACTION_RES_TYPE.PET, ACTION_DIRECT.RIGHT_DOWN, ACTION_TYPE.STAND));
  }

  private showFighters(count: number): void {
    const wanted = Math.min(count, FIGHTERS.length);
    while (this.fighters.childrenCount > wanted) this.fighters.children[this.fighters.childrenCount - 1].destroy();
    for (const { id, x, y, direct } of FIGHTERS.slice(this.fighters.childrenCount, wanted)) {
      const figure = new AiaCom(id, ACTION_RES_TYPE.PET, direct, ACTION_TYPE.ATTACK);
      figure.setPosition(x, y);
      figure.scale = FIGHTER_SCALE;
      this.fighters.addChild(figure);
    }
  }

  override on_button_clicked(): void {
    SYSearchM.I.showLineup(this.index);
  }
}

import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ShenYM } from '../../../ShenYM';
import { GridType, SearchTaskType } from '../../../SYConfig';
import { SYSearchConfig } from '../../SYSearchConfig';
import { SYSearchM } from '../../SYSearchM';
import { SYSearchN } from '../../SYSearchN';
import { SBuildBase } from './SBuildBase';

/** A find on the domain's map. Its bar fills while the player collects it. */
export class SBuildCollect extends SBuildBase {
  override task_type = SearchTaskType.Collect;
  override grid_type = GridType.SearchCollect;
  anim!: Node;

  private effect = '';
  private until = 0;

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_SYSearch_GoToCollect, (block, until) => block === this.index && this.wait(until));
  }

  protected override updateProgess(): void {
    const effect = SYSearchM.I.gethCollectBuildPath(this.index);
    if (effect === this.effect) return;
    this.anim.clearChildren();
    AiaCfg.I.showEffect(effect, this.anim, 'loop');
    this.effect = effect;
    this.setProgressActive(true);
  }

  /** Only while it is being collected. */
  override setProgressActive(isShown: boolean): void {
    super.setProgressActive(isShown && this.until > 0);
  }

  private wait(until: number): void {
    this.until = until;
    this.updateProgessMask(0);
    this.setProgressActive(true);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.until) return;
    const left = this.until - ShenYM.I.getSYServerTimeMS() / 1000;
    this.updateProgessMask(1 - left / SYSearchConfig.I.getCollectTime());
  }

  override on_button_clicked(): void {
    SYSearchN.I.c_C2JSZExploreCollect(this.index);
    E.I.onE(EId.On_SYMap_HideOper);
  }
}

import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GridType, SearchTaskType } from '../../../SYConfig';
import { SYSearchM } from '../../SYSearchM';
import { SBuildBase } from './SBuildBase';

/** A soul well on the domain's map. */
export class SBuildSoulWell extends SBuildBase {
  override task_type = SearchTaskType.SoulWell;
  override grid_type = GridType.SearchSoulWell;
  anim!: Node;
  override label_progress!: Label;

  private last_effect = '';

  protected override updateProgess(): void {
    const well = this.task_map_info;
    if (!well) return;
    const most = SYSearchM.I.getSoulWellNum(well);
    this.updateProgessMask(most ? well.Progress / most : 0);
    this.label_progress.string = `封印进度(${well.Progress}/${most})`;
    const effect = SYSearchM.I.getSoulWellBuildPath(this.index);
    if (effect === this.last_effect) return;
    if (this.last_effect) AiaCfg.I.delEffect(this.last_effect, this.anim);
    AiaCfg.I.showEffect(effect, this.anim, 'loop');
    this.last_effect = effect;
  }

  override on_button_clicked(): void {
    SYSearchM.I.showSoulWell(this.index);
  }
}

import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { ExploreTaskMapInfo } from '#types/proto';
import type { GridInfo } from '../../../GridInfo';
import type { MapCell } from '../../../main/domainMap';
import { GridType, SearchTaskType } from '../../../SYConfig';
import { SyMapM } from '../../../SyMapM';
import { SYSearchM } from '../../SYSearchM';

/** Over the buttons of the menu. */
const NAME_LIFT = 158;

/** The marker of a site of the exploration on the domain's map. */
export abstract class SBuildBase extends CmpBse {
  task_type = SearchTaskType.Boss;
  grid_type = GridType.SearchCollect;
  /** The bar, and its filled part. */
  progressNode!: Node;
  maskNode!: Node;
  /** What can be done there. It shows together with the menu over the cell. */
  button!: Node;
  label_name!: Label;
  label_progress: Label | null = null;

  index = 0;
  private nameY = 0;
  protected tl: MapCell = { x: 0, y: 0 };
  protected task_map_info: ExploreTaskMapInfo | undefined;

  override onLoad(): void {
    this.nameY = this.label_name.node.y;
    this.addE(EId.On_SYMap_ShowOperResult, this.showOper);
    this.addE(EId.On_SYMap_HideOperResult, () => this.button.active && this.makeRoom(false));
    this.addE(EId.On_SYSearch_UpdateProgress, (block) => block === this.index && this.redraw());
  }

  override start(): void {
    this.reqMsg();
  }

  private showOper({ main_index }: GridInfo): void {
    if (main_index === this.index) this.makeRoom(true);
  }

  /** The menu's buttons lie where the name and the progress are otherwise. */
  private makeRoom(isMenuOpen: boolean): void {
    this.button.active = isMenuOpen;
    if (isMenuOpen) this.onShowOperResult();
    else this.onHideOperResult();
    this.label_name.node.y = isMenuOpen ? NAME_LIFT : this.nameY;
  }

  setData(block: number): void {
    this.index = block;
    this.tl = SyMapM.I.getTlByIndex(block);
    this.showName();
    this.redraw();
  }

  redraw(): void {
    this.task_map_info = SYSearchM.I.getTaskMapInfoByBlock(this.task_type, this.index);
    this.updateProgess();
  }

  showName(): void {
    const name = SYSearchM.I.getCfgName(this.task_type, SYSearchM.I.getCfgId(this.task_type, this.index));
    this.label_name.string = `${name}(${this.tl.x}.${this.tl.y})`;
  }

  updateProgessMask(share: number): void {
    this.maskNode.width = this.progressNode.width * Math.max(0, Math.min(1, share));
  }

  setProgressActive(isShown: boolean): void {
    this.progressNode.active = isShown;
    if (this.label_progress) this.label_progress.node.active = isShown;
  }

  // What each kind of marker fills in

  protected reqMsg(): void {}
  abstract on_button_clicked(): void;
  protected abstract updateProgess(): void;

  protected onShowOperResult(): void {
    this.setProgressActive(false);
  }

  protected onHideOperResult(): void {
    this.setProgressActive(true);
  }
}

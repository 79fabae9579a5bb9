import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { TaskGuide } from '../../SYConfig';
import { SYTaskM } from '../../syGuide/SYTaskM';

/** The player's altars, and what they have yielded. */
export class SYSTMain extends PagedWindow {
  protected readonly pages = [{ prefabName: UI_PH.SYSTXX }, { prefabName: UI_PH.SYSTReward }];

  override init(opening: [tab?: number]): void {
    const ends = [EId.On_SYMap_MoveToGridPos, EId.On_SYMap_ChangeSYStage, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach(ends, this.colse);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    super.init(opening);
  }
}

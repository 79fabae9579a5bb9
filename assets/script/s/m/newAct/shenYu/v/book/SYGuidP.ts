import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { SkinFn } from '#s/m/skin/ids';
import { TaskGuide } from '../../SYConfig';
import { SYTaskM } from '../../syGuide/SYTaskM';

/** The book has no function of its own. */
const OPENS_WITH = SkinFn.fashion;

/** The domain's guide book. */
export class SYGuidP extends PagedWindow {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<SYGuidP>({ prefabName: 'p/m/newAct/shenYu/main/SYGuidP' }, tab);
  }

  protected readonly pages = [{ prefabName: 'p/m/newAct/shenYu/v/SYGuid', opensWith: OPENS_WITH }];

  override init(opening: [tab?: number]): void {
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    super.init(opening);
  }
}

import { FUNID } from '#m/mgr/Link';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';

/** The codex's window. */
export class SHSJTP extends PagedWindow {
  protected readonly pages = [{ prefabName: 'p/m/shsjt/SHZJ', opensWith: FUNID.SHSJT_TuJian, badge: RId.SHSJT_Tab_1 }];
}

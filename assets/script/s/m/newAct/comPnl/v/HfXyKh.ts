import type { RichText } from '#engine';
import { Link } from '#m/mgr/Link';
import { ActComM } from '#s/com/actCom/ActComM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';

/** The page of an activity that takes place elsewhere: it tells what happens, and leads there. */
export class HfXyKh extends BaseActivity {
  descLab!: RichText;

  override Show(actId: number): void {
    super.Show(actId);
    this.descLab.string = ActComM.I.gActTabPageCfg(actId)?.Desc2 ?? '';
  }

  go(): void {
    Link.I.To(Number(ActComM.I.gActTabPageCfg(this.actId)?.Desc1));
  }
}

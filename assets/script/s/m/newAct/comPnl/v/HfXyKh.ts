import type { Node, RichText } from '#engine';
import { Link } from '#m/mgr/Link';
import { ActComM } from '#s/com/actCom/ActComM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';

/** The page of an activity that takes place elsewhere: it tells what happens, and leads there. */
export class HfXyKh extends BaseActivity {
  descLab!: RichText;
  offer!: Node;

  override Show(actId: number): void {
    super.Show(actId);
    this.descLab.string = ActComM.I.gActTabPageCfg(actId)?.Desc2 ?? '';
    ActBnr.ActBannerS(this.offer, 1);
  }

  go(): void {
    Link.I.To(Number(ActComM.I.gActTabPageCfg(this.actId)?.Desc1));
  }
}

import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { GainNews } from '#s/com/notice/GainNews';
import { BaseActivity } from '../BaseActivity';
import type { ActTaskList } from './ActTaskList';

/** Base of a page whose main part is the task list of its activity. */
export class TaskPage extends BaseActivity {
  m_scroll!: ActTaskList;

  override onLoad(): void {
    E.I.addE(EId.On_YaoQianShu_Box, this.onGranted, this);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.m_scroll.show(actId);
  }

  private onGranted(): void {
    if (!this.node.activeInHierarchy) return;
    MsgToast.ShowWithColor('领取成功');
    GainNews.I.claimed();
  }
}

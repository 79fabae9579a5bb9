import type { Label, Node } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { ActComM } from '#s/com/actCom/ActComM';
import { reachedIn } from '#s/com/actCom/taskRow';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { tellClaims } from '#s/m/newAct/com/v/tellClaims';

/** The page of an activity that is a list of tasks, with what they count. */
export class ActFL extends TaskPage {
  value!: Node;
  botValTit!: Label;
  botVal!: Label;

  override onLoad(): void {
    tellClaims(this);
    this.m_scroll.onDrawn = () => this.drawValue();
  }

  override Show(actId: number): void {
    super.Show(actId);
    const caption = ActComM.I.gActTabPageCfg(actId)?.Desc1 ?? '';
    this.botValTit.string = caption;
    this.showValue(caption !== '');
    this.drawValue();
  }

  /** Without it the list has its room. */
  private showValue(isShown: boolean): void {
    const { value } = this;
    if (value.active === isShown) return;
    value.active = isShown;
    const room = value.height + (value.parent?.$Layout?.spacingY ?? 0);
    this.m_scroll.node.height += isShown ? -room : room;
  }

  private drawValue(): void {
    this.botVal.string = ConvertNum(reachedIn(this.m_scroll.tasks));
  }
}

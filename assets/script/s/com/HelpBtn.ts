import { Component } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';

/** Makes its node open the rules popup, with a client message or a text of its own. */
export class HelpBtn extends Component {
  msgId = 0;
  text = '';
  title: string | undefined;

  override onLoad(): void {
    const show = () =>
      this.msgId ? Views.Resume.ShowId(this.msgId, this.title) : Views.Resume.Show(this.text, this.title);
    UIMgr.I.clk(this.node, show, this);
  }
}

import { Component, RichText, type TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { ActM } from '#s/m/activy/ActM';
import { MulM } from '#s/m/mulCB/MulM';
import { ViewBlock } from '#s/uts/ViewBlock';
import { type LinkedText, MOST_LINKS, readLinks } from './linkMarkup';

/** In place of a function id: the first of the following functions whose activity runs. */
const ANY_ACTIVITY = 'multiAct';

function runningActivityFunction(ids: string[]): number {
  const rows = ids.map((id) => Config.I.Cfg_Client_Func_Data[id]);
  return rows.find((row) => row && ActM.I().getAcvitityData(row.Param1).ActId)?.FuncId ?? 0;
}

/**
 * Turns the links of the rich text on its node into jumps.
 *
 * Nicks and whatever else comes from a player go through `escapeRichText` before they are joined into the text.
 */
export class RichTextClick extends Component {
  static {
    for (let index = 0; index < MOST_LINKS; index++) {
      Object.assign(RichTextClick.prototype, {
        [`click${index}`](this: RichTextClick) {
          this.click(index);
        },
      });
    }
  }

  private links: LinkedText = { markup: '', payloads: [], item: '' };

  /** An empty text changes nothing. */
  string(text: string): void {
    if (!text) return;
    this.links = readLinks(text);
    this.node.getOrAddComponent(RichText).string = this.links.markup;
  }

  click(index: number): void {
    const { payloads, item } = this.links;
    if (!payloads[index]) return;
    const [first, ...fields] = payloads[index].split(',');
    const id = first === ANY_ACTIVITY ? runningActivityFunction(fields) : Number(first) || 0;
    const number = (at: number) => Number(fields[at]) || 0;
    const jump = () => Link.I.To(id, number(0), number(1), number(2), fields[3] ?? '', number(4), item);
    if (ViewBlock.isLimitLinkTo(id)) ViewBlock.limitLinkToHandler(jump);
    else jump();
  }

  /** The links of the gift log. */
  openReceivePan(_event: TouchEvent, userId = ''): void {
    const user = MulM.I.gLogUserLi(userId);
    if (user) Views.MCBSed.I?.openReceivePan(user);
  }
}

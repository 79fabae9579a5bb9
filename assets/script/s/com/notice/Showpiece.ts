import { Component } from '#engine';
import { noticesGiveWay } from './giveWay';

/** On a show without a view of its own: while it lasts, the notices wait. */
export class Showpiece extends Component {
  override onLoad(): void {
    noticesGiveWay(this.node, true);
  }

  override onDestroy(): void {
    noticesGiveWay(this.node, false);
  }
}

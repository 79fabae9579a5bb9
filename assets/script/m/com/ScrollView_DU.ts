import { dotOf } from '#m/ui/dotOf';
import { PingPong } from './PingPong';
import { ScrollView_UD } from './ScrollView_UD';

const UP_ARROW = 1;

/** The arrows of a scroll view whose content grows upwards. They page slowly, and bob while they carry a badge. */
export class ScrollView_DU extends ScrollView_UD {
  protected override readonly pageSeconds = 1;

  /** @param which 1 for the up arrow, anything else for the down arrow */
  onRed(which = 0, on = false): void {
    const arrow = which === UP_ARROW ? this.bUp : this.bDown;
    const badge = dotOf(arrow);
    if (!badge) return;
    badge.active = on;
    const bobbing = arrow?.getComponent(PingPong);
    if (bobbing) bobbing.isOpen = on;
  }
}

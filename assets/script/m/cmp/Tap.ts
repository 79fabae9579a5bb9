import { Component, type EventHandler, type TouchEvent } from '#engine';
import { CLICK_SOUND, Taps } from '#m/ui/Taps';

/** A tap bound in a layout (`onTap` of the kit): the same as `clk`, without a line in the view. */
export class Tap extends Component {
  handler: EventHandler<[event: TouchEvent]> | null = null;
  sound = CLICK_SOUND;

  override onLoad(): void {
    Taps.I.clk(this.node, (event) => this.handler?.emit(event), this, null, false, this.sound);
  }
}

import { Button, Component, type EventHandler, type TouchEvent } from '#engine';
import { CLICK_SOUND, Taps } from '#m/ui/Taps';

/** A tap bound in a layout (`onTap` of the kit): the same as `clk`, but a button that is not `interactable` is silent. */
export class Tap extends Component {
  handler: EventHandler<[event: TouchEvent]> | null = null;
  sound = CLICK_SOUND;

  override onLoad(): void {
    Taps.I.clk(this.node, this.press, this, null, false, this.sound);
  }

  private press(event: TouchEvent): void {
    if (this.getComponent(Button)?.interactable !== false) this.handler?.emit(event);
  }
}

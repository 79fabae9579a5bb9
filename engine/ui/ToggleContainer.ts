import type { EventHandler } from '../prefab/EventHandler';
import { Component } from '../scene/Component';
import type { Toggle } from './Toggle';

/** Makes the toggles among its node's children a group of which one is checked at a time. */
export class ToggleContainer extends Component {
  static override readonly settings: readonly string[] = ['allowSwitchOff', 'checkEvent'];

  /** Lets a tap on the checked toggle switch it off. */
  allowSwitchOff = false;
  /** Called with the toggle that became checked. */
  checkEvent: EventHandler<[toggle: Toggle]> | null = null;

  get toggleItems(): Toggle[] {
    return this.node.children.flatMap((child) => child.$Toggle ?? []);
  }
}

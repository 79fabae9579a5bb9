import { isBuilding } from '../hooks';
import type { TouchEvent } from '../input/TouchEvent';
import type { EventHandler } from '../prefab/EventHandler';
import type { Node } from '../scene/Node';
import { Button } from './Button';
import { ToggleContainer } from './ToggleContainer';

/**
 * A switch, or one of a group when its parent has a `ToggleContainer`.
 *
 * Every change, by tap or by code, calls `checkEvent` and raises "toggle" on the node. In a group only the toggle that
 * became checked tells; the one that lost its mark stays silent.
 */
export class Toggle extends Button {
  static override readonly settings: readonly string[] = ['checkMark', 'uncheckedMark', 'isChecked', 'checkEvent'];

  /** Shown while checked. */
  checkMark: Node | null = null;
  /** Shown while not checked. */
  uncheckedMark: Node | null = null;
  checkEvent: EventHandler<[toggle: Toggle]> | null = null;
  private checked = false;

  get isChecked(): boolean {
    return this.checked;
  }

  set isChecked(value: boolean) {
    if (this.checked === value) return;
    if (isBuilding()) {
      this.checked = value;
      return;
    }
    this.setSilently(value);
    // Each listener may refuse by checking another toggle; those after it must not hear of a change that is undone.
    this.checkEvent?.emit(this);
    if (this.checked === value) this.node.emit('toggle', this);
    if (this.checked && value) this.group?.checkEvent?.emit(this);
  }

  check(): void {
    this.isChecked = true;
  }

  uncheck(): void {
    this.isChecked = false;
  }

  /** Changes the state, and that of the group, without any event: for showing what is already so. */
  setSilently(checked: boolean): void {
    this.checked = checked;
    this.showMarks();
    if (!checked) return;
    for (const other of this.group?.toggleItems ?? []) if (other !== this && other.checked) other.setSilently(false);
  }

  override onBuilt(): void {
    this.showMarks();
  }

  override onEnable(): void {
    super.onEnable();
    this.showMarks();
  }

  protected override tapped(event: TouchEvent): void {
    const { group } = this;
    if (this.checked && group && !group.allowSwitchOff) return;
    this.isChecked = !this.checked;
    super.tapped(event);
  }

  private get group(): ToggleContainer | null {
    const container = this.node.parent?.getComponent(ToggleContainer);
    return container?.enabled ? container : null;
  }

  private showMarks(): void {
    if (this.checkMark) this.checkMark.active = this.checked;
    if (this.uncheckedMark) this.uncheckedMark.active = !this.checked;
  }
}

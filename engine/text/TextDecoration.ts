import { Component } from '../scene/Component';
import { TextGraphic } from './TextGraphic';

/** The base of components that change how the label on their node looks. */
export abstract class TextDecoration extends Component {
  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(value: boolean) {
    super.enabled = value;
    this.refreshText();
  }

  override onAttach(): void {
    this.refreshText();
  }

  override destroy(): void {
    super.destroy();
    this.refreshText();
  }

  protected refreshText(): void {
    this.getComponent(TextGraphic)?.refresh();
  }
}

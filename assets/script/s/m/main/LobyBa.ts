import { AutoResolution } from '#m/com/AutoResolution';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';

const HEIGHT = 1091;

/** A bar that fills the screen's height from the top down to the bottom menu. */
export class LobyBa extends CmpBse {
  override start(): void {
    this.node.anchorY = 1;
    this.node.setPosition(0, AutoResolution.originHeight / 2);
    this.node.width = AutoResolution.originWidth;
    this.addEach([EId.On_Change_ChatSize, EId.On_ResolutionChange], this.ChangeSize);
    this.ChangeSize();
  }

  ChangeSize(): void {
    this.node.height = HEIGHT + (AutoResolution.rootHeight - AutoResolution.originHeight) / 2 - Game.I.bottomHight;
    this.onChangeSize(false);
  }

  /** For views that are built on it. */
  onChangeSize(_flag: boolean): void {}
}

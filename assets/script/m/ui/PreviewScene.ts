import { stage } from '#engine';
import { CmpBse } from './CmpBse';

/** A view for a scene that only previews something: as soon as it starts, it gives way to the main scene. */
export class PreviewScene extends CmpBse {
  override start(): void {
    // The main scene is a fresh canvas with the entry component on it.
    stage.scene.clearChildren();
    stage.canvas.addComponent('GameStart');
  }
}

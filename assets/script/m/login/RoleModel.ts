import { Component, type SpriteAtlas } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';

/** A large figure of role creation: plays its sheet for as long as it stands. */
export class RoleModel extends Component {
  sheetPath = '';
  /** Set by the layout, so that the sheet is in when the prefab is. */
  atlas: SpriteAtlas | null = null;

  override onLoad(): void {
    AiaCfg.I.showEffect(this.sheetPath, this.node, 'loop');
  }
}

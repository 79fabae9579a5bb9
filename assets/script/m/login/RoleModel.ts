import { Component } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';

/** A large figure of role creation: plays its sheet for as long as it stands. */
export class RoleModel extends Component {
  sheetPath = '';

  override onLoad(): void {
    AiaCfg.I.showEffect(this.sheetPath, this.node, 'loop');
  }
}

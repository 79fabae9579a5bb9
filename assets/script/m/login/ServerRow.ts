import { Color, Component, type Label } from '#engine';
import { nameOfServer, PlayServerStatus, type ServerInfo } from '#m/sdk/servers';

const CLOSED = { text: '维护', color: '#928a7c' };
const MARKS: Partial<Record<PlayServerStatus, typeof CLOSED>> = {
  [PlayServerStatus.open]: { text: '流畅', color: '#12a710' },
  [PlayServerStatus.hot]: { text: '爆满', color: '#c53428' },
  [PlayServerStatus.recommended]: { text: '推荐', color: '#d8761a' },
};

/** One server: its state, its name, and the player's role there. */
export class ServerRow extends Component {
  mark!: Label;
  title!: Label;
  role?: Label;

  show(server: ServerInfo): void {
    const { text, color } = (server.server_status && MARKS[server.server_status]) || CLOSED;
    this.mark.string = text;
    this.mark.node.color = Color.fromHEX(color);
    this.title.string = nameOfServer(server);
    if (this.role) this.role.string = server.role_name ?? '';
  }
}

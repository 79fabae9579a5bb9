import { instantiate, type Node, type ScrollView } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { ServerChoseItems1, type ServerGroup } from '#m/login/ServerChoseItems1';
import { ServerRow } from '#m/login/ServerRow';
import { Game } from '#m/sdk/Game';
import { isSameServer, PlayServerStatus, type ServerInfo, type ServerList } from '#m/sdk/servers';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

const GROUP_SIZE = 10;

/** The server choice: groups of servers on the left, the servers of the chosen group on the right. */
export class ServerChose extends CmpBse {
  static instance: ServerChose | null = null;

  static show(onChosen: (server: ServerInfo) => void): void {
    showOnLoginLayer('p/m/login/serverChose', ServerChose, (view) => {
      view.onChosen = onChosen;
    });
  }

  BtnClose!: Node;
  tabs!: ScrollView;
  servers!: ScrollView;
  tabTemplate!: Node;
  rowTemplate!: Node;

  private chosenTab?: ServerChoseItems1;
  private onChosen?: (server: ServerInfo) => void;

  override onLoad(): void {
    ServerChose.instance = this;
    UIMgr.I.clk(this.BtnClose, this.colse, this);
  }

  override start(): void {
    this.draw();
  }

  /** Also when a newer list has come: the tab that the player has chosen stays chosen. */
  draw(): void {
    const chosen = this.chosenTab?.itemData?.labelText;
    this.chosenTab = undefined;
    this.tabs.content?.clearChildren();
    const tabs = groupsOf(Game.I.serverList).map((group, index) => {
      const tab = addCopy(this.tabTemplate, this.tabs, `tab${index}`).need('', ServerChoseItems1);
      tab.parentObj = this;
      tab.updateUi(group);
      return tab;
    });
    (tabs.find(({ itemData }) => itemData?.labelText === chosen) ?? tabs[0])?.setSelected();
  }

  override onDestroy(): void {
    if (ServerChose.instance === this) ServerChose.instance = null;
  }

  setChosed(tab: ServerChoseItems1): void {
    this.chosenTab?.clearChosed();
    this.chosenTab = tab;
    tab.setChosed();
  }

  updateRightList(): void {
    this.servers.content?.clearChildren();
    for (const server of this.chosenTab?.itemData?.servers ?? []) {
      const row = addCopy(this.rowTemplate, this.servers, `server${server.server_id}`);
      row.need('', ServerRow).show(server);
      UIMgr.I.clk(row, () => this.choose(server), this);
    }
    this.servers.scrollToTop();
  }

  private choose(server: ServerInfo): void {
    this.colse();
    this.onChosen?.(server);
  }
}

function addCopy(template: Node, list: ScrollView, name: string): Node {
  const copy = instantiate(template);
  copy.active = true;
  list.content?.addChild(copy, 0, name);
  return copy;
}

/** The player's own servers, the recommended ones, then all by tens; always the newest first. */
function groupsOf(list: ServerList | null): ServerGroup[] {
  const own = list?.user_servers ?? [];
  const all = (list?.server_list ?? [])
    .filter((server) => server.server_status !== PlayServerStatus.dele)
    // Only the account's own record says that it has a role there, which a full server asks for.
    .map((server) => own.find((record) => isSameServer(record, server)) ?? server)
    .sort((a, b) => a.server_id - b.server_id);
  const groups: ServerGroup[] = [];
  for (let first = 0; first < all.length; first += GROUP_SIZE) {
    const servers = all.slice(first, first + GROUP_SIZE).reverse();
    groups.unshift({ labelText: `${all[first].server_id}-${servers[0].server_id}服`, servers });
  }
  const recommended = all.filter((server) => server.server_status === PlayServerStatus.recommended).reverse();
  groups.unshift({ labelText: '我的角色', servers: own }, { labelText: '推荐区服', servers: recommended });
  return groups.filter(({ servers }) => servers.length > 0);
}

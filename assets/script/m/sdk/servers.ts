/** The states of a game server, as the platform host numbers them. */
export enum PlayServerStatus {
  open = 1,
  /** Full: only accounts that have a role there may enter. */
  hot = 2,
  recommended = 3,
  maintain = 4,
  test = 5,
  dele = 6,
}

/** One game server in the platform host's list. */
export interface ServerInfo {
  server_id: number;
  area_id: number;
  server_name?: string;
  /** After a merge, the ids to log in with. */
  login_server_id?: number | string;
  login_area_id?: number | string;
  server_status?: PlayServerStatus;
  /** The plain and the secure socket address, joined by "|". */
  server_addr?: string;
  /** 0 when the account has no role there. */
  role_id?: number;
  role_name?: string;
  user_id?: number | string;
  login_time?: number;
  client_ver?: number | string;
}

export interface ServerList {
  /** The servers on which the account has roles, the latest first. */
  user_servers: ServerInfo[];
  server_list: ServerInfo[];
}

/** One server may have several areas. */
export function isSameServer(one: ServerInfo, other: ServerInfo | undefined): boolean {
  return one.server_id === other?.server_id && one.area_id === other.area_id;
}

/** A server for a new role: any recommended one, else any at all. */
export function pickServer(servers: ServerInfo[]): ServerInfo | undefined {
  const recommended = servers.filter((server) => server.server_status === PlayServerStatus.recommended);
  const choice = recommended.length > 0 ? recommended : servers;
  return choice[Math.floor(Math.random() * choice.length)];
}

export function loginIdsOf(server: ServerInfo): { serverId: number; areaId: number } {
  return {
    serverId: Number.parseInt(String(server.login_server_id), 10) || server.server_id || 0,
    areaId: Number.parseInt(String(server.login_area_id), 10) || server.area_id || 0,
  };
}

export function nameOfServer(server: ServerInfo): string {
  return server.server_name ?? `${server.server_id}服`;
}

/** Whether a server may be entered, and if not, what to tell the player. */
export function admission(
  status: PlayServerStatus | undefined,
  roleId: number | undefined,
): { b: boolean; msg: string } {
  if (status === undefined || status === null) return { b: false, msg: '' };
  if (status === PlayServerStatus.hot && !roleId) return { b: false, msg: '服务器注册人数已达上限，请选择其他区服' };
  if (status === PlayServerStatus.maintain || status === PlayServerStatus.test) {
    return { b: false, msg: '服务器维护中，请选择其他区服' };
  }
  if (status === PlayServerStatus.dele) return { b: false, msg: '服务器不存在，请选择其他区服' };
  return { b: true, msg: '' };
}

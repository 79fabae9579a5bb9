/*
 * Answers the web requests around play: signing in, listing servers, logging in to one and
 * creating a role. A platform login hands out the token that `serverLogin` checks, and the server
 * login returns the sign that role creation demands, so the three go in that order. A player has a
 * role on one server at a time, held in `roleServer` of the shared account record, where 0 means
 * no role.
 */
import { FORBIDDEN_SIGN, hasForbiddenSign, LONGEST_NICK } from '#m/login/nick';
import { PlayServerStatus, type ServerInfo } from '#m/sdk/servers';
import { feature, type Player, slice, type WebRequest } from '#sandbox/feature';
import { strangersOnly } from '#sandbox/features/chat/friends';
import { account } from '#sandbox/features/login';
import { attrs, setAttrs } from '#sandbox/features/role';
import { TAG } from '#sandbox/services/tags';
import { CAST } from '#sandbox/world/cast';
import { SET_TAG } from '#table/settings';

/**
 * The position gives the server id, counted from 1, so moving a name also puts it under another
 * entry of `STATES`. Id 9 is 太虚幻境 and id 14 is 长生天阙, the two that `NOTICES` mentions.
 */
const SERVER_NAMES =
  '青云之巅 碧落仙境 蓬莱问道 昆仑雪域 瑶池月影 九霄龙吟 紫府洞天 沧海明珠 太虚幻境 云梦大泽 扶摇万里 桃源归隐 星河剑阁 长生天阙'.split(
    ' ',
  );
const STATES: Record<number, PlayServerStatus> = {
  1: PlayServerStatus.hot,
  2: PlayServerStatus.hot,
  9: PlayServerStatus.maintain,
  14: PlayServerStatus.recommended,
};
const SURNAMES = '慕容 上官 南宫 东方 司空 令狐 百里 云 叶 洛 苏 楚'.split(' ');
const GIVEN_NAMES = '清岚 逐月 无尘 听雪 长歌 若水 星河 问天 青璃 惊鸿'.split(' ');
const TAKEN_NICK = '天尊';
const NICK_TAKEN = 22;
const ONE_ROLE_ONLY = 23;

const NOTICES = [
  {
    title: '新服「长生天阙」今日开启',
    content: '诸位道友：\n仙门已开，灵气正盛。新服开启前七日，每日登录均有厚礼相赠，愿诸位早证大道。',
  },
  { title: '维护告示', content: '「太虚幻境」正在例行维护，完成后将以邮件奉上补偿，感谢道友耐心等候。' },
  { title: '健康游戏忠告', content: '适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。' },
];
/**
 * Picked by the `type` of the request: 0 gives the first text and 1 the second. Another value
 * sends no content.
 */
const AGREEMENTS = [
  '本文为示例文本，正式条款由运营平台提供。\n\n一、账号\n请妥善保管账号与密码，勿转借他人。\n\n二、言行\n请勿发布违法、辱骂或欺诈的内容。\n\n三、未成年人\n未成年人须在监护人的指导下游戏。',
  '本文为示例文本，正式条款由运营平台提供。\n\n一、收集的信息\n账号、设备型号与登录记录，仅用于提供游戏服务。\n\n二、您的权利\n您可以随时查阅、更正或删除个人信息。',
];

/** By account name. The first login with a name sets its password. */
const passwords = slice(() => new Map<string, string>());

const ok = (data: unknown) => ({ status: 200, data });
const anyOf = (choices: string[]) => choices[Math.floor(Math.random() * choices.length)];
const platformToken = (player: Player) => `kit-${player.name}`;
const EXPIRED = '登录已过期，请重新登录';

/**
 * Twelve surnames with ten given names make 120 candidates, checked once at load. `refusalOfNick`
 * may be called above its declaration, but `TAKEN_NICK` has to be set before this line because the
 * check reads it.
 */
const FREE_NICKS = SURNAMES.flatMap((surname) => GIVEN_NAMES.map((given) => surname + given)).filter(
  (nick) => !refusalOfNick(nick),
);

/** At the creation and for every new name. */
export function refusalOfNick(nick: string): number {
  // Trimming only finds blank names: spaces around a good name count towards the length and are
  // kept.
  if (!nick.trim() || nick.length > LONGEST_NICK || hasForbiddenSign(nick)) return SET_TAG.badName;
  return nick === TAKEN_NICK || CAST.some((who) => who.Nick === nick) ? SET_TAG.nameTaken : TAG.done;
}

function servers(player: Player): ServerInfo[] {
  return SERVER_NAMES.map((name, index) => {
    const id = index + 1;
    const status = STATES[id] ?? PlayServerStatus.open;
    const server = { server_id: id, area_id: id, server_name: `${id}服 ${name}`, server_status: status, role_id: 0 };
    // Only the server with the role gets a non-zero `role_id`, and the server list picks
    // `user_servers` by that.
    if (id !== account(player).roleServer) return server;
    const { RoleId, Nick, UserId } = attrs(player);
    return { ...server, role_id: RoleId, role_name: Nick, user_id: UserId, login_time: player.now() };
  });
}

function makeRole(player: Player, nick: string, roleId: number, serverId: number): void {
  // Odd ids give 1 and even ids give 2: for 3 it is 2 - 1, for 4 it is 2 - 0.
  const sex = 2 - (roleId % 2);
  // A stored 0 would read as having no role, so it becomes 1.
  account(player).roleServer = serverId || 1;
  setAttrs(player, { Nick: nick, RoleId: roleId, Sex: sex, Show_Head: sex, Welcome: 0, Gift2: 0 });
  strangersOnly(player);
}

function serverLogin(player: Player, { fields, socketAddresses }: WebRequest, makesRole: boolean) {
  if (fields.token !== platformToken(player)) return { code: 401, msg: EXPIRED };
  const state = account(player);
  // A missing, non-numeric or zero id falls back to the server of the role, or to 0 where there is
  // none, which `makeRole` turns into 1.
  const serverId = Number(fields.server_id) || state.roleServer;
  if (makesRole && !state.roleServer) makeRole(player, anyOf(FREE_NICKS), 1, serverId);
  // Read after `makeRole`, so a fresh role counts. With a role on server 3, a plain login to
  // server 5 gets no `user_id`, while a login that may create roles gets it for either server.
  const hasRole = state.roleServer !== 0 && (serverId === state.roleServer || makesRole);
  const role = hasRole ? { user_id: attrs(player).UserId } : {};
  return { code: 200, ...role, account_id: state.id, sign: state.sign, ip: socketAddresses, timestamp: player.now() };
}

/** The game's web service and the platform host: accounts, servers, notices, role creation, orders. */
export default feature({
  web: {
    '/kq/login': (player, request) => serverLogin(player, request, request.fields.auto_create === '1'),
    '/kq/login/wechat': (player, request) => serverLogin(player, request, true),
    '/api/getNick': () => ({ code: 1, data: { nick: anyOf(FREE_NICKS) } }),
    '/api/createRole'(player, { fields }) {
      const state = account(player);
      const serverId = Number(fields.server_id) || 1;
      // Expects the sign from the server login, not the platform token.
      if (fields.token !== state.sign) return { code: 0, msg: EXPIRED };
      const refusal = refusalOfNick(fields.nick);
      // Blank, overlong and forbidden names share one message number; a taken name has its own.
      if (refusal) return { code: 0, msg: refusal === SET_TAG.nameTaken ? NICK_TAKEN : FORBIDDEN_SIGN };
      if (state.roleServer === serverId) return { code: 0, msg: ONE_ROLE_ONLY };
      makeRole(player, fields.nick, Number(fields.role_id), serverId);
      return { code: 1, data: { userid: attrs(player).UserId } };
    },
    '/api/getShare': () => ({ tag: 1, share_id: 1, share_title: '道友，一起来修仙', share_imgurl: '' }),

    '/api/config': () => ok({ pf_game_conf: { check_word_url: '', hide_create_role: 0, open_close_game: 0 } }),
    '/sdk/login'(player, { fields: { sdk, uid, token, ext } }) {
      // `undefined` means that the name hasn't been used yet. Such a name passes both checks
      // below, whether the client registers or logs in.
      const known = passwords(player).get(uid);
      if (known !== undefined && ext === 'register') return { status: 409, msg: '账号已存在' };
      if (known !== undefined && known !== token) return { status: 401, msg: '账号或密码错误' };
      passwords(player).set(uid, token);
      return { ...ok({ user_id: player.name, token: platformToken(player), is_new: known ? 0 : 1 }), sdk };
    },
    '/api/user/wechat': (player, { fields }) =>
      fields.code === `code-${player.name}`
        ? { res: 1, accounts: [{ user_id: player.name, user_token: platformToken(player) }] }
        : { res: 0, err_msg: '授权已失效' },
    '/api/user/info': (player, { fields }) =>
      fields.token === platformToken(player)
        ? ok({ user_id: player.id, nick: player.name })
        : { status: 401, msg: EXPIRED },
    '/api/user/check_time': () => ok({ game_time_limit: 3600 }),
    '/api/server/list'(player) {
      const all = servers(player);
      return ok({ user_servers: all.filter((server) => server.role_id), server_list: all });
    },
    '/api/notice/list': () => ok(NOTICES),
    '/api/smallgame/agreement': (_player, { fields }) => ok({ content: AGREEMENTS[Number(fields.type)] }),
    '/sdk/pay': (_player, { fields }) => ok({ pay_param: fields }),
  },
});

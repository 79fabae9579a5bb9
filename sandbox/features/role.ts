import { type RoleAttrs, RoleMD, toAttrLists } from '#m/mgr/RoleMD';
import { feature, type Player, slice } from '#sandbox/feature';
import { ProtoId, type S2CUserData, type Sent } from '#types/proto';

const FIRST_USER_ID = 100_000;

/** A player's attributes, to read. Change them with `setAttrs`, or the client will not hear of it. */
export const attrs: (player: Player) => Readonly<RoleAttrs> = slice(
  (player) =>
    new RoleMD({
      UserId: FIRST_USER_ID + player.id,
      Nick: '云游散人',
      RoleId: 1,
      Sex: 1,
      Level: 1,
      CreateTime: Math.floor(player.now() / 1000),
      WorldName: 'S1',
      AreaName: '青云之巅',
      LoginAreaId: 1,
      ShowAreaId: 1,
      RealName: 2,
      Welcome: 1,
      Gift2: 1,
      OpenFunc: '',
      Hp: 1000,
      NowHp: 1000,
      Atk: 100,
      Def: 50,
      FightValue: 1200,
      Show_Head: 1,
      Show_HeadFrame: 101,
      // Music and sound effects play, and of the three speeds only the first is chosen.
      ClientSwitch: 0b1_1000_0000_0011,
      SheZhi_Sound: 1,
      SheZhi_BeiJingYinYue: 60,
      SheZhi_YinXiao: 80,
      FrameRate: 1,
    }),
);

/** The collections that go out at the next login: skins, skills, totems and so on. Features write into it. */
export const userData = slice((): Sent<S2CUserData> => ({}));

const marks = slice(() => new Map<string, string>());
const session = slice(() => ({ roleSent: false }));

/** Whether the client has its role, and so can make sense of a push. */
export const isInGame = (player: Player) => session(player).roleSent;

/** Changes attributes, and tells the client if it has its role already. */
export function setAttrs(player: Player, changes: Partial<RoleAttrs>): void {
  Object.assign(attrs(player), changes);
  if (session(player).roleSent) sendAttrs(player, changes);
  for (const { onAttrs } of player.world.features) onAttrs?.(player, changes);
}

/** The role's share of the login data. */
export function sendRole(player: Player): void {
  session(player).roleSent = true;
  sendAttrs(player, Object.fromEntries(Object.entries(attrs(player)).filter(isWorthSending)));
  player.send(ProtoId.S2CUserData_ID, userData(player));
  player.send(ProtoId.S2CClientDb_ID, { Items: [...marks(player)].map(([Key, Value]) => ({ Key, Value })) });
}

/** The client starts from 0 and "", except where absence means something else. */
function isWorthSending([name, value]: [string, unknown]): boolean {
  return Boolean(value) || name === 'OpenFunc' || name === 'ClientSwitch';
}

function sendAttrs(player: Player, fields: Partial<RoleAttrs>): void {
  player.send(ProtoId.S2CRoleInfo_ID, { UserId: attrs(player).UserId, ...toAttrLists(fields) });
}

export default feature({
  client: 's/m/role',
  onLeave(player) {
    session(player).roleSent = false;
  },
  answers: {
    C2SClinetSet(player, { Key, Value }) {
      marks(player).set(Key, Value);
    },
  },
});

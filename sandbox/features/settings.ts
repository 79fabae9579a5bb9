import { RoleMD } from '#m/mgr/RoleMD';
import { RENAME_CARD, RENAME_JADE } from '#s/m/set/ids';
import { PortraitSkin } from '#s/m/set/PortraitSkin';
import { ownedSkins, setting } from '#sandbox/features/growth/ownedSkins';
import { attrs, countOf, feature, grant, type Player, pay, setAttrs, TAG, tables } from '#sandbox/services';
import { ITEM } from '#table/items';
import { Cfg_Skin, FIRST_BUBBLE, FIRST_FRAME, FIRST_HEAD, SET_TAG } from '#table/settings';
import type { C2SChangeNick } from '#types/proto';
import { refusalOfNick } from './accounts';

const FIRST_SETTING = RoleMD.AttrType.SheZhi_Sound;
const LAST_SETTING = RoleMD.AttrType.FrameRate;
const SEXES = [1, 2];
const FIRST_SHOWN_FRAME = 101;

function refusal(Nick: string, sex: number): number {
  return SEXES.includes(sex) ? refusalOfNick(Nick) : SET_TAG.badName;
}

/** A request that names a sex takes a card. One for the name alone is free once, then takes a card or jade. */
function priceOf(player: Player, namesSex: boolean) {
  if (!namesSex && !attrs(player).ChangeNickTimes) return [];
  return namesSex || countOf(player, RENAME_CARD) ? { IId: RENAME_CARD, N: 1 } : { IId: ITEM.jade, N: RENAME_JADE };
}

function rename(player: Player, request: C2SChangeNick): number {
  const role = attrs(player);
  const Nick = request.Nick || role.Nick;
  const RoleId = request.RoleId || role.RoleId;
  if (Nick === role.Nick && RoleId === role.RoleId) return SET_TAG.badName;
  const namesSex = request.RoleId > 0;
  const tag = refusal(Nick, RoleId) || pay(player, priceOf(player, namesSex));
  // What has taken a card does not use up the free name.
  const ChangeNickTimes = role.ChangeNickTimes + Number(!namesSex);
  if (!tag) setAttrs(player, { Nick, RoleId, Sex: RoleId, ChangeNickTimes });
  return tag;
}

/** Others see the worn head and frame by these numbers. */
function showPortrait(player: Player): void {
  const worn = (type: PortraitSkin) =>
    ownedSkins(player).find(({ Id, W }) => W && tables.Cfg_Skin_Data[Id]?.Type === type);
  const head = worn(PortraitSkin.Head);
  const frame = worn(PortraitSkin.HeadFrame);
  const role = attrs(player);
  if (!head || !frame) return;
  const Show_Head = 2 * (head.Id - FIRST_HEAD) + role.RoleId;
  const Show_HeadFrame = FIRST_SHOWN_FRAME + frame.Id - FIRST_FRAME;
  const Show_ChatFrame = worn(PortraitSkin.ChatFrame)?.Id ?? 0;
  if (Show_Head !== role.Show_Head || Show_HeadFrame !== role.Show_HeadFrame || Show_ChatFrame !== role.Show_ChatFrame)
    setAttrs(player, { Show_Head, Show_HeadFrame, Show_ChatFrame });
}

/** Stored settings, the first head and frames, and names. */
export default feature({
  client: 's/m/set',
  visits: [{ title: 'Settings: a role without a name', query: { unnamed: 1 } }],
  onVisit(player, { unnamed }) {
    const skins = ownedSkins(player);
    const lacking = [FIRST_HEAD, FIRST_FRAME, FIRST_BUBBLE].filter((id) => !skins.some((skin) => skin.Id === id));
    // They add nothing, so they have no stars to gain.
    skins.push(...lacking.map((Id) => ({ Id, L: setting('SkinLevel_HeadFram'), W: 1 })));
    if (unnamed) setAttrs(player, { Nick: '' });
  },
  onVeteran(player) {
    const seconds = Cfg_Skin.filter((_skin, at) => at % 4 === 1);
    grant(player, [`${RENAME_CARD}:2`, seconds.map(({ UnlockItem }) => `${UnlockItem}:3`)]);
  },
  afterChange: showPortrait,
  answers: {
    C2SSetAttrInt(player, { AttrId, AttrVal }) {
      const name = RoleMD.AttrType[AttrId];
      if (name && AttrId >= FIRST_SETTING && AttrId <= LAST_SETTING) setAttrs(player, { [name]: AttrVal });
    },
    C2SClientSwitch: (player, { Value }) => setAttrs(player, { ClientSwitch: Value }),
    C2SChangeNick: (player, request, respond) => respond({ Tag: rename(player, request) }),
    C2SCreateRoleTask(player, { Nick, RoleId }, respond) {
      const Tag = attrs(player).Nick ? TAG.failed : refusal(Nick, RoleId);
      if (!Tag) setAttrs(player, { Nick, RoleId, Sex: RoleId });
      respond({ Tag });
    },
  },
});

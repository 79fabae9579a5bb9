import { RoleMD } from '#m/mgr/RoleMD';
import { feature, type Player, slice } from '#sandbox/feature';
import { FIRST_FRAME, FIRST_HEAD } from '#table/settings';
import { type GamAstTask, type HelperLogEntry, ProtoId } from '#types/proto';
import { setAttrs, userData } from './role';

const FAILED = 1;
const FIRST_SETTING = RoleMD.AttrType.SheZhi_Sound;
const LAST_SETTING = RoleMD.AttrType.FrameRate;
const LONGEST_NICK = 8;

const hosting = slice(() => ({ chosen: [] as GamAstTask[], toDo: [] as GamAstTask[], log: [] as HelperLogEntry[] }));

/** Answers the reply's tag. */
function rename(player: Player, { Nick, RoleId }: { Nick: string; RoleId: number }): number {
  if (!Nick.trim() || Nick.length > LONGEST_NICK || ![1, 2].includes(RoleId)) return FAILED;
  setAttrs(player, { Nick, RoleId, Sex: RoleId, Show_Head: RoleId });
  return 0;
}

export default feature({
  onVisit(player) {
    const skins = userData(player).Skins ?? [];
    const lacking = [FIRST_HEAD, FIRST_FRAME].filter((id) => !skins.some((skin) => skin.Id === id));
    userData(player).Skins = [...skins, ...lacking.map((Id) => ({ Id, L: 1, W: 1 }))];
  },
  answers: {
    C2SSetAttrInt(player, { AttrId, AttrVal }) {
      const name = RoleMD.AttrType[AttrId];
      if (name && AttrId >= FIRST_SETTING && AttrId <= LAST_SETTING) setAttrs(player, { [name]: AttrVal });
    },
    C2SChangeNick(player, request) {
      player.send(ProtoId.S2CChangeNick_ID, { Tag: rename(player, request) });
    },
    C2SCreateRoleTask(player, request) {
      player.send(ProtoId.S2CCreateRoleTask_ID, { Tag: rename(player, request) });
    },
    C2SGetHelperCfg(player) {
      player.send(ProtoId.S2CGetHelperCfg_ID, { Cfg: hosting(player).chosen });
    },
    /** An empty list goes on with the stored choices. */
    C2SStartHelper(player, { Cfg }) {
      const state = hosting(player);
      if (Cfg.length) Object.assign(state, { chosen: Cfg, toDo: [...Cfg] });
      player.send(ProtoId.S2CStartHelper_ID, { Tag: state.chosen.length ? 0 : FAILED });
    },
    C2SStopHelper(player) {
      hosting(player).toDo = [];
      player.send(ProtoId.S2CStopHelper_ID, { Tag: 0 });
    },
    /** After the last task hosting stops by itself. */
    C2SGetHelperNext(player) {
      const { toDo, log } = hosting(player);
      const Cfg = toDo.shift();
      if (!Cfg) return player.send(ProtoId.S2CStopHelper_ID, { Tag: 0 });
      log.push({ Time: Math.floor(player.now() / 1000), Name: Cfg.Name, Prize: '' });
      player.send(ProtoId.S2CGetHelperNext_ID, { Tag: 0, Cfg });
    },
    C2SGetHelperLog(player) {
      player.send(ProtoId.S2CGetHelperLog_ID, { Tag: 0, HelperLog: hosting(player).log });
    },
  },
});

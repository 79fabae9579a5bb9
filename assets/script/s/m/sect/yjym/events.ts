import type { Vec2 } from '#engine';
import type { ATK_TERGET } from './YMConfig';

declare module '#m/net/EId' {
  interface Events {
    /** The server has told when the gate opens next. */
    On_YJYM_Times: [];
    On_YJYMFB_ENTER_YJ_SUCCEED: [];
    /** All units are known. */
    On_YJYMFB_INIT_INFO: [];
    On_YJYMFB_DEL_PLY: [userId: number];
    On_YJYMFB_ADD_MONSTER: [unitId: number];
    On_YJYMFB_DEL_MONSTER: [unitId: number];
    On_YJYMFB_ADD_BOSS: [unitId: number];
    On_YJYMFB_DEL_BOSS: [unitId: number];
    On_YJYMFB_GET_PLY_SHOW: [userId: number];
    On_YJYMFB_GET_MOVE_PATH: [userId: number, path: Vec2[]];
    /** The own role stands there now. */
    On_YJYMFB_GET_MOVESTOP: [cell: Vec2];
    On_YJYMFB_RESULT_ATK: [unitId: number, target: ATK_TERGET];
    On_YJYMFB_COLLECT_FAIL: [tag: number];
    On_YJYMFB_BOSS_ATTR_CHANGE: [unitId: number];
    On_YJYMFB_BOSS_HP_CHANGE: [unitId: number];
    /** With the flag 1 the health was full before. */
    On_YJYMFB_MONSTER_ATTR_CHANGE: [unitId: number, reset?: number];
    On_YJYMFB_STATE_CHANGE: [];
    On_YJYMFB_RANK_START_DATA: [];
    On_YJYMFB_YW_ADDITION: [];
    On_YJYMFB_YW_BOSS_ANGER: [];
    On_YJYMFB_YW_BOSS_SHOW_TIME: [];
    On_YJYMFB_ATTACK_CD: [];
    On_YJYMFB_AUTO_FT_CHANGE: [];
    On_YJYMFB_REWARD_CHANGE: [];
    /** The auction house is opened or closed at the gate. */
    On_YJYMFB_OPEN_AucP: [];
    On_YJYMFB_CLOSE_AucP: [];
  }
}

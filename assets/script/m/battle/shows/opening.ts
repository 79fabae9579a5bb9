import { Node, Sprite } from '#engine';
import type { Field } from '#m/battle/field/Field';
import { BOSS_POS, ENEMY_DRAGON_POS, isTeamUp, ROLE_POS } from '#m/battle/seats';
import { soundAlarm } from '#m/battle/sounds';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { FLOAT_PREFABS } from '#m/uts/floats/looks';
import { setSprite } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import type { S2CBattlefieldReport } from '#types/proto';
import { fleeting, spawn } from './spawn';

const { JXSC_PVP, Zszz_Jifen, Zszz_Taotai, TianTi_Dan, TianTi_Shuang, Boss_FS_Cha, SL_FIGHT_PREVIEW } = BATTLE_TYPE;
const WITHOUT_SUPPRESSION = [JXSC_PVP, Zszz_Jifen, Zszz_Taotai, TianTi_Dan, TianTi_Shuang];
const isRise = (kind: number) => kind === Boss_FS_Cha || kind === SL_FIGHT_PREVIEW;
const SHOW_SECONDS = 1.5;
const BOSS_ALARM = { sheet: 'e/fight/ui_8053', y: 200, order: 50 };
const REALM_ORDER = 10;
const SLOTS = [1, 2, 3];
const FORMATIONS = 'e/prefab/qimendunjia/';

export interface Suppression {
  myRealm: RoleM;
  /** The enemy players whose realm is lower. */
  emeyRealm: RoleM[];
}

export function checkRealm({ T, U }: S2CBattlefieldReport): Suppression | null {
  const players = U.filter((record) => record.T === UNIT_TYPE.Player);
  const own = players.find(({ P }) => P === ROLE_POS);
  if (!own || WITHOUT_SUPPRESSION.includes(T) || (isRise(T) && U.some(({ P }) => P === ENEMY_DRAGON_POS))) return null;
  const myRealm = RoleM.I.GetUser(own);
  const emeyRealm = players
    .filter(({ P }) => isTeamUp(P))
    .map((record) => RoleM.I.GetUser(record))
    .filter(({ d }) => d.RealmLevel < myRealm.d.RealmLevel);
  return emeyRealm.length > 0 ? { myRealm, emeyRealm } : null;
}

const isBossCome = (kind: number) =>
  rowsOf(Config.I.Cfg_FightScene_Data).some((row) => row.IsBoss && Number(row.FBType.split(':')[0]) === kind);

/** Plays the alarm of a boss, then the realm suppression. `onDone` comes when the first step need wait no longer. */
export function playOpening(field: Field, report: S2CBattlefieldReport, onDone: () => void): void {
  const suppression = checkRealm(report);
  const alarmSeconds = isBossCome(report.T) ? SHOW_SECONDS : 0;
  if (alarmSeconds > 0) {
    soundAlarm();
    field.playSheet(BOSS_ALARM.sheet, (alarm) => {
      field.node.addChild(Object.assign(alarm, { y: BOSS_ALARM.y }), BOSS_ALARM.order, 'bossAlarm');
    });
  }
  if (!suppression) {
    onDone();
    return;
  }
  field.later(alarmSeconds, () => realmPress(field, suppression));
  field.later(alarmSeconds + SHOW_SECONDS, onDone);
}

function realmPress(field: Field, { myRealm, emeyRealm }: Suppression): void {
  const holder = fleeting(new Node('jjbg'), SHOW_SECONDS);
  field.node.addChild(holder, REALM_ORDER);
  spawn(`${FLOAT_PREFABS}jingjieyazhi`, holder, (banner) => {
    holder.addChild(banner);
    for (const slot of SLOTS) {
      fillSlot(banner.need(`shangfang/Layout/touxiangkuang${slot}`), [myRealm][slot - 1]);
      fillSlot(banner.need(`xiafang/Layout/touxiangkuang${slot}`), emeyRealm[slot - 1]);
    }
  });
}

function fillSlot(slot: Node, model: RoleM | undefined): void {
  slot.active = Boolean(model);
  if (!model) return;
  const { Show_Head, Show_HeadFrame, RealmLevel } = model.d;
  UIUtils.HdAnS(Show_Head, slot.need('touxiang', Sprite), Show_HeadFrame, slot.need('touxiangkuang', Sprite));
  const order = Config.I.Cfg_RealmLevel_Data[RealmLevel]?.RealmLevel;
  if (order) setSprite(slot.need('jingjie', Sprite), `i/m/player/realm/${order}`);
}

/** The circles of the two formations, under the leaders. */
export function addFCircle(field: Field, [own, enemy]: readonly number[]): void {
  for (const [id, side, seat] of [
    [enemy, 3, BOSS_POS],
    [own, 1, ROLE_POS],
  ]) {
    if (!id) continue;
    spawn(`${FORMATIONS}qimendunjia${side}`, field.node, (circle) => {
      const picture = `${FORMATIONS}qmdj_mesh_${String(id).padStart(2, '0')}_${side}`;
      for (const ring of ['qmdj_mesh_01', 'qmdj_mesh_01 copy'])
        setSprite(circle.need(`New Node/${ring}`, Sprite), picture);
      circle.position = field.placeOf(seat);
      field.battle.addChild(circle);
    });
  }
}

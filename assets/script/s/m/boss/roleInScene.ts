/** What the role can do on a map with foes. */

import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { HostingAnswer, SetM } from '#s/m/set/SetM';

/** The end of an owner's question before leaving. */
export const LOSES_OWNERSHIP = '退出场景将取消归属状态，是否确定离开？';

export const instanceType = (): number => MapCfg.I.currentMap?.InstanceType ?? MapType.Default;

/** Dead, or waiting to rise. */
export const isDown = () => RoleM.I.d.LifeState > 0 || RoleM.I.d.ReviveTime > 0;

export function reviveCost(): ItemCount | null {
  const text = Config.I.Cfg_Map_Data[MapCfg.I.currentMap?.MapId ?? 0]?.ReliveItem;
  return text ? String2Item(text) : null;
}

/** A monster of that template on the map; of any, for 0. One that has fallen comes last. */
export function monsterOnMap(templateId = 0) {
  const units = [...MapMgr.I.mapAllMonster.values()].filter(
    (unit) => unit.isValid && (!templateId || unit.roleModel.userTemplateID === templateId),
  );
  return units.find(({ roleModel }) => roleModel.Hp > 0) ?? units[0];
}

/** Walks there and fights. False when there is no such monster. */
export function goForMonster(templateId = 0): boolean {
  const unit = monsterOnMap(templateId);
  if (unit) E.I.onE(EId.On_CHACT_CLICK, unit.role.resourceType, unit.roleModel, true);
  return Boolean(unit);
}

/** From wherever the role stands. */
export const fightPlayer = (Id: number): void => MapMgr.I.approach.fightNet({ Type: UNIT_TYPE.Player, Id });

export function goForPlayer(userId: number, evenUnseen = false): void {
  const figure = MapMgr.I.getCharacter(userId);
  if (figure) E.I.onE(EId.On_CHACT_CLICK, figure.role.resourceType, figure.roleModel, true);
  else if (evenUnseen) fightPlayer(userId);
}

export function standStill(): void {
  MapMgr.I.approach.resetAutoFightAimID();
  if (MapMove.I.isMove) MapMove.I.moveStop(MapMove.I.roleCellSerial);
}

interface Leaving {
  btnType?: MsgBoxBtnType;
  /** The server decides. */
  evenInFight?: boolean;
}

export function confirmLeaving(question: string, leave: () => void, options: Leaving = {}): void {
  const { btnType = MsgBoxBtnType.Close_Cancel_Confirm, evenInFight = false } = options;
  const func = () => (RoleM.I.isFighting && !evenInFight ? MsgToast.Show('正在战斗中，无法退出场景') : leave());
  MsgBox.Ask(`<color=#8D5D2C>${question}</color>`, func, { btnType });
}

/** One question: while hosting runs, whether to stop it and leave; else the scene's own. */
export function askToLeave(question: string, leave: () => void, options?: Leaving): void {
  SetM.I.stopAutoHelper((answer) => {
    if (answer === HostingAnswer.Stopping) leave();
    else if (answer === HostingAnswer.WasOff) confirmLeaving(question, leave, options);
  }, true);
}

/** What the windows of the contests share. */
import type { Node } from '#engine';
import { AiaMgr } from '#m/mgr/AiaMgr';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import type { CmpBse } from '#m/ui/CmpBse';
import type { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WorldStrFormat } from '#m/uts/texts';
import { showFigure } from '#s/m/role/showFigure';
import { HostingAnswer, SetM } from '#s/m/set/SetM';

export const nameOf = ({ WorldName, Nick }: RoleAttrs) => WorldStrFormat(WorldName) + Nick;

/** On foot and alone: mounts and followers would stand in the neighbours' way. */
export function showContestant(holder: Node, record: RoleAttrs, withTitle = true): void {
  const onFoot = { ...record, Show_Horse_Skin: 0, Show_PetId1: 0, Show_PetAId: 0, Show_WarriorId: 0 };
  showFigure(holder, AiaMgr.I.figureOf(onFoot), withTitle);
}

/** Goes on unless the player keeps hosting on. */
export function afterHosting(view: CmpBse, go: () => void, declined?: () => void): void {
  SetM.I.stopAutoHelper((answer) => view.isValid && (answer === HostingAnswer.Declined ? declined?.() : go()));
}

export function openDialog(path: string, title: string, ...args: unknown[]): void {
  UIMgr.I.showWindowFrameMiddle({ prefabName: `p/m/arena/${path}`, title }, ...args);
}

export function openSmall(path: string, title: string, btnType: MsgBoxBtnType, ...args: unknown[]): void {
  UIMgr.I.showWindowFrameSmall({ prefabName: `p/m/arena/${path}`, title, btnType }, ...args);
}

/** What stands at the head of a rush: its leader, or the first prize. */
import { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Keyed } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { AttrType } from '#m/mgr/PlyArT';
import type { RoleM } from '#m/mgr/RoleM';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BagAni } from '#s/m/bag/BagAni';
import { showFigure } from '#s/m/role/showFigure';
import { ACTRankParam } from './kinds';

export type Showcase = Node & { _fightVal?: number };
type Pose = { x?: number; y?: number; scale?: number };

const FULL_SIZE = { scale: 1 };
const POSES: Keyed<[small: Pose, large?: Pose]> = {
  [AttrType.AttrType_PetASFV]: [{ y: 70 }, { y: 84 }],
  [ACTRankParam.ZQICB]: [{ y: 30 }],
  [ACTRankParam.ZQCB]: [{ y: 94 }, { y: 144 }],
  [ACTRankParam.FBCB]: [{ y: 30 }],
  [ACTRankParam.GWCB]: [{ y: 0 }, { y: 10 }],
  [ACTRankParam.YYCB]: [{ y: 20 }, { y: 20 }],
  [ACTRankParam.TXCB]: [{ y: 30 }, FULL_SIZE],
  [ACTRankParam.ZSCB]: [{ x: 5, y: 50 }],
  [ACTRankParam.CWCB]: [{ y: 20 }, FULL_SIZE],
  [ACTRankParam.XTCB]: [{ y: 30 }, FULL_SIZE],
  [ACTRankParam.YJCB]: [{ y: 20 }, { y: 20 }],
  [ACTRankParam.YXCB]: [{ y: 50 }, { y: 100 }],
  [ACTRankParam.YSCB]: [{ y: 50 }, { y: 50 }],
};

function fairyClass(): Node {
  const holder = new Node('prize');
  AiaCfg.I.showEffect('e/vip/ui_8402', holder, 'loop', (effect) => {
    effect.name = 'AnimNode';
  });
  return holder;
}

export function prizeFigure(itemId: number, scale: number, category: number, small: boolean): Node {
  const node = category === AttrType.AttrType_PetASFV ? fairyClass() : BagAni.GetSkinByIdWithCbPan(itemId);
  return Object.assign(node, { scale }, POSES[category]?.[small ? 0 : 1]);
}

/** The figure dresses itself from the record, king suit and its wings included. */
export function leaderFigure(role: RoleM, scale: number): Node {
  const holder = Object.assign(new Node('leader'), { scale });
  showFigure(holder, AiaMgr.I.getRoleNodeByRoleModel(role), false);
  return holder;
}

export function fightValueOf(itemId: number): number {
  const attrId = Config.I.GetCfgItem(itemId)?.AttrId;
  return attrId ? AttrModel.GetAttribute(attrId).fightValue + AttrModel.GetExtraAttr(attrId).fightValue : 0;
}

import type { Node, WrapMode } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';

function actorOf(line: FuncType, resId: number, front: boolean): Node {
  const facing = front ? ACTION_DIRECT.SHOW : ACTION_DIRECT.SHOW_ALONE;
  switch (line) {
    case FuncType.Horse:
    case FuncType.WarriorPet: {
      const mount = new AiaCom(resId, ACTION_RES_TYPE.HORSE, ACTION_DIRECT.SHOW, ACTION_TYPE.RIDE_ATTACK);
      mount.y = Config.I.SkinAnimIdOffsetMap[resId] ?? 0;
      return mount;
    }
    case FuncType.Weapon:
      return new AiaCom(resId, ACTION_RES_TYPE.WEAPON, facing);
    case FuncType.Precious:
      return new AiaCom(resId, ACTION_RES_TYPE.TRUMP, facing);
    case FuncType.Warrior:
      return new AiaCom(resId, ACTION_RES_TYPE.PET);
    case FuncType.RoleEquip: {
      const role = AiaMgr.I.getRoleNodeByConfig({ ...CfgPse.I.getRoleSkinResID(), roleResID: resId, titleResID: [] });
      role.changeToShow = true;
      return role;
    }
    default:
      return new AiaCom(resId, ACTION_RES_TYPE.WING);
  }
}

/** Loading, taps and effects for a view behind one door, and the display actor of a function type. */
export class VUts {
  static get I(): VUts {
    return single(VUts);
  }

  readonly getSpriteFrame = ResMgr.I.getSpriteFrame.bind(ResMgr.I);
  readonly getSpriteFrameNode = ResMgr.I.getSpriteFrameNode.bind(ResMgr.I);
  readonly getJson = ResMgr.I.getJson.bind(ResMgr.I);
  readonly getText = ResMgr.I.getText.bind(ResMgr.I);
  readonly getFont = ResMgr.I.getFont.bind(ResMgr.I);
  readonly getPrefab = ResMgr.I.getPrefab.bind(ResMgr.I);
  readonly getSound = ResMgr.I.getSound.bind(ResMgr.I);
  readonly click = UIMgr.I.clk;

  createAnimaForSheet(
    path: string,
    onReady: (node: Node) => void,
    owner: object | null,
    wrapMode: WrapMode = 'once',
    onFinished: ((node: Node) => void) | null = null,
    frameRate = 10,
  ): void {
    AiaCfg.I.createAnimaForSheet(path, onReady, owner, wrapMode, onFinished, frameRate);
  }

  /** Shows one actor in place of the holder's children. */
  getSingleAvatar(holder: Node, line: FuncType, resId: number, front = true): void {
    holder.clearChildren();
    holder.addChild(actorOf(line, resId, front));
  }
}

import { Role } from '#m/act/Role';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CfgPse, type RoleParts } from '#m/cfg/CfgPse';
import { RoleM } from '#m/mgr/RoleM';
import type { AttrLists, RoleAttrs } from '#m/mgr/RoleMD';
import { lasting } from '#m/uts/single';

type Look = Partial<RoleParts> & { roleResID: number };

/** Makes the dressed figures of players, for the map and for panels. */
export class AiaMgr {
  static get I(): AiaMgr {
    return lasting(AiaMgr);
  }

  /**
   * The own role, or the role of that record. A figure for the map obeys the display switches and shares the record;
   * one for display has a copy, so that nothing done to it reaches the role.
   */
  getMeRoleNode(forDisplay = true, isFight = false, record: RoleAttrs = RoleM.I.d): Role {
    const model = Object.assign(new RoleM(), {
      userID: record.UserId,
      d: forDisplay ? RoleM.I.deepClone(record) : record,
    });
    return this.getRoleNodeByRoleModel(model, forDisplay, isFight);
  }

  /** The role of that record, for display. */
  figureOf(record: RoleAttrs): Role {
    return this.getMeRoleNode(true, false, record);
  }

  /** Another player. The figure obeys the display switches until it takes the show pose. */
  getRoleNode(player: AttrLists): Role {
    return this.getRoleNodeByRoleModel(RoleM.I.GetUser(player), false);
  }

  getRoleNodeByRoleModel(model: RoleM, forDisplay = true, isFight = false): Role {
    const figure = build(CfgPse.I.getRoleSkinResID(model.d), model, forDisplay, isFight);
    figure.plates.userName = model.d.Nick;
    figure.plates.realm = model.d.RealmLevel;
    return figure;
  }

  /** A figure for display that stands for nobody. */
  getRoleNodeByConfig(look: Look): Role {
    return build(look, new RoleM(), true, false);
  }
}

function build(look: Look, model: RoleM, forDisplay: boolean, isFight: boolean): Role {
  const { PET, ROLE } = ACTION_RES_TYPE;
  const [id, kind] = look.roleResIDJXSC ? [look.roleResIDJXSC, PET] : [look.roleResID, ROLE];
  const figure = new Role(id, kind, ACTION_DIRECT.DEFAULT, ACTION_TYPE.STAND, forDisplay, isFight);
  figure.setRoleModel(model);
  figure.dress(look);
  return figure;
}

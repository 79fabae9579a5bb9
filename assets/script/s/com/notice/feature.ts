import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Feature } from '#s/reg/Feature';
import { LevelUp } from './LevelUp';
import { ZhanLiUp } from './ZhanLiUp';

/** Notices of gains: equipment, levels, fight power. */
export default {
  models() {
    const role = RoleM.I;
    E.I.addE(EId.On_Role_FightValue, (value) => ZhanLiUp.Show(value), role);
    // The level that comes with the login is no rise.
    E.I.addE(EId.On_Role_LevelUp, ({ Level }) => Level > 0 && Level < role.d.Level && LevelUp.Show(Level), role);
    return role;
  },
} satisfies Feature;

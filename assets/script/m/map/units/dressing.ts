import type { AiaPly } from '#m/act/AiaPly';
import { CfgPse, type RoleParts } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import type { RoleAttrs } from '#m/mgr/RoleMD';

/** The shape of everybody who has drawn no other in the survival event. */
export const DEFAULT_DISGUISE = 9;

export const isOnInstance = (kind: number) => MapCfg.I.currentMap?.InstanceType === kind;

/** What the own figure and those of others have in common: parts, names, titles and states. The dragon is the caller's. */
export function dressPlayer(figure: AiaPly, d: RoleAttrs, named = true): RoleParts {
  const parts = CfgPse.I.getRoleSkinResID(d);
  figure.marks.showTrack();
  figure.dress(parts);
  figure.outfit.beastID = Config.I.Cfg_Beast[d.Show_Beast1]?.ShowId;
  figure.plates.userName = named ? d.Nick : '';
  figure.plates.partName = named ? d.MarryPartnerName : '';
  figure.plates.famName = named ? '1' : '';
  figure.plates.realm = d.RealmLevel;
  figure.marks.showGhost(d.LifeState > 0);
  figure.marks.setInspire(d.Inspire_State);
  figure.marks.setInvincible(d.InvincibleState > 0);
  return parts;
}

/** Only the ordinary world has followers. */
export const hasFollowers = () => isOnInstance(MapType.Default);

/** The maps on which gangs fight each other. */
export const showsGangs = () => [3, 4, 5].some(isOnInstance);

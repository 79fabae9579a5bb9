/** What leaving a boss's scene costs the player at this moment. */
import { MapCfg } from '#m/cfg/MapCfg';
import { MapType } from '#m/cfg/mapKinds';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { RDM } from '#s/m/redDot/RDM';
import { BossM } from './BossM';
import { BosAreM } from './bosAre/BosAreM';
import { BstLndM } from './bstLnd/BstLndM';
import { monsterOnMap } from './roleInScene';

const isSelf = (userId = 0) => userId === RoleM.I.d.UserId;

const ownership = (owner: string, owns: () => unknown) => () =>
  owns() ? `${owner}，退出场景将取消归属状态，是否确定离开？` : '';

const prices: Partial<Record<number, () => string>> = {
  [MapType.JJBOSS]: ownership('世界BOSS当前归属于你', () => isSelf(BossM.I.wbOwner.UserId) && monsterOnMap()),
  [MapType.BOSHOME]: ownership('当前拥有BOSS归属', () =>
    rowsOf(BossM.I.gBInfoF(BossM.I.hJoinHid)).some(({ BossOwner }) => isSelf(BossOwner?.UserId)),
  ),
  [MapType.XSD]: ownership('当前拥有BOSS归属', () =>
    BstLndM.I.xsBossByDid(BstLndM.I.FgtDaoId).some(({ info }) => isSelf(info?.BossOwner?.User?.UserId)),
  ),
  [MapType.ZVTJ]: () =>
    RDM.I.getDataById(BosAreM.I.warehouse?.RedId ?? 0)?.isShow ? '本次收益还未领取，是否确定离开？' : '',
};

/** The question of the scene's exit button; '' while leaving costs nothing. */
export const leavePrice = (): string => prices[MapCfg.I.currentMapProtoData?.InstanceType ?? 0]?.() ?? '';

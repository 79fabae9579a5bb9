import { Config } from '#m/cfg/Config';
import { type Keyed, rowsOf } from '#m/cfg/table';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { ActTaskItemData } from '#s/com/actCom/records';
import { TaskState } from '#s/m/task/TaskType';
import type * as proto from '#types/proto';
import { ExmChlN } from './ExmChlN';
import { EXTREME_ACT, type HurtRank, Para } from './ids';
import { clearedOf, factorOf, multiplied } from './rules';

const ORDER: readonly number[] = [TaskState.Done, TaskState.Running, TaskState.Claimed];

/** The sect's run through the layers of the extreme challenge, its rankings and its rewards. */
export class ExmChlM extends ModBse {
  static get I(): ExmChlM {
    return single(ExmChlM);
  }

  readonly actId = EXTREME_ACT;
  currData: proto.S2CGetLimitFightData | null = null;
  sectRkDt: proto.S2CLimitFightSectRank | null = null;
  /** The layer that was shown last. */
  currLayer = 0;
  hadPlayPassEff = false;

  private readonly hurtRanks: Keyed<proto.S2CLimitFightRank> = {};

  /** The milestones: what can be claimed first, what is claimed last. */
  get stagePrizse(): ActTaskItemData[] {
    const data = this.currData;
    if (!data) return [];
    const curr = clearedOf(data);
    const entries = rowsOf(Config.I.Cfg_LimitSpeedReward).map(({ Layer, ItemStr }) => {
      const unclaimed = Layer <= curr ? TaskState.Done : TaskState.Running;
      const state = data.SpeedRewardLayers.includes(Layer) ? TaskState.Claimed : unclaimed;
      return {
        title: `<color=#8d4a2c>仙宗共同通关第${Layer}境</c>`,
        curr,
        target: Layer,
        state,
        itemList: this.itemNumAdd(ItemStr, Para.milestone),
        reddot: state === TaskState.Done,
        rewardCall: () => ExmChlN.I.c_totalRwd(Layer),
      };
    });
    return entries.sort((a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state));
  }

  /** The layers whose reward waits: "3" or "3-5"; empty for none. */
  get unclaimedLayers(): string {
    if (!this.currData) return '';
    const first = this.currData.PlayerLayers + 1;
    const last = clearedOf(this.currData);
    return first < last ? `${first}-${last}` : first === last ? `${last}` : '';
  }

  uptCDt(layers: number[]): void {
    if (this.currData) this.currData.SpeedRewardLayers = layers;
  }

  setHurtDt(type: HurtRank, record: proto.S2CLimitFightRank): void {
    this.hurtRanks[type] = record;
  }

  getHurtDt(type: HurtRank): proto.S2CLimitFightRank | undefined {
    return this.hurtRanks[type];
  }

  itemNumAdd(items: string, index: Para): string {
    return this.itemStrMul(items, this.currData ? factorOf(Config.I, this.currData, index) : 0);
  }

  itemStrMul(items: string, factor?: number): string {
    return multiplied(Config.I, items, factor);
  }

  stageCfg(layer: number) {
    return Config.I.Cfg_LimitFightMoster[layer];
  }

  getFgtPrize(key: number) {
    return Config.I.Cfg_LimitSpeedReward[key];
  }

  getFgtCfg(name: string) {
    return Config.I.Cfg_LimitFightConfig[name];
  }

  getPersonPrize(rank: number) {
    return Config.I.Cfg_LimitIntegralRank[rank];
  }

  getSectPrize(rank: number) {
    return rowsOf(Config.I.Cfg_LimitSectRank).find(({ Sort }) => Sort >= rank);
  }
}

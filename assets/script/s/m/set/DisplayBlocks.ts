import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { RoleM } from '#m/mgr/RoleM';
import { RoleMD } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { single } from '#m/uts/single';

/** By role attribute: the key by which map and battle ask for the switch. Null where they read the attribute. */
export const OTHERS_BLOCKS = {
  PingBi_OtherSkill: STEPB.PBEFFECT,
  PingBi_OtherHelp: STEPB.PBOH,
  PingBi_OtherWing: STEPB.PBWING,
  PingBi_OtherPrecious: STEPB.PBFB,
  PingBi_OtherFaZheng: STEPB.PBFZ,
  PingBi_OtherPlayers: STEPB.PBOP,
  PingBi_AFKFight: STEPB.PBVF,
  PingBi_OwnHelp: null,
};

export const FOLLOWER_BLOCKS = {
  PingBi_OwnPet: STEPB.PBCW,
  PingBi_OwnPetA: STEPB.PBTX,
  PingBi_OwnWarrior: STEPB.PBZS,
  PingBi_OwnKid: STEPB.PBXT,
  PingBi_OwnHero: STEPB.PBYX,
  PingBi_OwnYanJia: STEPB.PBYJ,
  PingBi_OwnAlien: STEPB.PBYS,
  PingBi_OwnSL: STEPB.PBSL,
};

const BLOCKS = { ...OTHERS_BLOCKS, ...FOLLOWER_BLOCKS };
type BlockName = keyof typeof BLOCKS;
export type BlockGroup = Partial<Record<BlockName, STEPB | null>>;

const namesOf = (group: BlockGroup) => Object.keys(group) as BlockName[];
export const attrIdsOf = (group: BlockGroup) => namesOf(group).map((name) => RoleMD.AttrType[name]);

/** Carries the player's "hide this" switches from the role's attributes to where map and battle ask for them. */
export class DisplayBlocks {
  static get instance(): DisplayBlocks {
    return single(DisplayBlocks);
  }

  /** By attribute id: 1 hidden, 0 shown. */
  readonly recvS2CPhonePBSetting: Record<number, number> = {};

  init(): void {
    for (const name of namesOf(BLOCKS)) {
      const take = (value: number, _before?: number) => {
        this.recvS2CPhonePBSetting[RoleMD.AttrType[name]] = value;
        this.refreshAutoData();
      };
      take(RoleM.I.d[name]);
      // The event of the single attribute comes before `On_RoleAttr_Change`, on which figures are dressed anew.
      E.I.addE(RoleM.I.getAttrEId(name), take, this);
    }
  }

  refreshAutoData(): void {
    for (const name of namesOf(BLOCKS)) {
      const key = BLOCKS[name];
      if (key !== null) AiaCfg.I.autoData[key] = this.recvS2CPhonePBSetting[RoleMD.AttrType[name]] ?? 0;
    }
  }
}

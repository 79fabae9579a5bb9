import { Component } from '#engine';
import { type ACTION_RES_TYPE, type ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MapType } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import type { ResId } from './AiaBse';
import type { AiaPly } from './AiaPly';

export interface BodyRecord {
  resID: ResId;
  resType: ACTION_RES_TYPE;
  resDirect: number;
  resAction: ACTION_TYPE;
  ignore: boolean;
  isFight: boolean;
}

/** Takes a monster's body away while its node is hidden, so that a hidden crowd holds no sheets. */
export class NPCCom extends Component {
  figure!: AiaPly;
  localCfg!: BodyRecord;

  override onEnable(): void {
    const { figure } = this;
    if (!figure.role.isValid) {
      const { resID, resType, resDirect, resAction } = this.localCfg;
      figure.outfit.initAiaCom(resID, resType, resDirect, resAction);
      figure.refreshLayer();
    }
    const { theLastCurrentMap, currentMap } = MapData.I;
    const isFieldMonster = figure.isVM && (theLastCurrentMap ?? currentMap)?.InstanceType === MapType.Default;
    if (isFieldMonster && AiaCfg.I.setting(STEPB.PBVF)) figure.cleanAndRefuse(true);
  }

  override onDisable(): void {
    const { figure } = this;
    if (!figure.isValid) return;
    const { role } = figure;
    // The body comes back as what it has become, and facing where it has turned.
    this.localCfg.resID = role.resourceID;
    this.localCfg.resType = role.resourceType;
    this.localCfg.resDirect = role.resourceDirect;
    figure.outfit.animaArray = figure.outfit.animaArray.filter((part) => part !== role);
    role.settle();
    role.destroy();
  }
}

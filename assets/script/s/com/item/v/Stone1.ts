import { Layout, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getQualityName } from '#m/uts/colors';
import { CEquipM } from '#s/com/equip/CEquipM';
import { opensSocket } from '#s/com/equip/equipRows';
import { FeatureM } from '#s/com/equip/FeatureM';
import { EquipFuncId, SOCKETS } from '#s/com/equip/kinds';

import { gemLine, type StoneLine, showStones } from './Stone';

/** A section of an equipment popup: the five sockets of a part of the merged fairy, and their stones' features. */
export class Stone1 extends CmpBse {
  nAttr!: Node;
  nFeatures!: Node;
  tFeature!: RichText;

  /** Whose merged fairy it is. */
  protected get equipment(): CEquipM {
    return CEquipM.I;
  }

  /** Answers the height that the section takes. */
  sData(part: number): number {
    const { equipment } = this;
    const record = equipment.gPartEquip(part, EquipFuncId.TXHT);
    const piece = Config.I.GetCfgItem(record?.ItemId ?? 0);
    const features: number[] = [];
    const lineOf = (socket: number): StoneLine => {
      if (!opensSocket(piece, socket)) {
        const { Quality, Star } = equipment.gStoneNeedQ(socket);
        return {
          name: `${Star > 0 ? `${Star}星` : ''}${getQualityName(Quality)}品解锁`,
          quality: Quality,
          locked: true,
        };
      }
      const gem = equipment.itemOf(equipment.gPartStone(record, socket) ?? '');
      features.push(...(gem?.itemData.FeatureId ?? []));
      return gem ? gemLine(gem.cfg_Item) : { name: '未镶嵌' };
    };
    showStones(this.nAttr, record ? SOCKETS.map(lineOf) : []);
    this.nFeatures.active = features.length > 0;
    this.tFeature.string = features.map((id) => FeatureM.I.gDesc(id)).join('\n');
    this.node.active = part > 0;
    Layout.updateTree(this.node);
    return part > 0 ? this.node.height : 0;
  }
}

import { view } from '#kit';
import { stoneSection } from '#prefab/com/bag/InfEqp/Stone1';
import { pieceTip } from '#prefab/m/fairy/InfEqTX';
import { PMFETp } from '#s/m/player/info/v/fairyGear/PMFETp';
import { PPAMSn } from '#s/m/player/info/v/fairyGear/PPAMSn';

export default view(PMFETp, (self) => pieceTip(self, 'PMFETp', view(PPAMSn, stoneSection, { ref: self.stones })));

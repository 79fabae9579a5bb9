import { place, Text, use, view } from '#kit';
import { LEFT, Popup, TEXT_WIDTH } from '#prefab/com/bag/popupParts';
import { TipBlock } from '#prefab/m/fairy/com/tipParts';
import { CSkTp4 } from '#s/m/player/info/v/heroes/CSkTp4';
import { PHrPSk } from '#s/m/player/info/v/heroes/PHrPSk';
import Skill from '../com/PHrPSk';

export default view(CSkTp4, (self) =>
  place(
    <Popup self={self}>
      <node name="head" size={[TEXT_WIDTH, 112]}>
        {place(Skill, { x: LEFT + 48, y: -20, with: [use(PHrPSk, { ref: self.skilNd })] })}
        <Text name="nameLb" ref={self.nameLb} role="count" fontSize={30} align="left" x={LEFT + 116} y={16} />
        <Text role="light" text="等级：" align="left" x={LEFT + 116} y={-28} />
        <Text name="levLb" ref={self.levLb} role="light" align="left" x={LEFT + 182} y={-28} />
      </node>
      <TipBlock name="pryNod" node={self.pryNod} title={{ text: '技能属性' }} text={self.pryRich} />
      <TipBlock name="effect" title={{ text: '技能效果' }} text={self.currEffRich} />
      <TipBlock name="actNod" node={self.actNod} title={{ text: '激活条件' }} text={self.actRich} />
    </Popup>,
    { name: 'CSkTp4' },
  ),
);

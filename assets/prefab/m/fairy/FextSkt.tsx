import { place, Text, view } from '#kit';
import { Popup } from '#prefab/com/bag/popupParts';
import { FextSkt } from '#s/m/fairy/v/tips/FextSkt';
import { SkillHead, TipBlock } from './com/tipParts';

export default view(FextSkt, (self) =>
  place(
    <Popup self={self}>
      <SkillHead cell={self.sIcon} title={self.skillName}>
        <Text name="levLab" ref={self.levLab} role="light" />
      </SkillHead>
      <TipBlock name="now" title={{ text: '当前效果' }} text={self.cDesc} />
      <TipBlock name="next" node={self.nextBlock} title={{ text: '下级效果' }} text={self.nDesc} />
      <TipBlock name="limit" title={{ ref: self.limitTit }} text={self.limitLab} />
    </Popup>,
    { name: 'FextSkt' },
  ),
);

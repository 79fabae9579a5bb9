import { Gap, place, Rich, Scroll, Text, view } from '#kit';
import { LEFT, Popup, Rule, Section, TEXT_WIDTH, TITLE } from '#prefab/com/bag/popupParts';
import { SkillHead, TipBlock } from '#prefab/m/fairy/com/tipParts';
import { PFXATp } from '#s/m/player/info/v/skins/PFXATp';
import { Tag } from '../com/pageParts';

export default view(PFXATp, (self) =>
  place(
    <Popup self={self}>
      <SkillHead cell={self.iIcon} title={self.tName}>
        <Text role="light" text="等级：" />
        <Text name="tLevel" ref={self.tLevel} role="light" />
        <Gap size={12} />
        <Tag name="skinExtIcon" node={self.skinExtIcon} text="仙" />
        <Tag name="yjicon" node={self.yjicon} text="甲" />
      </SkillHead>
      <TipBlock name="effect" title={{ text: '当前效果' }} text={self.rDesc} />
      <TipBlock name="unlock" title={{ text: '激活条件' }} text={self.tUnlock} />
      <Section name="extension" node={self.extBlock}>
        <Rule />
        <Text {...TITLE} ref={self.Label1} />
        <Scroll ref={self.extScroll} content={self.skinExtList} size={[TEXT_WIDTH, 64]}>
          <node name="step" size={[TEXT_WIDTH, 60]}>
            <Rich name="words" role="light" align="left" width={430} x={LEFT + 78} />
            <sprite name="icon" size={[60, 60]} x={LEFT + 32} />
          </node>
        </Scroll>
      </Section>
    </Popup>,
    { name: 'PFXATp' },
  ),
);

import { place, Rich, Scroll, Text, view } from '#kit';
import { LEFT, Popup, Rule, Section, TEXT_WIDTH, TITLE } from '#prefab/com/bag/popupParts';
import { FSkTip } from '#s/m/fairy/v/tips/FSkTip';
import { SkillHead, TipBlock } from './com/tipParts';

export default view(FSkTip, (self) =>
  place(
    <Popup self={self}>
      <SkillHead cell={self.nde_icon} title={self.lbl_sName}>
        <Text name="starLab" ref={self.starLab} role="light" text="等级：" />
        <Text name="lbl_sLv" ref={self.lbl_sLv} role="light" />
      </SkillHead>
      <TipBlock name="now" title={{ text: '当前效果' }} text={self.lbl_cur} />
      <TipBlock name="nde_next" node={self.nde_next} title={{ text: '下级效果' }} text={self.lbl_next} />
      <TipBlock name="nde_up" node={self.nde_up} title={{ ref: self.lbl_UpTitle }} text={self.lbl_upTip} />
      <Section name="extension" node={self.extBlock}>
        <Rule />
        <Text {...TITLE} ref={self.extTitle} />
        <Scroll ref={self.extScroll} content={self.skinExtList} size={[TEXT_WIDTH, 64]}>
          <node name="row" size={[TEXT_WIDTH, 60]}>
            <sprite name="icon" size={[60, 60]} x={LEFT + 32} />
            <Rich name="words" role="light" align="left" width={430} x={LEFT + 78} />
          </node>
        </Scroll>
      </Section>
    </Popup>,
    { name: 'FSkTip' },
  ),
);

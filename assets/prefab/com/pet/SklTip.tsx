/*
 * Popup describing one pet skill: icon, name and kind at the top, with the texts in a deep card
 * below.
 */
import { Card, Column, Rich, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SklTip } from '#s/com/pet/v/SklTip';
import { SkillIcon } from './skills';

/**
 * The column centres its children, and `former` starts inactive, so the description stands alone
 * in the middle until that second text is switched on.
 */
export default view(SklTip, (self) => (
  <Popup self={self} name="SklTip" size={[560, 400]} title="宠物技能">
    <node name="head" size={[500, 96]}>
      <SkillIcon ref={self.item} x={-190} />
      <Text name="name" ref={self.skillName} role="name" fontSize={28} align="left" x={-130} y={18} />
      <Text name="kind" ref={self.kind} role="caption" fontSize={20} align="left" x={-130} y={-20} />
    </node>
    <Card deep size={[500, 196]}>
      <Column size={[460, 180]} justify="center" gap={14}>
        <Rich name="description" ref={self.description} width={460} />
        <Rich name="former" ref={self.former} role="caption" width={460} active={false} />
      </Column>
    </Card>
  </Popup>
));

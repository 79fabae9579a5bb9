/*
 * Shows a skin skill in a popup: icon, name and level in the head, then the current effect, the
 * next level's effect and the condition for raising it.
 */
import { COLOR, Column, Heading, place, Row, Text, use, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { DeSTip } from '#s/m/grade/v/cells/DeSTip';
import { DSnSkI } from '#s/m/grade/v/cells/DSnSkI';
import Icon from './com/DSnSkI';

/**
 * Shared by the current and next effect, so that both wrap at the same width and can be compared.
 */
const LINES = { width: 420, fontSize: 23, lineHeight: 30, color: COLOR.green };

/**
 * nde_next holds heading and text together, so hiding that one node removes the whole next-level
 * block and leaves the condition.
 */
export default view(DeSTip, (self) => (
  <Popup self={self} name="DeSTip" size={[520, 570]} title="皮肤技能" gap={10}>
    <Row name="head" gap={14}>
      {place(Icon, { with: [use(DSnSkI, { ref: self.icon })] })}
      <Text name="lbl_sName" ref={self.lbl_sName} role="name" fontSize={28} />
      <Text text="等级" />
      <Text name="lbl_sLv" ref={self.lbl_sLv} role="number" fontSize={24} />
    </Row>
    <Heading line={130} label={{ ref: self.curTit }} />
    <Text name="lbl_cur" ref={self.lbl_cur} {...LINES} />
    <Column name="nde_next" node={self.nde_next} width={440} gap={10}>
      <Heading line={130} text="下级效果" />
      <Text name="lbl_next" ref={self.lbl_next} {...LINES} />
    </Column>
    <Heading line={130} text="升级条件" />
    <Text name="lbl_upTip" ref={self.lbl_upTip} fontSize={23} />
  </Popup>
));

/*
 * Shows a dragon soul's details in a floating panel over a veil that closes the view when tapped.
 * The panel is a view of its own: DrgSCm fills its texts and answers its buttons, while DrgSkT
 * holds the row around it and the closing. The panel has a fixed width and takes its height from
 * its content.
 */
import { Layout } from '#engine';
import { art, Btn, CloseHint, Heading, Paper, Rich, Row, Text, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { TapVeil } from '#prefab/com/batRst/parts';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { DrgSCm } from '#s/m/dragon/v/soul/DrgSCm';
import { DrgSkT } from '#s/m/dragon/v/soul/DrgSkT';
import { MarkedBtn } from './parts';

/**
 * Content width inside the 430 px panel, which leaves 29 px on each side. Changing one of the two
 * means checking the other.
 */
const INNER = 372;
/**
 * The container mode fits the panel's height to its children, which is why the Paper below is
 * given a width and no height.
 */
const STACK = {
  type: 'vertical',
  resizeMode: 'container',
  align: 'center',
  spacingY: 8,
  paddingTop: 30,
  paddingBottom: 30,
} as const;

/**
 * The three buttons at 120 px with two gaps of 6 make exactly INNER, 372, so a wider button or a
 * fourth one would stick out. The level-up button has no ref of its own and shows or hides with
 * btn_node.
 */
const soul = view(DrgSCm, (self) => (
  <Paper name="DrgSCm" width={430} with={[use(Layout, STACK)]}>
    <node name="head" size={[INNER, 108]}>
      <ItemCell ref={self.cell} side={100} x={-132} />
      <Text name="soulName" ref={self.soulName} role="name" fontSize={28} align="left" x={-66} y={34} />
      <Text ref={self.soulLv} align="left" x={-66} />
      <Text name="fvLab" ref={self.fvLab} role="number" fontSize={24} align="left" x={-66} y={-32} />
      <sprite name="fvUpIcon" node={self.fvUpIcon} src={art('arrow-up')} x={96} y={-32} />
    </node>
    <Heading text="基础属性" line={110} />
    <Attrs name="self_Attr" ref={self.self_Attr} columns={1} width={INNER} />
    <Heading text="随机属性" line={110} />
    <Attrs name="add_Attr" ref={self.add_Attr} columns={1} width={INNER} />
    <Text name="AttrTips" ref={self.AttrTips} role="caption" fontSize={20} />
    <Heading text="龙魂技能" line={110} />
    <Row gap={14}>
      <SkillCell ref={self.skIcon} side={64} />
      <Text name="skName" ref={self.skName} role="name" />
    </Row>
    <Rich name="curDesc" ref={self.curDesc} fontSize={20} width={INNER} />
    <Rich name="limitRich" ref={self.limitRich} role="caption" fontSize={20} />
    <Rich name="nextDesc" ref={self.nextDesc} role="caption" fontSize={20} width={INNER} />
    <Row name="btn_node" node={self.btn_node} gap={6}>
      <Btn name="unbtn" node={self.unbtn} tone="paper" width={120} text="卸下" onTap={self.onTakeOff} />
      <Btn name="lvbtn" tone="jade" width={120} text="升级" onTap={self.onLevelUp} />
      <MarkedBtn
        name="chabtn"
        node={self.chabtn}
        form="m"
        width={120}
        label={{ ref: self.changeText }}
        onTap={self.onChange}
      />
    </Row>
  </Paper>
));

/**
 * The veil comes first so that it lies beneath the panel. The panel gets no ref here; DrgSkT can
 * reach it through skillPan.
 */
export default view(DrgSkT, (self) => (
  <node name="DrgSkT">
    <TapVeil onTap={self.colse} />
    <Row name="skillPan" node={self.skillPan} gap={6}>
      {soul}
    </Row>
    <CloseHint y={-510} />
  </node>
));

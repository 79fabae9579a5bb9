/*
 * Builds the page on which a dragon's stars are raised node by node. The node positions and the
 * lines between them are worked out once, when the module loads, and are then laid over the shared
 * dragon stage. Below the stage come the current and next star with their power, the skills, the
 * attributes and the payment. DrgSta receives refs to these parts and fills them, while the stage
 * has a controller of its own.
 */
import { art, BigPage, Card, Column, Heading, Rich, Row, Text, tappable, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { StageBtn } from '#prefab/com/skinParts';
import Skill from '#prefab/m/fayBoy/com/FyBySk';
import { AtTop } from '#prefab/m/grade/marks';
import { DRAGON_RULES, NODES } from '#s/m/dragon/ids';
import { DrgSta } from '#s/m/dragon/v/DrgSta';
import { MarkedBtn, Stage, StarSlots } from './parts';

/** The nodes run over the dragon, from its lower left to its lower right. */
const PLACES = Array.from({ length: NODES }, (_, at) => {
  // Runs from 215 degrees down to -35, over the top, in equal steps of 250 / (NODES - 1). A single
  // node would divide zero by zero, so NODES has to be at least 2.
  const angle = ((215 - (250 * at) / (NODES - 1)) * Math.PI) / 180;
  // The first node lands at (-160, -120) and the last at (160, -120), mirrored about the middle.
  return { x: Math.round(195 * Math.cos(angle)), y: Math.round(200 * Math.sin(angle)) - 5 };
});

const threads = PLACES.slice(1).map((to, at) => {
  // The slice dropped the first place, so this index points at the node before `to`. That gives
  // one thread fewer than there are nodes.
  const from = PLACES[at];
  const dx = to.x - from.x;
  const dy = to.y - from.y;
  // A sprite is placed by its centre and turned about it, hence the midpoint. The angle is
  // converted from radians to degrees.
  const lie = { x: from.x + dx / 2, y: from.y + dy / 2, angle: (Math.atan2(dy, dx) * 180) / Math.PI };
  return <sprite src={art('white')} color="#ffe6a0" opacity={170} size={[Math.hypot(dx, dy), 3]} {...lie} />;
});

/**
 * The threads precede the nodes so that they are drawn beneath them. Each node shares the onNode
 * handler, which therefore has to find out from the tap which one was hit; nodes[at] keeps the
 * order along the arc.
 */
export default view(DrgSta, (self) => (
  <BigPage name="DrgSta" grows="picture" gap={8}>
    <Stage src="i/m/dragon/stars" height={550} figure={{ y: -130, scale: 0.82 }} rules={DRAGON_RULES.stars}>
      {threads}
      {PLACES.map((spot, at) =>
        tappable(
          <node name={`Node${at + 1}`} node={self.nodes[at]} size={[72, 72]} {...spot}>
            <sprite name="light" src={art('glow')} size={[130, 130]} color="#ffe6a0" />
            <sprite name="SpriteIcon" size={[60, 60]} />
            <sprite name="SpriteSel" src={art('head-ring')} size={[80, 80]} />
          </node>,
          { onTap: self.onNode },
        ),
      )}
      <StageBtn
        name="btnDesc"
        src="i/m/dragon/btn_book"
        text="详情"
        onTap={self.onDetail}
        x={-272}
        pin={{ bottom: 10 }}
      />
      <StageBtn
        name="BtnStick"
        node={self.BtnStick}
        src="i/m/dragon/btn_combine"
        text="合成"
        onTap={self.onCombine}
        x={272}
        pin={{ bottom: 10 }}
      />
    </Stage>
    <Card height={84}>
      <Row gap={24} height={70}>
        <node name="left_node" size={[256, 70]}>
          <StarSlots name="starLeft" node={self.starLeft} y={16} />
          <Text ref={self.fvLeft} y={-17} />
        </node>
        <sprite name="img_node" node={self.img_node} src={art('arrow')} />
        <node name="right_node" node={self.right_node} size={[256, 70]}>
          <StarSlots name="starRight" node={self.starRight} y={16} />
          <Text ref={self.fvRight} role="number" y={-17} />
        </node>
      </Row>
    </Card>
    <Row name="layoutSkill" node={self.layoutSkill} gap={40}>
      {Skill}
    </Row>
    <Heading label={{ ref: self.nodeTitle }} />
    <Attrs ref={self.listProperty} columns={3} />
    <node size={[652, 28]}>
      <Rich name="starDesc" ref={self.starDesc} fontSize={21} />
    </node>
    <Column name="paying" node={self.paying} gap={6}>
      <Cost ref={self.cost} />
      <MarkedBtn name="btnActive" node={self.btnActive} label={{ ref: self.verb }} onTap={self.onActive} />
    </Column>
    <AtTop node={self.full} text="已满星" />
  </BigPage>
));

import type { NodeProps } from '#engine/markup';
import { art, Badge, BigPage, Btn, Card, Heading, Picture, Plate, place, Row, Scroll, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { LINE_UP_RULES } from '#s/m/temPrt/ids';
import { TemPrt } from '#s/m/temPrt/v/TemPrt';
import { pairCard, partnerCard } from './cards';

function Slot({ position, ...props }: NodeProps & { position: number }) {
  return (
    <node name={`slot${position}`} x={210 * (position - 2)} y={position === 2 ? -70 : -100} {...props}>
      <sprite src={art('dais')} size={[196, 56]} y={-6} />
      <node name="NodeAni" scale={0.9} />
      <sprite name="NodeNo" src={art('arrow-down')} size={[44, 44]} y={50} />
      <Plate name="Sprite" size={[200, 36]} y={214}>
        <Row name="Layout" gap={4}>
          <sprite name="SpriteMark" size={[30, 30]} />
          <Text name="Label1" role="count" fontSize={19} />
          <Text name="Label2" role="count" fontSize={19} />
        </Row>
      </Plate>
      <Text role="count" fontSize={22} text={`${position}号位`} y={-42} />
      <Btn name="Btn1" form="s" tone="paper" text="下阵" y={-86} />
      <Btn name="Btn2" form="s" text="上阵" y={-86}>
        <Badge x={54} y={18} />
      </Btn>
    </node>
  );
}

/** Name, caption, and place in the sketch; the numbered ones are the player's. */
const SEATS = [
  ['1', '1号位', -190, 70],
  ['2', '2号位', 0, 70],
  ['3', '3号位（队长）', 190, 70],
  ['left', '队友', -190, -100],
  ['own', '主角', 0, -100],
  ['right', '队友', 190, -100],
] as const;

export default view(TemPrt, (self) => (
  <BigPage
    name="TemPrt"
    gap={10}
    grows="cards/list"
    over={[
      place(partnerCard, { name: 'tmpti1', node: self.tmpti1, active: false }),
      place(pairCard, { name: 'tmpti2', node: self.tmpti2, active: false }),
    ]}
  >
    <Picture src="i/m/temPrt/camp" height={470}>
      <node name="positions" node={self.pannelLi[0]}>
        {[1, 2, 3].map((position) => (
          <Slot position={position} node={self.aniList[position - 1]} />
        ))}
      </node>
      <Plate name="sketch" node={self.pannelLi[1]} size={[600, 376]} y={-28}>
        <node name="upPosNode" node={self.upPosNode} y={30}>
          {SEATS.map(([name, text, x, y]) => (
            <node {...{ name, x, y }}>
              <sprite src={art('dais')} size={[150, 44]} />
              {Number(name) ? <sprite name="mark" size={[64, 64]} y={40} /> : <sprite src="i/com/medal/role" y={44} />}
              <Text role="light" text={text} y={-40} />
            </node>
          ))}
        </node>
      </Plate>
      <Help msgId={LINE_UP_RULES} x={-288} y={198} />
      <Btn name="toSketch" node={self.rightBtnLi[0]} form="s" tone="jade" text="队伍站位" x={254} y={198} />
      <Btn name="toPositions" node={self.rightBtnLi[1]} form="s" tone="jade" text="我的伙伴" x={254} y={198} />
    </Picture>
    <Text name="noTips" ref={self.noTips} fontSize={23} size={[640, 32]} />
    <Heading text="可上阵伙伴" />
    <node name="cards" size={[652, 430]}>
      <Scroll grid content={self.content} size={[652, 430]} ground={<Card deep />} inset={7} gap={6} padding={10} />
      <Text name="noContent" node={self.noContent} role="heading" text="暂无出战中的伙伴" />
    </node>
  </BigPage>
));

/*
 * Lays out the core page: a horizontal list of cores, the chosen one on a stage with its stars,
 * then attributes, skill, cost and three actions. The list asks renderCore to fill its cells, and
 * everything below the list is bound to the page itself. The same cell also serves the suits'
 * list.
 */
import { art, BigPage, Card, Line, Plate, Rich, Row, SingleList, Text, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { ARROWS, FullMark, ListArrows, MainBtn, Stand } from '#prefab/com/skinParts';
import { YJCore } from '#s/m/yanJia/v/YJCore';
import { Stage, TabRoom } from '../parts';
import CoreCell from './com/YJCrIt';

/**
 * Four cells of 130 with gaps of 24 and padding of 22 take 44 + 520 + 72 = 636 of the 652 width,
 * so a change to one of them shifts where the fifth is cut. The attributes hang from y 88 and have
 * 92 units before the line at -4. The cost and the full mark share one place in need, where the
 * mark starts hidden.
 */
export default view(YJCore, (self) => (
  <BigPage name="YJCore" grows="picture" gap={6}>
    <TabRoom />
    <SingleList
      horizontal
      ref={self.n_scroll}
      list={ARROWS}
      render={self.renderCore}
      item={CoreCell}
      size={[652, 140]}
      inset={6}
      gap={24}
      padding={22}
      ground={<Card deep />}
    >
      <ListArrows />
    </SingleList>
    <Stage self={self} src="i/com/vista/abyss" height={440}>
      <Stand y={-112}>
        <node node={self.n_Ani} y={130} scale={1.2} />
      </Stand>
      <Plate solid size={[92, 40]} x={-250} y={-110}>
        <sprite src={art('star-on')} size={[28, 28]} x={-18} />
        <Text ref={self.lab_star} role="count" fontSize={24} x={16} />
      </Plate>
    </Stage>
    <Card height={200}>
      <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={88} />
      <Line width={600} y={-4} />
      <Text ref={self.Skill_name} role="name" y={-28} />
      <Rich ref={self.Skill_desc} fontSize={20} width={610} y={-66} />
    </Card>
    <node name="need" size={[652, 56]}>
      <Cost ref={self.cost} />
      <FullMark node={self.n_Full} text="已满级" active={false} />
    </node>
    <Row name="foot" height={80} gap={40}>
      <MainBtn name="btn_Star" node={self.btn_Star} tone="jade" text="升星" onTap={self.onStar} />
      <MainBtn name="btn_UpCore" node={self.btn_UpCore} text="升级" onTap={self.onLevelUp} />
      <MainBtn name="btn_ActCore" node={self.btn_ActCore} text="激活" onTap={self.onActivate} />
    </Row>
  </BigPage>
));

import {
  Bar,
  BigPage,
  Card,
  COLOR,
  Heading,
  Picture,
  Plate,
  Row,
  Stars,
  Text,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { Edge, FullMark, MainBtn } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { SwrdJZ } from '#s/m/swordH/v/SwrdJZ';
import Formation from './SwdJIt';

const HEIGHT = 520;

export default view(SwrdJZ, (self) => (
  <BigPage name="SwrdJZ" grows="picture" gap={6}>
    <Picture src="i/com/vista/abyss" height={HEIGHT}>
      <node node={self.ani} y={22} scale={1.2} />
      <Edge side="top" height={HEIGHT}>
        <sprite name="SpriteName" ref={self.SpriteName} y={220} />
        <Plate solid size={[130, 40]} x={-246} y={220}>
          <Text name="LabelJie" ref={self.LabelJie} role="light" color={COLOR.gold} />
        </Plate>
      </Edge>
      <Edge side="bottom" height={HEIGHT}>
        <Stars node={self.stars} lit={5} y={-166} scale={1.3} />
        <Power ref={self.power} y={-220} />
        {tappable(
          <node name="SpriteSkill" size={[104, 116]} x={254} y={-186}>
            <SkillCell ref={self.skill} side={78} y={16} />
            <Plate solid size={[104, 30]} y={-42}>
              <Text ref={self.skillName} role="light" fontSize={18} />
            </Plate>
          </node>,
          { onTap: self.on_skill_clicked },
        )}
      </Edge>
    </Picture>
    <VirtualList
      horizontal
      ref={self.list}
      render={self.onRenderList}
      item={Formation}
      size={[652, 140]}
      inset={6}
      gap={24}
      padding={22}
      ground={<Card deep />}
    />
    <Card height={192}>
      <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={84} />
      <Heading label={{ ref: self.LabelState }} y={-20} />
      <Bar ref={self.bar} width={560} label={{ ref: self.barText, role: 'light' }} y={-62} />
      <Text ref={self.lock_label} y={-62} />
    </Card>
    <node name="foot" size={[652, 128]}>
      <Row name="items" node={self.items} height={120} x={-150} />
      <MainBtn name="BtnGo" node={self.Btn} onTap={self.on_upstar_clicked} x={196} />
      <FullMark node={self.SpriteFull} text="已满阶" active={false} />
    </node>
  </BigPage>
));

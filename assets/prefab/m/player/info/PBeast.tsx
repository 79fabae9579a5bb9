import { BigPage, Card, Picture, Plate, Row, tappable, VirtualList, view } from '#kit';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { Edge, SkinName, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { PBeast } from '#s/m/player/info/v/beasts/PBeast';
import { BEAST_PARTS } from '#s/m/role/beast/kinds';
import Beast from '../com/PBstIt';
import { PieceSlot, TabRoom, Tag } from '../com/pageParts';

const STAGE = 600;

export default view(PBeast, (self) => (
  <BigPage name="PBeast" grows="picture" gap={8}>
    <TabRoom />
    <VirtualList
      name="beasts"
      horizontal
      ref={self.list}
      render={self.renderBeast}
      item={Beast}
      size={[652, 140]}
      ground={<Card deep />}
      inset={8}
    />
    <Picture src="i/m/role/beast/top" height={STAGE}>
      <Stand y={-66}>
        <sprite name="figure" ref={self.figure} size={[300, 300]} y={112} />
      </Stand>
      <Edge side="top" height={STAGE}>
        <SkinName ref={self.title} y={260} />
      </Edge>
      <Edge side="bottom" height={STAGE}>
        <Power ref={self.power} y={-154} />
        <Plate solid size={[540, 104]} y={-238}>
          {BEAST_PARTS.map((part) => (
            <PieceSlot name={`slot${part}`} node={self.nEquipList[part - 1]} side={84} x={(part - 3) * 104} />
          ))}
        </Plate>
      </Edge>
    </Picture>
    <Card height={136}>
      <Row gap={18}>
        {tappable(
          <SkillCell name="awakening" ref={self.nAwakeSkill} named side={84}>
            <Tag text="觉醒" x={-22} y={48} />
          </SkillCell>,
          { onTap: self.showAwakening },
        )}
        {BEAST_PARTS.map((part) =>
          tappable(<SkillCell name={`skill${part}`} node={self.nSkillList[part - 1]} named side={84} />),
        )}
      </Row>
    </Card>
    <Attrs ref={self.attrs} columns={3} />
  </BigPage>
));

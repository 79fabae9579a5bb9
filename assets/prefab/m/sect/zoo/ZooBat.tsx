import { Plate, place, Rich, Row, Scroll, Text, tappable, use, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Ownership } from '#prefab/m/boss/com/BosBlg';
import { CONTROLS_Y, Controls } from '#prefab/m/boss/com/controls';
import head from '#prefab/m/com/PetHed';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { CItem } from '#s/m/sect/zoo/v/bar/CItem';
import { ZooBat } from '#s/m/sect/zoo/v/bar/ZooBat';
import { AutoCatch, CoolDown } from './barParts';
import Slot from './com/CItem';

const HEAD_SCALE = 0.8;
const pet = (
  <node name="pet" size={[104, 118]}>
    {place(head, { name: 'head', scale: HEAD_SCALE })}
  </node>
);

export default view(ZooBat, (self) => (
  <node name="ZooBat">
    <Ownership ref={self.beast} />
    <Edge side="topLeft">
      <Row name="buffs" node={self.buffs} anchor={[0, 0.5]} x={-346} y={330} gap={8}>
        {tappable(
          <node name="buff" size={[56, 56]} active={false}>
            <sprite name="icon" size={[56, 56]} />
          </node>,
        )}
      </Row>
      <Plate name="found" solid size={[124, 430]} x={-290} y={66}>
        <Text role="title" fontSize={24} text="已发现" y={190} />
        <VirtualList ref={self.ListV} render={self.renderPet} item={pet} size={[108, 370]} y={-20} gap={2} />
      </Plate>
    </Edge>
    <Edge side="topRight">
      <Plate name="records" solid size={[236, 196]} x={234} y={190}>
        <Text role="title" fontSize={22} text="寻兽记录" y={78} />
        <Scroll ref={self.recordScroll} size={[222, 146]} y={-16}>
          <Rich
            ref={self.record}
            role="light"
            align="left"
            anchor={[0.5, 0.5]}
            fontSize={17}
            lineHeight={24}
            width={216}
          />
        </Scroll>
      </Plate>
    </Edge>
    <Edge side="bottom">
      <CoolDown self={self} y={-176} />
      <Plate name="slots" solid size={[374, 136]} x={-60} y={-288}>
        <Row gap={6}>
          {[0, 1, 2].map((at) => place(Slot, { name: `slot${at}`, with: [use(CItem, { ref: self.slots[at] })] }))}
        </Row>
      </Plate>
      <Plate name="score" solid size={[104, 136]} x={190} y={-288}>
        <ItemCell ref={self.score} side={84} onDark y={16} />
        <Text ref={self.scoreCount} role="count" fontSize={20} y={-46} />
      </Plate>
    </Edge>
    <Edge side="bottomLeft">
      <Row anchor={[0, 0.5]} x={-352} y={CONTROLS_Y} gap={10}>
        <AutoCatch self={self} text="自动寻兽" onTap={self.tapAutoSearch} />
        <Medallion name="btnRecords" icon="chat" text="捕获播报" onTap={self.showRecords} />
      </Row>
    </Edge>
    <Controls ref={self.controls} without={['inspire', 'cure', 'revive', 'enemies']} />
  </node>
));

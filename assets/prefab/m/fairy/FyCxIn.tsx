import { art, BIG, BigPage, Btn, Card, Plate, place, Rich, Row, Text, tappable, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, Cost } from '#prefab/com/growth';
import { SOCKETS } from '#s/com/equip/kinds';
import { FCInIt } from '#s/m/fairy/v/gear/FCInIt';
import { FyCxIn } from '#s/m/fairy/v/gear/FyCxIn';
import Socket from './com/FCInIt';
import { DETAILS, NothingWorn, OnGearStage } from './com/gearParts';
import { MergedStage, UnderToggles } from './com/parts';

const PLACES = [
  [0, 170],
  [134, 66],
  [88, -128],
  [-88, -128],
  [-134, 66],
];

export default view(FyCxIn, (self) => (
  <BigPage name="FyCxIn" grows="picture" gap={4}>
    <UnderToggles />
    <MergedStage src="i/m/fairy/top_night">
      <node name="ring" node={self.ring} y={36}>
        <sprite src={art('glow')} size={[420, 420]} color="#c9e6ff" opacity={150} />
        {tappable(<ItemCell name="nItem" ref={self.nItem} side={108} />, { onTap: self.showPiece })}
        <Plate solid size={[130, 32]} y={-72}>
          <Text name="tTarget" ref={self.tTarget} role="name" fontSize={21} />
        </Plate>
        {SOCKETS.map((socket, at) =>
          place(Socket, {
            name: `socket${socket}`,
            x: PLACES[at][0],
            y: PLACES[at][1],
            with: [use(FCInIt, { ref: self.nStoneList[at] })],
          }),
        )}
      </node>
      <OnGearStage self={self} />
    </MergedStage>
    <node name="details" node={self.details} size={[BIG.width, DETAILS]}>
      <Card height={222} y={75}>
        <node name="stone" node={self.stoneBlock}>
          <Row height={40} gap={16} y={78}>
            <Text name="tName" ref={self.tName} role="name" fontSize={27} />
            <Text name="tLv" ref={self.tLv} role="heading" />
          </Row>
          <Attrs ref={self.nAttr} width={620} anchor={[0.5, 1]} y={50} />
          <Rich name="rSpecial" ref={self.rSpecial} fontSize={20} width={600} y={-68} />
        </node>
        <node name="nEmpty" node={self.nEmpty}>
          <Text ref={self.emptyText} role="heading" fontSize={32} y={34} />
          <Btn name="nSource" form="s" width={150} tone="jade" text="获取符石" onTap={self.toSource} y={-36} />
        </node>
      </Card>
      <Cost ref={self.cost} text="升级消耗" y={-68} />
      <Row name="buttons" gap={24} y={-144}>
        <Btn name="bBreak" node={self.bBreak} tone="paper" text="分解" onTap={self.toBreak} />
        <Btn name="bEquip" node={self.bEquip} form="l" width={220} text="一键镶嵌" onTap={self.inlayAll} />
        <Btn name="bInstead" node={self.bInstead} form="l" width={220} text="一键替换" onTap={self.replaceAll} />
        <Btn name="bLvUp" node={self.bLvUp} tone="jade" text="一键升级" onTap={self.raiseAll} />
      </Row>
    </node>
    <NothingWorn node={self.nothingWorn} />
  </BigPage>
));

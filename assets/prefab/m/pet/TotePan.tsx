import {
  art,
  Badge,
  BigPage,
  Btn,
  Card,
  Column,
  Heading,
  Line,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  Text,
  VirtualList,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Help, Power } from '#prefab/com/widgets';
import { TOTEM_RULES } from '#s/m/pet/totem/ids';
import { TotePan } from '#s/m/pet/v/totem/TotePan';
import { Entrance } from './com/parts';
import Head from './com/ToteHed';

const PANEL = [652, 252] as const;

const totemRow = (
  <node size={[150, 138]}>
    <sprite name="bg" src={art('cell-0')} size={[100, 100]} y={15} />
    <sprite name="icon" y={15} />
    <node name="border" y={15} scale={1.08} />
    <sprite name="sel" src={art('cell-chosen')} size={[100, 100]} y={15} />
    <Text name="desc" role="count" fontSize={19} size={[110, 26]} y={-18} />
    <Text name="name" role="name" fontSize={22} size={[140, 28]} y={-52} />
    <Badge x={46} y={56} />
  </node>
);

const slot = (
  <node name="slot1" size={[92, 92]}>
    <sprite src={art('cell-0')} size={[88, 88]} opacity={220} />
    <sprite name="suo" src={art('lock')} />
    <sprite name="add" src={art('round-plus')} />
    <node name="info">
      {place(Head, { name: 'head', scale: 0.9, y: -12 })}
      <Plate name="bg" size={[104, 26]} y={-58}>
        <Text name="name" role="light" fontSize={16} size={[100, 22]} />
      </Plate>
    </node>
    <Badge x={42} y={42} />
  </node>
);

const step = (
  <node size={[632, 55]}>
    <Line size={[600, 2]} y={-28} />
    <sprite name="state" x={-290} />
    <Text name="desc" fontSize={21} align="left" x={-264} y={12} />
    <Text name="attr" fontSize={19} align="left" size={[490, 26]} x={-264} y={-13} />
    <Text name="pro" fontSize={22} align="right" x={310} />
  </node>
);

export default view(TotePan, (self) => (
  <BigPage name="TotePan" gap={8} grows="picture">
    <VirtualList
      ref={self.m_scroll}
      render={self.renderRow}
      item={totemRow}
      horizontal
      size={[652, 152]}
      ground={<Card deep />}
      inset={7}
    />
    <Picture src="i/m/pet/totem_top" height={580}>
      <node name="altar" y={-42}>
        <sprite src={art('dais')} size={[270, 74]} y={-96} />
        <sprite name="toTeAni" node={self.toTeAni} />
        <node name="addList" node={self.addList}>
          {slot}
        </node>
        <Plate size={[190, 46]} y={292}>
          <Text name="toteName" ref={self.toteName} role="count" fontSize={30} />
        </Plate>
        <Btn name="fill" node={self.upBtnList[0]} text="一键上阵" y={-150} onTap={self.fill} />
        <Btn name="improve" node={self.upBtnList[1]} text="一键提升" y={-150} onTap={self.improve} />
        <Btn name="clear" node={self.upBtnList[2]} tone="paper" text="一键下阵" y={-150} onTap={self.takeAllDown} />
        <Power ref={self.batNode} y={-214} scale={0.9} />
        <Entrance name="otherBtn" icon="btn_waiyuan" x={-280} y={-200} onTap={self.showHelpPets} />
        <Entrance name="fulingBtn" node={self.fulingBtn} icon="btn_fuling" x={280} y={-200} onTap={self.openFuLing} />
        <Plate name="gear" node={self.gearPlate} size={[70, 28]} x={280} y={-146}>
          <Row gap={0}>
            <Text name="totemLev" ref={self.totemLev} role="light" fontSize={19} />
            <Text role="light" fontSize={19} text="级" />
          </Row>
        </Plate>
      </node>
      <Help msgId={TOTEM_RULES} x={290} pin={{ top: 4 }} />
    </Picture>
    <Card name="lockPan" node={self.lockPan} size={PANEL}>
      <Column gap={4}>
        <Heading text="解锁条件" />
        <Row height={114} gap={16}>
          <ItemCell ref={self.keyItem} side={80} named />
          <Text name="lockLab" ref={self.lockLab} fontSize={28} />
        </Row>
        <Btn name="unlock" node={self.unlockBtn} form="l" text="解锁" onTap={self.unlock}>
          <Badge x={104} y={28} />
        </Btn>
      </Column>
    </Card>
    <Scroll
      name="unlockPan"
      node={self.unlockPan}
      content={self.steps}
      size={PANEL}
      ground={<Card />}
      inset={6}
      gap={3}
    >
      {step}
    </Scroll>
  </BigPage>
));

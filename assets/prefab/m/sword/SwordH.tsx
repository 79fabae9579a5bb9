import { art, BigPage, Btn, Card, Column, Heading, Picture, place, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, Cost } from '#prefab/com/growth';
import { Edge, FullMark, MainBtn, StageBtn } from '#prefab/com/skinParts';
import { Help, Power } from '#prefab/com/widgets';
import Slot from '#prefab/m/role/swordH/com/SwrdIt';
import { SWORD_RULES } from '#s/m/swordH/ids';
import { SwordH } from '#s/m/swordH/v/SwordH';

const HEIGHT = 640;
const ART = 'i/m/role/swordH/';
/** Three slots down each side, and the two core slots over and under the sword. */
const PLACES = [
  [-190, 196],
  [190, 196],
  [-246, 56],
  [246, 56],
  [-190, -84],
  [190, -84],
  [0, 240],
  [0, -136],
];

export default view(SwordH, (self) => (
  <BigPage name="SwordH" grows="picture" gap={6}>
    <Picture src={`${ART}top`} height={HEIGHT}>
      <sprite src={art('rays')} size={[400, 400]} color="#9fd8ff" opacity={190} y={56} />
      <sprite src={`${ART}sword`} angle={45} scale={0.86} y={54} />
      <node name="slots" node={self.node_slot}>
        {PLACES.map(([x, y], at) => place(Slot, { name: `slot${at + 1}`, x, y }))}
      </node>
      <Edge side="top" height={HEIGHT}>
        <Help name="BtnHelp" msgId={SWORD_RULES.souls} x={290} y={284} />
      </Edge>
      <Edge side="bottom" height={HEIGHT}>
        <Power ref={self.power} x={-140} y={-268} />
        <StageBtn name="btn_zl" src={`${ART}btn_zl`} text="总览" onTap={self.onGuide} x={88} y={-258} />
        <StageBtn name="btn_xb" src={`${ART}btn_xb`} text="获取" onTap={self.onSources} x={180} y={-258} />
        <StageBtn
          name="btn_fj"
          node={self.btn_fj}
          src={`${ART}btn_fj`}
          text="分解"
          onTap={self.onResolve}
          x={272}
          y={-258}
        />
      </Edge>
    </Picture>
    <Row height={50} gap={16}>
      <Text name="LabelDesc" ref={self.LabelDesc} />
      <Btn name="LabelGo" form="s" tone="paper" text="前往" onTap={self.onTower} />
    </Row>
    <node name="foot" size={[652, 296]}>
      <Column name="chosen" node={self.chosenBlock} size={[652, 296]} gap={6}>
        <Card height={150}>
          <ItemCell ref={self.node_item} side={104} x={-250} />
          <Text name="soulName" ref={self.item_name} role="name" fontSize={25} align="left" x={-178} y={50} />
          <Text name="nextHead" node={self.nextHead} role="caption" text="下一级" x={60} y={50} />
          <Attrs ref={self.node_attrs} columns={1} width={490} anchor={[0.5, 1]} x={64} y={26} />
        </Card>
        <node size={[652, 54]}>
          <Cost ref={self.cost} />
          <FullMark node={self.next_man} text="已满级" active={false} />
        </node>
        <Row height={78} gap={40}>
          <MainBtn name="btn_changed" node={self.btn_changed} tone="jade" text="更换" onTap={self.onChange} />
          <MainBtn name="btn_lvup" node={self.btn_lvup} text="升级" onTap={self.onLevelUp} />
        </Row>
      </Column>
      <Card deep name="nothing" node={self.nothing} height={290} active={false}>
        <Heading text="以魂养剑" line={160} y={40} />
        <Text text="点击上方的镶嵌位，镶嵌第一个剑魂" y={-20} />
      </Card>
    </node>
  </BigPage>
));

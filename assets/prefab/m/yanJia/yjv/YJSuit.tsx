/*
 * Lays out the suit page: a horizontal list of suits, the suit on its stage, its six pieces, and a
 * card and foot for forging or upgrading a piece. The list is filled through renderSuit, and the
 * rest is bound to the page itself.
 */
import { BigPage, Card, Plate, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, SkillCell } from '#prefab/com/growth';
import { FullMark, MainBtn, Stand } from '#prefab/com/skinParts';
import { YJSuit } from '#s/m/yanJia/v/YJSuit';
import { PieceRow, Stage, TabRoom } from '../parts';
import SuitCell from './com/YJCrIt';

/**
 * Three cells of 130 with gaps of 70 and padding of 54 take 108 + 390 + 140 = 638 of the 652
 * width. In the foot the two upgrade buttons stand side by side, from -65 to 105 and from 116 to
 * 316. The forge button at 196 lies over the second, so forging and upgrading are alternatives
 * that the script must switch. The needs hang from the left end and grow right, toward the
 * buttons.
 */
export default view(YJSuit, (self) => (
  <BigPage name="YJSuit" grows="picture" gap={6}>
    <TabRoom />
    <VirtualList
      horizontal
      ref={self.list}
      render={self.renderSuit}
      item={SuitCell}
      size={[652, 140]}
      inset={6}
      gap={70}
      padding={54}
      ground={<Card deep />}
    />
    <Stage self={self} src="i/com/vista/ember" height={396}>
      <Stand y={-92} scale={0.95}>
        <node node={self.n_Ani} />
      </Stand>
      {tappable(
        <node name="btn_Suit" size={[100, 116]} x={254} y={-110}>
          <SkillCell ref={self.Suit_icon} side={78} y={16} />
          <Plate solid size={[100, 30]} y={-42}>
            <Text role="light" fontSize={18} text="偃甲技能" />
          </Plate>
        </node>,
        { onTap: self.onSkill },
      )}
    </Stage>
    <PieceRow node={self.n_Equip} gap={16} />
    <Card height={138}>
      <ItemCell name="Up_Item" ref={self.Up_Item} x={-262} />
      <Text name="piece" ref={self.Up_name} role="name" x={56} y={48} />
      <Attrs ref={self.attr_Up} width={508} anchor={[0.5, 1]} x={56} y={26} />
    </Card>
    <node name="foot" size={[652, 130]}>
      <Row name="needs" node={self.needs} height={120} gap={6} anchor={[0, 0.5]} x={-316} />
      <MainBtn name="btn_dz" node={self.btn_dz} text="打造" onTap={self.onForge} x={196} />
      <MainBtn name="btn_up" node={self.btn_up} tone="jade" width={170} text="升级" onTap={self.onUp} x={20} />
      <MainBtn name="btn_Oneup" node={self.btn_Oneup} width={200} text="一键升级" onTap={self.onOneKeyUp} x={216} />
      <FullMark node={self.n_Ymj} text="已满级" active={false} />
    </node>
  </BigPage>
));

import { art, Badge, BigPage, Btn, Heading, Picture, Row, Strip, Text, view } from '#kit';
import { Attrs, NeedCell } from '#prefab/com/growth';
import { Help, Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { Band, Entry } from '#prefab/m/xiuXan/parts';
import { DrugBadge, GOD_KINDS } from '#s/m/drug/ids';
import { GodDan } from '#s/m/xiaDan/v/GodDan';
import { Furnace } from './parts';

const RULES = 20168;
const PLACES = [
  [-240, 50],
  [240, 50],
  [-240, -130],
  [240, -130],
];

export default view(GodDan, (self) => (
  <BigPage name="GodDan" gap={12} grows="picture">
    <Picture src="i/m/xiaDan/godTop" height={640}>
      <Furnace pill={self.pill} side={116} effect={self.effect} y={-84} scale={1.15} />
      {GOD_KINDS.map((kind, at) => (
        <sprite
          name={`Sprite${kind}`}
          node={self.itemList[at]}
          src={art('cell-5')}
          size={[104, 104]}
          x={PLACES[at][0]}
          y={PLACES[at][1]}
        >
          <sprite name="SpriteIcon" size={[84, 84]} />
          <sprite name="SpriteSel" src={art('cell-chosen')} size={[104, 104]} />
          <Text name="LabelNum" role="count" fontSize={23} y={-70} />
          <Dot id={DrugBadge.Role_God_Drug + kind} x={44} y={44} />
        </sprite>
      ))}
      <node name="sky" height={640} pin={{ top: 0 }}>
        <Band size={[440, 60]} y={272}>
          <Row gap={14} height={52}>
            <sprite ref={self.cName} />
            <Text ref={self.cGrade} role="title" fontFamily="serif" fontSize={30} />
          </Row>
        </Band>
        <Help name="btnHelp" msgId={RULES} x={-280} y={274} />
        <Entry name="btnAllFV" src="i/m/role/entry/sheet" text="总属性" x={266} y={256} onTap={self.openTotals} />
      </node>
      <Power ref={self.fightValue} pin={{ bottom: 14 }} />
    </Picture>
    <Heading text="神丹属性" />
    <Attrs ref={self.tArrt} />
    <Strip size={[652, 40]}>
      <Text text="升阶加成" align="left" x={-306} />
      <Text ref={self.bArrt} role="number" align="right" x={306} />
    </Strip>
    <Row name="foot" height={180} gap={56}>
      <NeedCell ref={self.itemIcon} />
      <Btn name="btnUse" node={self.btnUse} form="l" text="服用" onTap={self.advance}>
        <Badge name="img_hongdian" x={104} y={28} />
      </Btn>
      <Btn name="btnUp" node={self.btnUp} form="l" text="升阶" onTap={self.advance}>
        <Badge name="img_hongdian" x={104} y={28} />
      </Btn>
      <sprite name="full" node={self.full} src="i/m/xiuXan/full" />
    </Row>
  </BigPage>
));

import type { Label } from '#engine';
import type { Bindings, NodeProps, Settings } from '#engine/markup';
import {
  ArrowBtn,
  art,
  BIG,
  BigPage,
  Card,
  COLOR,
  Column,
  Heading,
  Picture,
  Plate,
  place,
  Rich,
  Row,
  Scroll,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import WornCell from '#prefab/com/bag/EqItem';
import { Attrs } from '#prefab/com/growth';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { EqItem } from '#s/com/v/EqItem';
import { PEqpPn } from '#s/m/player/info/v/gear/PEqpPn';
import { PSwdCI } from '#s/m/player/info/v/gear/PSwdCI';
import { SeqItm } from '#s/m/player/info/v/gear/SeqItm';
import SoulSlot from '../com/PSwdCI';

type Self = { self: Bindings<PEqpPn> };
const TEN = Array.from({ length: 10 }, (_, at) => at);
const column = { width: BIG.width, gap: 6 } as const;

function Header({
  text,
  value,
  open,
  ...props
}: NodeProps & { text: string; value: Settings<Label>['ref']; open?: boolean }) {
  return tappable(
    <Plate solid size={[BIG.width, 54]} {...props}>
      <Text role="title" fontSize={30} text={text} align="left" x={-302} />
      <Text name="value" ref={value} role="count" fontSize={23} color="#ffe27a" text="战力 0" align="right" x={262} />
      <node name="Sprite" x={294} scaleY={open ? 1 : -1}>
        <sprite src={art('arrow')} angle={90} scale={0.7} />
      </node>
    </Plate>,
  );
}

const special = view(SeqItm, (self) =>
  tappable(
    <node size={[150, 124]}>
      <ItemCell ref={self.itemNd} side={92} y={15} />
      <sprite name="grey" ref={self.iconSp} size={[72, 72]} y={15} />
      <Text name="name" ref={self.nameLb} role="name" fontSize={20} y={-47} />
    </node>,
    { onTap: self.onTap },
  ),
);

function Worn({ self }: Self) {
  const seat = (at: number) => ({
    name: `part${at + 1}`,
    x: at % 2 ? 270 : -270,
    y: 228 - 114 * Math.floor(at / 2),
    scale: 0.93,
  });
  return (
    <node name="rolLst" node={self.rolLst} size={[BIG.width, 574]}>
      <Picture src="i/m/player/info/card" size={[420, 570]}>
        <sprite src={art('dais')} y={-170} scale={0.8} />
        <node name="figure" node={self.aniNd} y={-160} scale={1.3} />
      </Picture>
      {TEN.map((at) => place(WornCell, { ...seat(at), with: [use(EqItem, { ref: self.coreAr[at], shType: 1 })] }))}
    </node>
  );
}

const SOUL_SEATS = [
  [-150, 180],
  [150, 180],
  [-235, 60],
  [235, 60],
  [-235, -62],
  [235, -62],
  [-110, -178],
  [110, -178],
];

function Souls({ self }: Self) {
  return (
    <Column name="swdLst" node={self.swdLst} {...column} gap={10} active={false}>
      <Picture src="i/m/role/swordH/top" height={510}>
        <node name="effect" node={self.swordEff} y={20} />
        <sprite src="i/m/role/swordH/sword" y={20} />
        {SOUL_SEATS.map(([x, y], at) =>
          place(SoulSlot, { name: `slot${at + 1}`, x, y, with: [use(PSwdCI, { ref: self.comps[at] })] }),
        )}
      </Picture>
      <Card size={[BIG.width, 130]}>
        <node name="chosen">
          <ItemCell ref={self.node_item} side={96} x={-256} />
          <Text name="name" ref={self.item_name} role="name" fontSize={26} align="left" x={-192} />
          <Rich ref={self.item_Desc} align="left" width={290} x={20} />
        </node>
        <Text node={self.pryNoNod1} role="caption" fontSize={22} text="尚未镶嵌剑魂" />
      </Card>
      <Heading text="剑魂总属性" />
      <Card deep size={[BIG.width, 224]}>
        <Scroll ref={self.soulScroll} size={[624, 204]}>
          <Attrs ref={self.swrd_Nod} width={624} />
        </Scroll>
        <Text node={self.pryNoNod2} role="caption" fontSize={22} text="暂无剑魂属性" />
        <ArrowBtn to="down" name="btn_SL" node={self.btn_SL} onTap={self.moreSouls} y={-112} active={false} />
      </Card>
    </Column>
  );
}

function Block({
  text,
  block,
  notice,
}: {
  text: string;
  block: Settings<AttrBlock>['ref'];
  notice: NodeProps['node'];
}) {
  return (
    <Card deep size={[212, 232]}>
      <Text role="heading" fontSize={26} text={text} y={92} />
      <Scroll size={[196, 178]} y={-20}>
        <Attrs ref={block} columns={1} width={196} />
      </Scroll>
      <Text node={notice} role="caption" fontSize={22} text="未激活" y={-14} />
    </Card>
  );
}

function Kings({ self }: Self) {
  return (
    <Column name="kngLst" node={self.kngLst} {...column} gap={10} active={false}>
      <Row name="suits" node={self.layContent} height={96} gap={24}>
        {tappable(
          <node size={[96, 96]}>
            <sprite name="marker" src={art('cell-chosen')} size={[96, 96]} />
            <sprite name="icon" size={[84, 84]} />
          </node>,
        )}
      </Row>
      <Picture ref={self.kngBg} src="i/m/role/wztz/bg_suit_1" height={480}>
        <node name="effect" node={self.kngAni} y={-130} />
        <node name="figure" node={self.kngFigure} y={-130} scale={1.2} />
        <Plate solid size={[260, 40]} y={-200}>
          <Text ref={self.kngName} role="light" fontSize={24} color={COLOR.gold} />
        </Plate>
        {TEN.map((at) => (
          <ItemCell
            name={`king${at + 1}`}
            ref={self.kngAr[at]}
            side={82}
            x={at % 2 ? 266 : -266}
            y={180 - 90 * Math.floor(at / 2)}
          />
        ))}
      </Picture>
      <Card size={[BIG.width, 96]}>
        <Text role="heading" fontSize={26} text="套装技能" x={-250} />
        <Rich ref={self.clePry} align="left" width={490} x={-180} />
      </Card>
      <Row height={232}>
        <Block text="套装属性" block={self.atvPra} notice={self.pryAct1} />
        <Block text="命格属性" block={self.mgPra} notice={self.pryAct2} />
        <Block text="神翼属性" block={self.wingPra} notice={self.pryAct3} />
      </Row>
    </Column>
  );
}

export default view(PEqpPn, (self) => (
  <BigPage name="PEqpPn" gap={12} grows="coreNd/rolLst/picture">
    <Column name="coreNd" node={self.coreNd} {...column}>
      <Header name="rolBtn" node={self.rolBtn} text="角色装备" value={self.coreBat} open />
      <Worn self={self} />
    </Column>
    <Column name="speNd" node={self.speNd} {...column}>
      <Header name="speBtn" node={self.speBtn} text="特殊装备" value={self.speBat} open />
      <Row name="speLst" node={self.speLst} height={134}>
        {[1, 2, 3, 4].map((iType) =>
          place(special, { name: `special${iType}`, with: [use(SeqItm, { ref: self.speAr[iType - 1], iType })] }),
        )}
      </Row>
    </Column>
    <Column name="swdNd" node={self.swdNd} {...column}>
      <Header name="swdBtn" node={self.swdBtn} text="剑魂" value={self.swordBat} />
      <Souls self={self} />
    </Column>
    <Column name="kngNd" node={self.kngNd} {...column}>
      <Header name="kngBtn" node={self.kngBtn} text="王者套装" value={self.kngBat} />
      <Kings self={self} />
    </Column>
  </BigPage>
));

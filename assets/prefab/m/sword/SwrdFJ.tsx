import { Btn, Card, Check, DialogPage, Heading, Row, Text, VirtualList, view } from '#kit';
import { getQualityName } from '#m/uts/colors';
import { ItemCell } from '#prefab/com/bag/BgItem';
import SoulRow from '#prefab/m/role/swordH/com/SwdFJi';
import { QUALITIES, SwrdFJ } from '#s/m/swordH/v/SwrdFJ';

export default view(
  SwrdFJ,
  (self) => (
    <DialogPage size={[680, 960]} gap={6}>
      <VirtualList
        ref={self.m_scroll}
        render={self.renderRow}
        item={SoulRow}
        lanes={2}
        laneGap={6}
        gap={6}
        size={[620, 508]}
        inset={10}
        ground={<Card deep />}
      >
        <Text node={self.nothing} fontSize={24} text="没有可分解的剑魂" />
      </VirtualList>
      <Card name="yield" size={[620, 166]}>
        <Heading line={140} text="分解可获得" y={58} />
        <Row name="gains" node={self.getitems_content} height={112} gap={30} y={-20}>
          <ItemCell named side={84} />
        </Row>
      </Card>
      <Row name="checks" gap={30}>
        {QUALITIES.map((quality, at) => (
          <Check
            name={`quality${quality}`}
            text={`${getQualityName(quality)}品`}
            ref={self.togs[at]}
            onChange={self.onQuality}
          />
        ))}
      </Row>
      <Check name="Tog1" text="获得勾选品质的剑魂时自动分解" ref={self.auto_check} />
      <Btn name="btn_resolve" form="l" text="分解" onTap={self.onResolve} />
    </DialogPage>
  ),
  { title: '剑魂分解' },
);

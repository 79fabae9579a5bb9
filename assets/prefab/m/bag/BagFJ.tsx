import type { NodeProps, Settings } from '#engine/markup';
import { BIG, BigPage, Btn, DropDown, Picture, Row, Tabs, Text, type TextProps, use, view } from '#kit';
import type { CombBox } from '#m/cmp/CombBox';
import { Tap } from '#m/cmp/Tap';
import { PickGrid } from '#prefab/com/pickYield';
import { BagFJ } from '#s/m/bag/v/smelt/BagFJ';

type FilterProps = NodeProps & { at: number; title: TextProps; box: Settings<CombBox>['ref'] };

function Filter({ at, title, box, ...props }: FilterProps) {
  return (
    <node size={[206, 84]} x={(at - 1) * 222} {...props}>
      <Text {...title} y={28} />
      <DropDown ref={box} size={[206, 50]} y={-15} />
    </node>
  );
}

export default view(
  BagFJ,
  (self) => (
    <BigPage name="BagFJ" grows="pick" gap={10}>
      <Picture src="i/m/bag/top-break" size={[BIG.width, 120]} />
      <Tabs
        name="kinds"
        texts={['凶兽装备', 'Zorvan装备', '王者套装']}
        tabWidth={206}
        gap={16}
        refs={[0, 1, 2].map((at) => self.toggles[at])}
        onChange={self.onTog}
      />
      <node name="filters" size={[BIG.width, 84]} zIndex={1}>
        <node
          name="no_Bg"
          node={self.no_Bg}
          size={[2000, 3200]}
          active={false}
          with={[use(Tap, { handler: self.hideSelNode })]}
        />
        <Filter name="byOwner" at={0} title={{ ref: self.lbl_EqpName }} box={self.filters[0]} />
        <Filter name="byStar" at={1} title={{ ref: self.lbl_StarName }} box={self.filters[1]} />
        <Filter
          name="byQuality"
          node={self.qualityFilter}
          at={2}
          title={{ text: '装备品质筛选' }}
          box={self.filters[2]}
        />
      </node>
      <PickGrid ref={self.pick} height={628} />
      <Row name="foot" gap={40}>
        <Btn name="bt_OneSel" tone="jade" text="一键选择" onTap={self.pickAll} />
        <Btn name="bt_Com" node={self.takeButton} form="l" text="分解" onTap={self.decompose} />
      </Row>
    </BigPage>
  ),
  { BtnStrs: '分解' },
);

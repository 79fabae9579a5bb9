/*
 * Provides the one layout behind the retrieval panels, with a picture, a list of rows and a button
 * for retrieving everything. The caller's `kind` picks the picture, sets the row height and is
 * handed on to the FindList component.
 */
import { Btn, Card, Picture, Plate, Rich, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { FindKind } from '#s/m/daily/ids';
import { FindList } from '#s/m/daily/v/practice/FindList';
import { FindRow } from '#s/m/daily/v/practice/FindRow';
import { Price, SubPage } from '../parts';

/**
 * Builds the row for a given height, 138 for resources and 104 otherwise. The description stays 28
 * below the top edge: y is 69 - 28 = 41 in the tall row and 52 - 28 = 24 in the low one. The other
 * parts are placed from the centre.
 */
const row = (height: number) =>
  view(FindRow, (self) => (
    <Card height={height}>
      <Rich ref={self.TaDes} fontSize={24} align="left" x={-304} y={height / 2 - 28} />
      <ItemRow node={self.Pcnt} side={76} anchor={[0, 0.5]} x={-304} y={-18} />
      <Text ref={self.points} role="number" align="left" x={-304} y={-20} />
      <Price node={self.price} x={240} y={26} />
      <Btn name="Bt_ZH" tone="jade" form="s" text="找回" x={240} y={-18} onTap={self.find} />
    </Card>
  ));

/** The panel of either retrieval. */
export const findList = (name: string, kind: FindKind) =>
  view(
    FindList,
    (self) => (
      <node name={name}>
        <SubPage grows="list">
          <Picture src={`i/m/daily/practi/find_${kind}`} height={200}>
            <Plate size={[190, 40]} x={216} y={-66}>
              <Text ref={self.ZH_des} role="light" />
            </Plate>
          </Picture>
          <VirtualList
            ref={self.scroll_list}
            render={self.renderRow}
            item={row(kind === FindKind.resources ? 138 : 104)}
            stretch={0.35}
            height={634}
          />
          <Btn name="findAll" form="l" text="一键找回" onTap={self.findAll} />
        </SubPage>
      </node>
    ),
    { kind },
  );

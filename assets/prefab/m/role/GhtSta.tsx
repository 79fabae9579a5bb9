/*
 * Lays out the star page for `GhtSta`, with the three-into-one bench inside the equipment header.
 */
import { BigPage, Plate, Text, view } from '#kit';
import { ThreeIntoOne } from '#prefab/com/triad';
import { GhtSta } from '#s/m/role/ghost/v/pages/GhtSta';
import { Header } from './ghostHeader';

/**
 * `full` stands at the bench's place and comes after it, so it covers the bench when shown.
 */
export default view(GhtSta, (self) => (
  <BigPage name="GhtSta" grows="NodeTop/picture">
    <Header ref={self.equipsNode} height={870} checkEqp>
      <ThreeIntoOne ref={self.triad} x={108} y={30} />
      <Plate solid name="full" node={self.full} size={[340, 72]} x={108} y={30}>
        <Text role="title" fontSize={32} text="该装备已满星" />
      </Plate>
    </Header>
  </BigPage>
));

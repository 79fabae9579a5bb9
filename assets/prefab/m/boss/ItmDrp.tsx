import { BigPage, Card, Picture, Rich, Text, tappable, VirtualList, view } from '#kit';
import { DrpItm } from '#s/m/boss/v/records/DrpItm';
import { ItmDrp } from '#s/m/boss/v/records/ItmDrp';
import { When } from './com/dated';

const row = view(DrpItm, (self) =>
  tappable(
    <Card name="DrpItm" size={[648, 96]}>
      <When self={self} x={-246} />
      <Rich ref={self.content} fontSize={21} width={440} align="left" x={-168} />
      <sprite name="upImg" node={self.upImg} src="i/m/boss/pinned" x={300} y={32} />
    </Card>,
    { onTap: self.tapped },
  ),
);

export default view(ItmDrp, (self) => (
  <node name="ItmDrp">
    <BigPage grows="list" gap={10} over={<Text node={self.empty} role="caption" text="暂无掉落记录" active={false} />}>
      <Picture src="i/m/boss/drops" height={240} />
      <VirtualList ref={self.list} render={self.onListVRender} item={row} size={[652, 748]} gap={6} />
    </BigPage>
  </node>
));

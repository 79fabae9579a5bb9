/*
 * A foldable ranking panel with a virtual list of entries and a tip at the foot.
 */
import { COLOR, Line, Plate, Text, VirtualList, view } from '#kit';
import { SRankList } from '#s/m/com/v/SRankList';
import { ENTRY_SIZE, FoldButton, UnfoldButton } from './parts';

/**
 * The list covers y 158 to -178, between the line at 164 and the tip. The tab's left and top edges
 * match the panel's, at -128 and 215, so folding keeps it in the same corner.
 */
export default view(SRankList, (self) => (
  <node name="SRankList" size={[256, 430]}>
    <Plate name="box" node={self.rkBox} solid size={[256, 430]}>
      <Text name="title" ref={self.labT2} role="title" fontSize={27} text="排行榜" size={[150, 36]} y={188} />
      <FoldButton node={self.swhClose} x={102} y={188} onTap={self.fold} />
      <Line width={236} y={164} />
      <VirtualList ref={self.listCpt} render={self.listRender} size={[ENTRY_SIZE[0], 336]} gap={4} y={-10} />
      <Text name="tip" ref={self.labTip} role="light" color={COLOR.gold} fontSize={18} size={[236, 26]} y={-195} />
    </Plate>
    <UnfoldButton
      node={self.swhOpen}
      x={-102}
      y={127}
      title={{ ref: self.labT1, text: '排行榜' }}
      onTap={self.unfold}
    />
  </node>
));

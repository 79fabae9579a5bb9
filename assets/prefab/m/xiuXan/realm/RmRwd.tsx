/*
 * Shows a dialog with a scrolling list of realm prizes, each row bound to RmRdIt, and a fixed
 * caption about the countdown beneath it.
 */
import { art, Card, COLOR, DialogPage, Text, VirtualList, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { RmRdIt } from '#s/m/xiuXan/v/realm/RmRdIt';
import { RmRwd } from '#s/m/xiuXan/v/realm/RmRwd';
import { Band, Offer } from '../parts';

/**
 * The ordinary prizes start at x -278 and run right: two cells of 88 with a gap of 10 end at -92,
 * and a third would land on the limited prize, which begins at -38 - 44 = -82. The claim button
 * and the claimed seal share one spot, with the tip close by, so these are alternatives for the
 * script to switch.
 */
const prizeRow = view(RmRdIt, (self) => (
  <Card name="RmRdIt" size={[590, 190]}>
    <Band size={[560, 46]} y={62}>
      <Text ref={self.sp_lv} role="title" fontSize={32} />
    </Band>
    <ItemRow node={self.nde_dly} side={88} gap={10} anchor={[0, 0.5]} x={-278} y={-16} />
    <node name="limited" node={self.nde_limit} x={-38} y={-16}>
      <ItemCell ref={self.limitCell} side={88} />
      <sprite name="SpriteMark" src="i/m/xiuXan/realm/limited" x={-18} y={36} />
      <Text name="countdown" ref={self.lbl_cTme} role="number" color={COLOR.red} fontSize={19} y={-58} />
    </node>
    <Text ref={self.lbl_tips} size={[250, 30]} fontSize={21} x={156} y={-20} />
    <Offer name="btn_rec" node={self.btn_rec} form="m" width={160} x={186} y={-20} onTap={self.claim} />
    <sprite name="claimed" node={self.nde_nor} src={art('seal-claimed')} x={186} y={-20} />
  </Card>
));

export default view(RmRwd, (self) => (
  <DialogPage name="RmRwd" size={[650, 730]}>
    <VirtualList ref={self.list} render={self.renderPrize} item={prizeRow} size={[590, 598]} />
    <Text role="caption" fontSize={20} text="在倒计时结束前圆满，可额外获得限时奖励" />
  </DialogPage>
));

import { Btn, Card, DialogPage, Rich, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { RbRdIt } from '#s/m/daily/v/escort/RbRdIt';
import { RobRcd } from '#s/m/daily/v/escort/RobRcd';
import { WIDTH } from './pieces';

const row = view(RbRdIt, (self) => (
  <Card size={[WIDTH, 170]}>
    <Rich ref={self.Des} fontSize={21} align="left" width={550} x={-275} y={48} />
    <ItemRow node={self.cnt} anchor={[0, 0.5]} x={-275} y={-30} />
    <Btn name="Bt_FC" node={self.Bt_FC} text="复仇" x={190} y={-30} onTap={self.avenge} />
    <sprite name="FCCG" node={self.FCCG} src="i/m/daily/dlyAct/shenNv/revenge_won" x={190} y={-30} />
    <sprite name="FCSB" node={self.FCSB} src="i/m/daily/dlyAct/shenNv/revenge_lost" x={190} y={-30} />
  </Card>
));

export default view(RobRcd, (self) => (
  <DialogPage
    name="RobRcd"
    size={[650, 900]}
    over={<Text name="SpriteNo" node={self.SpriteNo} role="heading" text="一路平安，暂无被截记录" active={false} />}
  >
    <VirtualList ref={self.ScrV} render={self.renderRow} item={row} size={[WIDTH, 810]} />
  </DialogPage>
));

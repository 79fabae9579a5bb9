import { Card, COLOR, DialogPage, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { BJYSQI } from '#s/m/newAct/bjys/v/BJYSQI';
import { BJYSRk } from '#s/m/newAct/bjys/v/BJYSRk';

const row = view(BJYSQI, (self) => (
  <Card name="BJYSQI" size={[580, 158]}>
    <sprite name="ground" ref={self.ground} size={[564, 44]} y={50} />
    <Text ref={self.rankLb} role="light" fontSize={23} outline={[COLOR.redInk, 2.4]} align="left" x={-262} y={50} />
    <node name="head" node={self.head} size={[78, 78]} x={-232} y={-24} />
    <sprite name="vacant" node={self.vacant} src="i/com/kit/head-ring" size={[78, 78]} x={-232} y={-24}>
      <Text role="heading" text="?" color={COLOR.caption} />
    </sprite>
    <Text ref={self.nameLb} role="name" color={COLOR.text} align="left" size={[190, 30]} x={-180} y={-10} />
    <Text ref={self.caption} role="caption" fontSize={18} align="left" x={-180} y={-42} />
    <Text ref={self.value} role="number" fontSize={20} align="left" x={-88} y={-42} />
    <ItemRow node={self.prizes} side={78} gap={8} anchor={[1, 0.5]} x={276} y={-24} />
  </Card>
));

export default view(BJYSRk, (self) => (
  <DialogPage name="BJYSRk" size={[650, 860]} gap={8}>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[580, 690]} gap={6} />
    <Card name="own" size={[580, 64]}>
      <Text text="我的排名：" align="left" x={-264} />
      <Text name="myRank" ref={self.myRank} role="number" fontSize={24} align="left" x={-152} />
      <Text ref={self.myScore} align="right" x={264} />
    </Card>
  </DialogPage>
));

import { art, Badge, BIG, BigPage, Btn, Card, Picture, Plate, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { HFSZ } from '#s/m/newAct/hfsz/v/HFSZ';
import { HFSZIt } from '#s/m/newAct/hfsz/v/HFSZIt';

const WIDTH = BIG.width;

const event = view(HFSZIt, (self) => (
  <Card name="HFSZIt" size={[WIDTH, 370]}>
    <Picture ref={self.picture} src="i/m/newAct/hfsz/img_sczzzd" size={[640, 150]} y={104}>
      <Plate name="time" size={[240, 38]} pin={{ right: 12, top: 10 }}>
        <Text ref={self.time} role="light" fontSize={20} />
      </Plate>
    </Picture>
    {['胜者豪礼', '参与豪礼'].map((title, at) => (
      <Card deep name={title} size={[312, 132]} x={at ? 162 : -162} y={-42}>
        <Text role="heading" fontSize={24} text={title} y={46} />
        <ItemRow node={self.boxes[at]} gap={8} side={78} y={-16} />
      </Card>
    ))}
    <sprite name="stamp" node={self.stamp} src={art('seal-claimed')} scale={0.8} y={-44} />
    <Btn name="go" tone="jade" text="前往" x={-100} y={-146} onTap={self.go} />
    <Btn name="get" node={self.getBtn} text="领取" x={100} y={-146} onTap={self.claim}>
      <Badge x={78} y={22} />
    </Btn>
  </Card>
));

export default view(HFSZ, (self) => (
  <BigPage name="HFSZ" grows="list">
    <ActivityHead ref={self.head} src="i/m/newAct/banner/first-merged" />
    <VirtualList name="list" ref={self.list} render={self.renderEvent} item={event} size={[WIDTH, 748]} />
  </BigPage>
));

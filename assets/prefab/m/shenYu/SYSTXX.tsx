import { BIG, BigPage, Btn, Card, COLOR, Picture, Plate, Text, VirtualList, view } from '#kit';
import { SYSTIt } from '#s/m/newAct/shenYu/v/altar/SYSTIt';
import { SYSTXX } from '#s/m/newAct/shenYu/v/altar/SYSTXX';

const altar = view(SYSTIt, (self) => (
  <Card name="SYSTIt" size={[632, 156]}>
    <sprite ref={self.icon} size={[130, 116]} x={-236} y={6} />
    <Text ref={self.altarName} role="name" fontSize={25} align="left" x={-156} y={46} />
    <Text ref={self.place} role="caption" align="left" x={-36} y={46} />
    <Text ref={self.output} role="body" fontSize={20} align="left" x={-156} y={10} />
    <Text ref={self.state} role="caption" align="left" x={-156} y={-26} />
    <Btn name="go" form="s" tone="jade" text="前往" x={244} y={46} onTap={self.go} />
    <Btn name="pray" node={self.btnPray} form="s" text="祈祷" x={244} onTap={self.pray} />
    <Btn name="give" form="s" tone="red" text="放弃" x={244} y={-46} onTap={self.giveUp} />
  </Card>
));

export default view(SYSTXX, (self) => (
  <BigPage name="SYSTXX" grows="list">
    <Picture src="i/com/vista/jade" height={220}>
      <Plate solid size={[300, 64]} y={-60}>
        <Text role="light" text="占领神坛" x={-50} />
        <Text ref={self.count} role="count" fontSize={30} color={COLOR.gold} x={60} />
      </Plate>
    </Picture>
    <VirtualList
      ref={self.list}
      render={self.renderAltar}
      item={altar}
      size={[BIG.width, 740]}
      inset={6}
      ground={<Card deep />}
    >
      <Text name="SpriteNo" node={self.SpriteNo} role="heading" text="尚未占领神坛，去地图上夺取吧" active={false} />
    </VirtualList>
  </BigPage>
));

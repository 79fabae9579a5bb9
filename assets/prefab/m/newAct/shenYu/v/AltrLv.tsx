import { art, Btn, Card, Rich, Text, tappable, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { AltrLv } from '#s/m/newAct/shenYu/v/altar/AltrLv';
import { AltrPt } from '#s/m/newAct/shenYu/v/altar/AltrPt';

const partner = view(AltrPt, (self) =>
  tappable(
    <Card name="AltrPt" size={[132, 150]}>
      <node name="head" node={self.head} y={14} />
      <sprite name="chosen" node={self.chosenMark} src={art('cell-chosen')} size={[128, 146]} />
    </Card>,
    { onTap: self.pick },
  ),
);

export default view(AltrLv, (self) => (
  <Popup self={self} name="AltrLv" size={[650, 860]} title="神坛祈祷" gap={10} stays>
    <Rich ref={self.words} fontSize={20} width={580} />
    <Rich ref={self.yields} fontSize={20} width={580} />
    <Rich ref={self.quality} fontSize={22} />
    <Rich ref={self.bonus} fontSize={20} width={580} />
    <VirtualList
      ref={self.list}
      render={self.renderPartner}
      item={partner}
      lanes={4}
      gap={8}
      inset={10}
      size={[590, 480]}
      ground={<Card deep />}
    >
      <Text name="SpriteNo" node={self.SpriteNo} role="heading" text="暂无符合条件的伙伴" active={false} />
    </VirtualList>
    <Btn name="BtnStart" node={self.BtnStart} form="l" text="开始祈祷" onTap={self.pray} />
    <Text ref={self.cost} role="caption" />
  </Popup>
));

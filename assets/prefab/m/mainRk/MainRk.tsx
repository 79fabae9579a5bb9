import { Badge, BigPage, Btn, Card, Row, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { OwnPlace, Places, Podium } from '#prefab/com/ranking';
import { MainRk } from '#s/m/mainRk/v/MainRk';
import button from './com/RnkBtn';

const PARTS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

export default view(
  MainRk,
  (self) => (
    <BigPage name="MainRk" grows="body" gap={10}>
      <node name="top" size={[652, 380]}>
        <Podium name="node1" ref={self.podiums[0]} src="i/m/mainRk/server" />
        <Podium name="node2" ref={self.podiums[1]} src="i/m/mainRk/cross" seats={1} active={false} />
        <sprite name="word" ref={self.word} x={-226} y={148} />
        <Btn name="btnWorship" node={self.btnWorship} text="膜拜" width={140} x={240} y={144} onTap={self.worship}>
          <Badge x={62} y={24} />
        </Btn>
        <sprite name="worshipped" node={self.worshipped} src="i/m/mainRk/worshipped" x={250} y={134} />
      </node>
      <Card deep size={[652, 76]}>
        <Row name="gear" node={self.gearHolder} gap={6}>
          {PARTS.map((part) => (
            <ItemCell ref={self.gear[part]} side={56} />
          ))}
        </Row>
      </Card>
      <node name="body" size={[652, 442]}>
        <VirtualList
          name="boards"
          ref={self.buttons}
          render={self.renderButton}
          item={button}
          size={[150, 442]}
          gap={6}
          x={-251}
          pin={{ top: 0, bottom: 0 }}
        />
        <Places ref={self.places} size={[492, 442]} x={80} pin={{ top: 0, bottom: 0 }} />
      </node>
      <OwnPlace ref={self.own} />
    </BigPage>
  ),
  { BtnStrs: '本服排行,跨服排行' },
);

import { BIG, BigPage, Btn, Card, Picture, Plate, RoundBtn, Row, Text, use, VirtualList, view } from '#kit';
import { TimeDw } from '#s/com/TimeDw';
import { AunHse } from '#s/m/newAct/aunHse/v/AunHse';
import lot from './com/AucLot';

const LIST = 672;

export default view(AunHse, (self) => (
  <BigPage name="AunHse" gap={10} grows="lots">
    <Picture name="banner" src="i/m/newAct/banner/auction" ref={self.banner} height={240}>
      <Plate name="time" size={[280, 40]} pin={{ left: 14, top: 12 }}>
        <Text
          ref={self.timeLb}
          role="light"
          fontSize={21}
          size={[260, 32]}
          with={[use(TimeDw, { ref: self.countdown })]}
        />
      </Plate>
      <RoundBtn kind="help" name="rules" onTap={self.showRules} pin={{ right: 12, top: 12 }} />
    </Picture>
    <Row name="bar" size={[BIG.width, 62]} gap={20}>
      <Plate name="purse" solid size={[220, 48]}>
        <Row gap={6} height={36}>
          <sprite ref={self.currency} size={[34, 34]} />
          <Text ref={self.purse} role="count" fontSize={24} />
        </Row>
      </Plate>
      <Plate name="leading" solid size={[200, 48]}>
        <Text ref={self.leading} role="light" fontSize={22} size={[180, 34]} />
      </Plate>
      <Btn name="log" form="s" tone="paper" width={150} text="竞拍记录" onTap={self.showLog} />
    </Row>
    <VirtualList
      name="lots"
      ref={self.list}
      render={self.renderLot}
      item={lot}
      size={[BIG.width, LIST]}
      inset={8}
      ground={<Card deep />}
    >
      <Text name="empty" node={self.empty} role="caption" fontSize={26} text="暂无拍品" y={-LIST / 2} active={false} />
    </VirtualList>
  </BigPage>
));

import { art, DialogPage, Row, Text, tappable, VirtualList, view } from '#kit';
import { Level, OwnLine } from '#prefab/m/arena/parts';
import { KRank } from '#s/m/match/king/v/KRank';
import row from './com/KRItem';

export default view(KRank, (self) => (
  <DialogPage name="KRank" size={[650, 866]} gap={8}>
    <Row>
      {['当前排行', '上周排行'].map((text, at) =>
        tappable(
          <sprite name={`tab${at}`} node={self.tabs[at]} src={art('button-paper-s-up')} size={[170, 46]}>
            <sprite name="slt" src={art('button-jade-s-up')} size={[170, 46]} />
            <Text name="txt" fontFamily="serif" fontSize={23} text={text} />
          </sprite>,
          { onTap: at ? self.showWeek : self.showCurrent },
        ),
      )}
    </Row>
    <VirtualList ref={self.list} render={self.renderRow} item={row} size={[590, 636]} gap={4} />
    <OwnLine place={self.own}>
      <Text ref={self.wins} align="right" x={166} />
      <Level ref={self.level} scale={0.4} x={232} y={4} />
    </OwnLine>
  </DialogPage>
));

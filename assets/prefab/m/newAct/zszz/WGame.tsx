import { BigPage, Card, Picture, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { WGame } from '#s/m/newAct/zszz/v/WGame';
import card from './com/WGamIt';

export default view(WGame, (self) => (
  <BigPage name="WGame" grows="list" gap={12}>
    <Picture src="i/com/top/autumn" size={[652, 190]}>
      <sprite src="i/m/newAct/zszz/font_season" />
      <Help msgId={ZSZZ_RULES.calendar} x={290} y={60} />
    </Picture>
    <VirtualList
      ref={self.list}
      render={self.renderCard}
      item={card}
      lanes={3}
      size={[652, 790]}
      gap={8}
      inset={9}
      ground={<Card deep />}
    />
  </BigPage>
));

import { Card, Paper, RoundBtn, Text, TitlePlate, tappable, VirtualList, view } from '#kit';
import { MoreGame } from '#s/m/main/v/platform/MoreGame';
import { MoreGameItem } from '#s/m/main/v/platform/MoreGameItem';
import { COLUMN, Medallion } from './parts';

const game = view(MoreGameItem, (self) =>
  tappable(
    <Card name="MoreGameItem" size={[140, 166]}>
      <sprite src="i/com/fn/activity" y={18} />
      <sprite ref={self.Sp} size={[108, 108]} y={18} />
      <Text ref={self.Titel} fontSize={20} size={[126, 28]} y={-58} />
    </Card>,
    { onTap: self.open },
  ),
);

export default view(MoreGame, (self) => (
  <node name="MoreGame">
    <Medallion
      name="entrance"
      node={self.entrance}
      icon="activity"
      text="更多游戏"
      x={-COLUMN.x}
      y={-30}
      onTap={self.open}
    />
    <node name="ListNode" node={self.ListNode} x={-1000} active={false}>
      <Paper size={[520, 460]} x={266}>
        <VirtualList ref={self.list} render={self.renderGame} item={game} lanes={3} size={[440, 370]} y={-10} />
        <TitlePlate text="更多游戏" y={232} />
        <RoundBtn name="btnClo" kind="close" x={244} y={220} onTap={self.close} />
      </Paper>
    </node>
  </node>
));

import { art, Btn, Card, Heading, place, RoundBtn, Text, TitlePlate, Veil, VirtualList, view } from '#kit';
import { SYXDD } from '#s/m/newAct/shenYu/main/v/SYXDD';
import item from './SYXDDI';

const SIZE = [660, 760] as const;

export default view(SYXDD, (self) => (
  <node name="SYXDD">
    <Veil />
    <sprite src={art('frame-window-paper')} size={SIZE} />
    <TitlePlate text="行动值" y={SIZE[1] / 2 - 4} />
    <RoundBtn name="btnClose" node={self.btnClose} kind="close" x={SIZE[0] / 2 - 26} y={SIZE[1] / 2 - 26} />
    <sprite src="i/m/bag/itIcon/18110" size={[64, 64]} x={-250} y={284} />
    <Text ref={self.points} role="number" fontSize={34} align="left" x={-206} y={284} />
    <Text role="caption" text="下一点" align="left" x={30} y={300} />
    <Text ref={self.singleTime} role="number" fontSize={20} align="left" x={120} y={300} />
    <Text role="caption" text="全部恢复" align="left" x={30} y={270} />
    <Text ref={self.allTime} role="number" fontSize={20} align="left" x={120} y={270} />
    {[0, 1].map((kind) => (
      <Card name={`xdzNode${kind + 1}`} size={[292, 240]} x={kind ? 154 : -154} y={118}>
        <sprite src="i/m/bag/itIcon/18110" size={[80, 80]} y={68} />
        <Text ref={self.amounts[kind]} role="caption" fontSize={18} y={12} />
        <Text role="caption" text="今日剩余" align="right" x={6} y={-20} />
        <Text ref={self.left[kind]} role="number" fontSize={20} align="left" x={14} y={-20} />
        <Btn
          name={`btnuse${kind + 1}`}
          node={self.buttons[kind]}
          form="m"
          tone={kind ? 'jade' : 'amber'}
          text=""
          y={-74}
        >
          <sprite ref={self.coins[kind]} size={[34, 34]} x={-28} />
          <Text ref={self.prices[kind]} role="count" fontSize={24} align="left" x={-4} />
          <Text node={self.soldOut[kind]} role="count" fontSize={22} text="已售罄" active={false} />
        </Btn>
      </Card>
    ))}
    <Heading text="恢复道具" y={-30} />
    <VirtualList ref={self.list} render={self.renderItem} item={place(item, {})} size={[592, 290]} y={-206} />
  </node>
));

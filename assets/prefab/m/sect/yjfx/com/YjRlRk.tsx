/*
 * Shows the first four places and the own standing in a small panel that can fold away into a
 * button. fold and unfold go to the component, which has to keep panel and swt_open opposite to
 * each other.
 */
import { COLOR, Line, Plate, Text, tappable, view } from '#kit';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { YjRlRk } from '#s/m/sect/yjfx/v/race/YjRlRk';

/**
 * Indices into rkNick and rkValArr. Their rows stand at y 38, 13, -12 and -37; a fifth at -62
 * would run into the own row below the line.
 */
const PLACES = [0, 1, 2, 3];
/**
 * Without as const, role would widen to string and size to number[].
 */
const name = { role: 'light', fontSize: 17, align: 'left', size: [140, 24] } as const;
const value = { role: 'count', fontSize: 16, align: 'right', x: 118 } as const;

/**
 * The own row's name starts 30 further right to leave room for the rank, so its size is cut to 112
 * after the spread and it still ends short of the value.
 */
export default view(YjRlRk, (self) => (
  <node name="YjRlRk">
    <Plate name="panel" node={self.panel} solid size={[248, 176]} x={232} y={320}>
      {tappable(<Text name="rkLink" role="title" fontSize={22} text="实时排名" y={68} x={-40} />, {
        onTap: self.openRanking,
      })}
      <FoldButton x={98} y={66} scaleX={-1} onTap={self.fold} />
      {PLACES.map((at) => (
        <node y={38 - 25 * at}>
          <Text ref={self.rkNick[at]} {...name} x={-116} />
          <Text ref={self.rkValArr[at]} {...value} />
        </node>
      ))}
      <Line width={230} y={-54} />
      <node name="own" y={-71}>
        <sprite ref={self.rkSp} size={[28, 28]} x={-104} />
        <Text ref={self.rkLab} role="count" fontSize={18} x={-104} />
        <Text ref={self.nickLab} {...name} size={[112, 24]} color={COLOR.gold} x={-86} />
        <Text ref={self.rkValLab} {...value} color={COLOR.gold} />
      </node>
    </Plate>
    <UnfoldButton node={self.swt_open} x={330} y={320} title={{ text: '排名' }} onTap={self.unfold} />
  </node>
));

/*
 * Lays out the post ranking: the master's statue and name plate above a virtual list of rows, with
 * the player's own place in the footer. The class supplies the figures through refs and fills rows
 * in `renderRow`.
 */
import { art, BigPage, Card, COLOR, Picture, Plate, Text, VirtualList, view } from '#kit';
import { SWTRnk } from '#s/m/sect/contest/v/SWTRnk';
import Place from './com/SecRkI';

/**
 * `vacant` lies between the master's name and power and starts hidden; show it only with those two
 * texts empty or hidden, or they overlap.
 */
export default view(
  SWTRnk,
  (self) => (
    <BigPage name="SWTRnk" grows="list">
      <Picture src="i/com/land/day-peaks" size={[652, 360]}>
        <sprite src={art('dais')} scale={0.65} x={-130} y={-128} />
        <node name="statue" node={self.statue} x={-130} y={-120} scale={0.85} />
        <Plate solid size={[260, 170]} x={176}>
          <sprite src="i/m/sect/img_zongzhuIcn" y={48} />
          <Text ref={self.master} role="light" fontSize={24} size={[240, 32]} y={-6} />
          <Text ref={self.power} role="count" fontSize={24} color={COLOR.gold} y={-46} />
          <Text node={self.vacant} role="light" fontSize={26} text="虚位以待" y={-24} active={false} />
        </Plate>
      </Picture>
      <VirtualList
        ref={self.list}
        render={self.renderRow}
        item={Place}
        size={[652, 546]}
        gap={4}
        inset={8}
        ground={<Card deep />}
      />
      <Card size={[652, 68]}>
        <Text ref={self.own} role="name" />
      </Card>
    </BigPage>
  ),
  { BtnStrs: '职位排行' },
);

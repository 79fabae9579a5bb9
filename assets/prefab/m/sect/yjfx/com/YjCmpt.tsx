/*
 * Joins the course bar and the live ranking into one view and hands both components to YjCmpt
 * through refs. The finish line starts inactive and stands outside the top edge, so it doesn't
 * depend on where that edge lies. The ranking gets no offset, since its own parts carry their
 * positions.
 */
import { art, COLOR, Plate, place, use, view } from '#kit';
import { Edge } from '#prefab/m/main/parts';
import { YjCmpt } from '#s/m/sect/yjfx/v/race/YjCmpt';
import { YjPrgs } from '#s/m/sect/yjfx/v/race/YjPrgs';
import { YjRlRk } from '#s/m/sect/yjfx/v/race/YjRlRk';
import course from './YjPrgs';
import ranking from './YjRlRk';

export default view(YjCmpt, (self) => (
  <node name="YjCmpt">
    <node name="endLine" node={self.endLine} y={-60} active={false}>
      <sprite src={art('white')} color={COLOR.gold} size={[8, 560]} opacity={210} />
      <Plate solid size={[112, 60]} y={300} x={-20}>
        <sprite src="i/m/sect/yjfx/finish" />
      </Plate>
    </node>
    <Edge side="top">
      {place(course, { y: 496, with: [use(YjPrgs, { ref: self.progress })] })}
      {place(ranking, { with: [use(YjRlRk, { ref: self.ranking })] })}
      <node name="boss" node={self.bossUIP} />
    </Edge>
  </node>
));

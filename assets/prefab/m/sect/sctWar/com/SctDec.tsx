/*
 * Builds one city of the map as a tappable picture with a name plate and, under it, a spot for its
 * state. Five controls share that spot and start inactive; the component turns them on through
 * states, in the order enter, countdown, winner, prize, consolation, and two at once would cover
 * each other.
 */
import type { Settings } from '#engine/markup';
import { art, Btn, COLOR, Plate, place, Text, tappable, use, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { SctDec } from '#s/m/sect/sctWar/v/SctDec';

const below = { y: -100, active: false };

/** A city on the war's map; a higher `layer` has a larger one. */
export function City({ ref, layer }: Pick<Settings<SctDec>, 'ref'> & { layer: number }) {
  // Made anew on each call, since layer is part of the drawing: the dais is 170 by 48 for layer 1
  // and 210 by 60 for layer 3. Both prize buttons share the handler claim, so the handler's name
  // doesn't tell which one was tapped.
  const city = view(SctDec, (self) => (
    <node name="SctDec">
      {tappable(
        <node name="detail" size={[140, 150]} y={10}>
          <sprite src={art('dais')} size={[150 + 20 * layer, 42 + 6 * layer]} y={-36} />
          <sprite src={`i/m/ctyWar/city${layer}`} anchor={[0.5, 0]} y={-44} />
          <sprite src="i/com/medal/search" size={[38, 38]} x={58} y={-24} />
        </node>,
        { onTap: self.showDetail },
      )}
      <Plate solid size={[136, 38]} y={-58}>
        <Text ref={self.cityName} role="title" fontSize={25} />
      </Plate>
      <Btn {...below} name="enter" node={self.states[0]} form="s" text="进入" onTap={self.enter} />
      <Plate {...below} name="countdown" node={self.states[1]} solid size={[152, 36]}>
        <Clock ref={self.clock} prefix="开战 " color={COLOR.gold} fontSize={19} />
      </Plate>
      <Plate {...below} name="winner" node={self.states[2]} solid size={[152, 36]}>
        <Text ref={self.winner} role="light" fontSize={19} color={COLOR.gold} size={[140, 28]} />
      </Plate>
      <Btn {...below} name="prize" node={self.states[3]} form="s" text="占领奖励" width={132} onTap={self.claim} />
      <Btn
        {...below}
        name="consolation"
        node={self.states[4]}
        form="s"
        tone="jade"
        text="参与奖励"
        width={132}
        onTap={self.claim}
      />
    </node>
  ));
  // The caller's ref is bound here, as the view above was made without it.
  return place(city, { with: [use(SctDec, { ref })] });
}

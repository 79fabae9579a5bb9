/*
 * Lays out a person's row in rankings, with the whole card opening that person's card on tap.
 * Positions derive from `width`, and the vacant label and the person's details are separate nodes
 * to switch between.
 */
import type { Bindings, Children } from '#engine/markup';
import { art, Card, COLOR, Text, use } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import type { SectRow } from '#s/m/sect/zongm/v/SectRow';

/** The layout of `SectRow` and of all that derives from it. */
export function PersonRow({
  self,
  name,
  width = 636,
  nameWidth = width - 350,
  children,
}: {
  /**
   * Row classes that derive from SectRow pass their own bindings here.
   */
  self: Bindings<SectRow>;
  name: string;
  /**
   * `nameWidth` defaults from this, so it must stay ahead of it in the destructuring.
   */
  width?: number;
  /**
   * At width 636 this is 286: the name ends at 134, 6 before the value's box at 140.
   */
  nameWidth?: number;
  /**
   * Added last, so they draw over the row; place them from the card's centre.
   */
  children?: Children;
}) {
  // The card's edges, -318 and 318 by default.
  const [left, right] = [-width / 2, width / 2];
  return (
    <Card name={name} size={[width, 92]} with={[use(Tap, { handler: self.openCard })]}>
      <sprite
        name="mine"
        node={self.mine}
        src={art('white')}
        color={COLOR.gold}
        opacity={110}
        size={[width - 14, 78]}
      />
      <sprite name="medal" ref={self.s_MC} size={[56, 56]} x={left + 40} />
      <Text ref={self.l_MC} role="heading" fontFamily="serif" x={left + 40} />
      <Text name="n_No" node={self.n_No} role="heading" color={COLOR.caption} text="虚位以待" />
      <node name="n_User" node={self.n_User}>
        <Head ref={self.head} side={70} x={left + 116} />
        <sprite name="post" ref={self.s_CH} x={left + 116} y={-28} />
        <Text
          ref={self.l_Name}
          role="name"
          color={COLOR.text}
          align="left"
          size={[nameWidth, 30]}
          x={left + 166}
          y={16}
        />
        <Text
          ref={self.detail}
          role="caption"
          fontSize={19}
          align="left"
          size={[width - 330, 26]}
          x={left + 166}
          y={-17}
        />
        <Text ref={self.value} role="number" align="right" size={[160, 30]} x={right - 18} y={16} />
        <Text ref={self.note} fontSize={19} align="right" size={[140, 26]} x={right - 18} y={-17} />
      </node>
      <node name="title" node={self.n_Ani} x={right - 94} />
      {children}
    </Card>
  );
}

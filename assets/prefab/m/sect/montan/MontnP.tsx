/*
 * Draws the sect's mountain page, which has two layers in one picture: a range of five peaks to
 * choose from, and the summit of one peak with its seven seats. The controller holds both layers
 * as nodes, and `descend` is the way back from the seats to the other mountains. Each seat is its
 * own MthRole view with its own tap handler, while the title, counts, prizes and the player's own
 * status are refs on the page.
 */
import {
  art,
  Bar,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  place,
  Rich,
  Text,
  TitlePlate,
  tappable,
  use,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { SECT_RULES } from '#s/m/sect/ids';
import { MontnP } from '#s/m/sect/montan/v/MontnP';
import { MthRole } from '#s/m/sect/montan/v/MthRole';

/**
 * A seat has two exclusive faces, `n_noRole` inviting the player to garrison it and `n_Have` with
 * the occupant, progress bar and reward box. Quality frame, seat number and experience text lie
 * outside both faces, so switching between them leaves these untouched. The tap covers the whole
 * 180 by 200 seat, so `onTap` has to tell the two cases apart.
 */
const seat = view(MthRole, (self) =>
  tappable(
    <node name="MthRole" size={[180, 200]}>
      <sprite src="i/m/sect/house_altar" size={[170, 170]} y={4} />
      <node name="n_noRole" node={self.n_noRole}>
        <sprite src={art('round-plus')} size={[52, 52]} y={6} />
        <Plate solid size={[130, 34]} y={-66}>
          <Text role="light" fontSize={19} text="点击驻守" />
        </Plate>
      </node>
      <node name="n_Have" node={self.n_Have}>
        <node name="figure" node={self.n_Role} scale={0.42} y={-34} />
        <Card size={[176, 58]} y={-74}>
          <Text ref={self.l_UserN} fontSize={18} size={[160, 24]} y={11} />
          <Text ref={self.l_SectN} fontSize={17} size={[160, 22]} y={-12} />
        </Card>
        <Bar ref={self.p_Pro} size={[150, 12]} y={-40} />
        <sprite name="reward" node={self.n_JL} src="i/m/sect/box" size={[46, 46]} x={66} y={52} />
      </node>
      <sprite name="frame" ref={self.s_Quity} x={-66} y={54} />
      <sprite name="number" ref={self.s_WeiZ} x={-66} y={54} />
      <Text ref={self.l_AExp} role="count" color={COLOR.gold} y={88} />
    </node>,
    { onTap: self.onTap },
  ),
);

/**
 * Art and node names count from 1 but the controller's arrays from 0: id 3 loads `peak_3` and
 * fills `peaks[2]`, and `seat1` is `seats[0]`. Neither peaks nor seats get an x or y here, so this
 * markup does not fix their layout. The peaks are tappable without a handler being given, unlike
 * the seats, whose `onTap` is set in their own view.
 */
export default view(MontnP, (self) => (
  <BigPage name="MontnP" grows="picture" gap={8}>
    <Picture src="i/m/sect/top_mountains" size={[652, 836]}>
      <node name="range" node={self.range} y={-170} scale={0.98}>
        {[1, 2, 3, 4, 5].map((id) =>
          tappable(
            <node name={`peak${id}`} node={self.peaks[id - 1]} size={[190, 190]}>
              <sprite src={`i/m/sect/montan/peak_${id}`} size={[220, 220]} />
              <Plate solid size={[140, 60]} y={-76} />
              <Text name="name" role="title" fontSize={27} y={-63} />
              <Text name="count" role="light" fontSize={17} y={-91} />
              <sprite name="mine" src="i/m/sect/sect/di_hong" x={10} y={96} />
            </node>,
          ),
        )}
      </node>
      <node name="summit" node={self.summit} y={-28}>
        {[0, 1, 2, 3, 4, 5, 6].map((at) =>
          place(seat, { name: `seat${at + 1}`, with: [use(MthRole, { ref: self.seats[at] })] }),
        )}
        <Btn name="descend" form="s" tone="paper" text="其他仙山" onTap={self.descend} x={-250} y={404} />
      </node>
      <TitlePlate size={[250, 56]} label={{ ref: self.title, fontSize: 34 }} pin={{ top: 10 }} />
      <Help msgId={SECT_RULES.mountains} x={284} pin={{ top: 8 }} />
    </Picture>
    <Card size={[652, 104]}>
      <Rich ref={self.counts} align="left" lineHeight={34} x={-302} />
      <ItemRow node={self.prizes} side={76} x={176} />
    </Card>
    <Rich ref={self.own} fontSize={21} />
  </BigPage>
));

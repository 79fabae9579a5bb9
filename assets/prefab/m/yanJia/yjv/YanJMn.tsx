/*
 * Lays out the main page of the mecha: the figure between six slots, then cards for the active
 * skill, the suit skill and the core. Each card is tappable as a whole and leads to its own
 * handler on self. The activation strip at the bottom starts hidden.
 */
import { art, Badge, BigPage, Btn, place, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Edge, StageBtn, Stand } from '#prefab/com/skinParts';
import { YanJMn } from '#s/m/yanJia/v/YanJMn';
import { Stage, TabRoom, WordsCard } from '../parts';
import Slot from './com/YJEqIt';

/**
 * Shared by the stage and the extra edges, so the skin buttons keep in line with the stage's own
 * plates.
 */
const HEIGHT = 610;

/**
 * Slots 0 to 2 go down the left side and 3 to 5 down the right, at y 164, 36 and -92: index 4
 * gives x 254 and y 164 - 128 = 36, under the name slot5. The names count from 1 and the indexes
 * from 0. The core card passes no skill, as it shows an item cell instead, with the plus sign
 * drawn over it at the same x -270.
 */
export default view(YanJMn, (self) => (
  <BigPage name="YanJMn" grows="picture" gap={8}>
    <TabRoom />
    <Stage self={self} height={HEIGHT}>
      <Stand y={-120} scale={1.3}>
        <node node={self.n_Ani} />
      </Stand>
      <node name="slots" node={self.n_Equip}>
        {[0, 1, 2, 3, 4, 5].map((at) =>
          place(Slot, { name: `slot${at + 1}`, x: at < 3 ? -254 : 254, y: 164 - 128 * (at % 3) }),
        )}
      </node>
      <Edge side="top" height={HEIGHT}></Edge>
      <Edge side="bottom" height={HEIGHT}>
        <StageBtn
          name="btn_YJSkin"
          node={self.btn_YJSkin}
          src="i/m/yanJia/btn_skin"
          text="皮肤"
          onTap={self.onSkins}
          x={254}
          y={-238}
        />
        <StageBtn
          name="btn_SkinCle"
          node={self.btn_SkinCle}
          src="i/m/skin/btn_tuoxia"
          text="脱下"
          onTap={self.onDropSkin}
          x={-254}
          y={-238}
        />
      </Edge>
    </Stage>
    {tappable(<WordsCard name="btn_SSK" skill={self.ssk_Icon} title={self.Skill_name} words={self.Skill_desc} />, {
      onTap: self.onActiveSkill,
    })}
    {tappable(<WordsCard name="btn_Suit" skill={self.Suit_icon} title={self.Suit_name} words={self.Suit_desc} />, {
      onTap: self.onSuitSkill,
    })}
    {tappable(
      <WordsCard name="n_core" node={self.n_core} title={self.Core_name} words={self.Core_desc}>
        <ItemCell ref={self.Core_icon} side={78} x={-270} />
        <sprite node={self.add_core} src={art('round-plus')} x={-270} />
      </WordsCard>,
      { onTap: self.onCore },
    )}
    <node name="n_FYState" node={self.n_FYState} size={[652, 100]} active={false}>
      <Text ref={self.progress} align="left" x={-306} />
      <Btn name="btn_ActYJ" node={self.btn_ActYJ} form="l" width={220} text="激活偃甲" onTap={self.onActivate} x={196}>
        <node name="ani" />
        <Badge x={98} y={26} active={false} />
      </Btn>
    </node>
  </BigPage>
));

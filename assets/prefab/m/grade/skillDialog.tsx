/** What the skill popups of advancement lines and spirit companions have in common. */
import type { Bindings, NodeProps } from '#engine/markup';
import { art, Btn, Column, Picture, place, Row, tappable } from '#kit';
import { Cost } from '#prefab/com/growth';
import type { DegSkl } from '#s/m/grade/v/skills/DegSkl';
import SkillSlot from './com/DeSkIt';
import { AtTop, ButtonBadge } from './marks';

interface Props {
  self: Bindings<DegSkl>;
}

/** The four skills to choose from. */
export function SkillRow({ self, src, height }: Props & { src: string; height: number }) {
  return (
    <Picture src={src} size={[590, height]}>
      <Row name="skills" gap={30}>
        {[0, 1, 2, 3].map((at) =>
          tappable(
            <node name={`skill${at}`} node={self.btn_skills[at]} size={[108, 108]}>
              <sprite name="chosen" node={self.node_selected[at]} src={art('cell-chosen')} size={[116, 116]} />
              {place(SkillSlot, { scale: 1.14 })}
            </node>,
            { onTap: self.onClickSkill },
          ),
        )}
      </Row>
    </Picture>
  );
}

/** The cost, and the button that learns or raises the chosen skill. Its children, the hints, stand below. */
export function SkillFoot({
  self,
  height,
  gap,
  children,
}: Props & Pick<NodeProps, 'children'> & { height: number; gap?: number }) {
  return (
    <Column name="foot" size={[590, height]} justify="center" gap={gap}>
      <Cost ref={self.cost} />
      <Btn name="actNd" node={self.actNd} form="l" onTap={self.onLevelUp}>
        <ButtonBadge on={236} />
      </Btn>
      <Btn name="btnUp" node={self.btn_ShengJie} form="l" text="升级" onTap={self.onLevelUp}>
        <ButtonBadge on={236} />
      </Btn>
      <AtTop node={self.nodeMax} />
      {children}
    </Column>
  );
}

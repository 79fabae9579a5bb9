/*
 * Pieces shared by the foldable panels of a scene: the two fold buttons and the list entry. A
 * panel shows its fold button while open and the upright tab while folded, and passes its own
 * handlers as `onTap`. The entry is a SRKItem view that reports a tap through `choose`.
 */
import type { NodeProps } from '#engine/markup';
import { art, COLOR, Plate, type Tappable, Text, type TextProps, tappable, view } from '#kit';
import { SmoothBar } from '#prefab/com/widgets';
import { SRKItem } from '#s/m/com/v/SRKItem';

/**
 * Exported so that a list can be made exactly as wide as its entries.
 */
export const ENTRY_SIZE = [236, 76] as const;

/**
 * The negative scaleX mirrors the arrow.
 */
export function FoldButton({ onTap, ...props }: NodeProps & Tappable) {
  return tappable(
    <node name="fold" size={[56, 56]} {...props}>
      <sprite src={art('arrow')} scaleX={-0.7} scaleY={0.7} />
    </node>,
    { onTap },
  );
}

/** The upright tab that is left of a folded panel. Its arrow points into the screen. */
export function UnfoldButton({ onTap, title, x = 0, ...props }: NodeProps & Tappable & { title: TextProps }) {
  // It starts inactive, since the panel begins unfolded. `x` is taken out of the props because its
  // sign also turns the arrow: a tab right of the middle gets the mirrored one.
  return tappable(
    <Plate name="unfold" solid size={[52, 176]} x={x} active={false} {...props}>
      <Text role="title" fontSize={24} lineHeight={27} width={30} y={18} {...title} />
      <sprite name="BtnArrow" src={art('arrow')} scaleX={x > 0 ? -0.7 : 0.7} scaleY={0.7} y={-62} />
    </Plate>,
    { onTap },
  );
}

/**
 * With `monster` a 68 square cell lies behind the head, matching the frame's 96 * 0.71, about 68.
 */
export function Entry({ monster }: { monster?: boolean }) {
  // Shared by nick and value: both start at -40 and end at 112, inside the entry's right edge at
  // 118.
  const text = { align: 'left', x: -40, size: [152, 26] } as const;
  // Value, health bar and the time with its clock all lie on the lower line at y -15, so they
  // would cover each other if shown together.
  return view(SRKItem, (self) =>
    tappable(
      <node name="SRKItem" size={ENTRY_SIZE}>
        <sprite src={art('white')} size={ENTRY_SIZE} opacity={16} />
        <node x={-80}>
          {monster && <sprite src={art('cell-4')} size={[68, 68]} />}
          <sprite name="head" ref={self.headSp} size={[58, 58]} />
          <sprite name="frame" ref={self.headBgSp} size={[96, 96]} scale={0.71} />
          <sprite name="medal" ref={self.rankSp} size={[34, 34]} x={-22} y={21} />
          <sprite name="owner" node={self.owner} src="i/m/com/scene/owner" y={-24} />
          <sprite name="img_tzz" node={self.fought} src="i/m/boss/fighting" y={-24} scale={0.8} active={false} />
          <sprite name="state" node={self.stateMk} src={art('lock')} scale={0.8} />
        </node>
        <Text name="nick" ref={self.nickLab} role="light" fontSize={19} {...text} y={16} />
        <Text name="value" ref={self.fvLab} role="count" color={COLOR.gold} {...text} y={-15} />
        <SmoothBar ref={self.hpPro} tone="red" size={[148, 22]} x={36} y={-15} />
        <node name="away" x={-40} y={-15}>
          <sprite src="i/com/fn/time" size={[26, 26]} x={13} />
          <Text name="time" ref={self.timeLab} role="count" color="#ffb9a8" align="left" x={32} />
        </node>
      </node>,
      { onTap: self.choose },
    ),
  );
}

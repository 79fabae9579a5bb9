import type { NodeProps } from '#engine/markup';

/** For `showDiagram`: a whole picture, or a half and its mirror image. */
export function Diagram(props: NodeProps) {
  return (
    <node name="diagram" {...props}>
      <sprite name="centerBG" />
      <sprite name="centerBG1" anchor={[1, 0.5]} />
      <sprite name="centerBG2" anchor={[1, 0.5]} scaleX={-1} />
    </node>
  );
}

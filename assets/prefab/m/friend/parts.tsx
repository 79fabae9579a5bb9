import type { NodeProps, Settings } from '#engine/markup';
import { art, COLOR, place, Row, Text, view } from '#kit';
import { FriendFace } from '#s/m/friend/v/FriendFace';

/** 460 wide. */
export function Face({ ref, ...props }: NodeProps & Pick<Settings<FriendFace>, 'ref'>) {
  const face = view(
    FriendFace,
    (self) => (
      <node name="face" size={[460, 96]}>
        <sprite ref={self.touxiang} src="i/com/g/role_moren" size={[74, 74]} x={-182} />
        <sprite src={art('head-ring')} size={[86, 86]} x={-182} />
        <Row anchor={[0, 0.5]} x={-124} y={20} gap={10}>
          <Text name="name" ref={self.txt_name} role="name" fontSize={25} color={COLOR.text} />
          <Text ref={self.txt_leve} role="number" color="#1b7f86" />
          <node name="order" node={self.Gl} size={[64, 36]} />
        </Row>
        <Text ref={self.txt_gang} role="number" color="#c2601a" align="left" x={-124} y={-20} />
        <Text ref={self.txt_online} role="caption" fontSize={20} align="left" x={70} y={-20} />
      </node>
    ),
    { ref },
  );
  return place(face, props);
}

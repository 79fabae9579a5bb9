/** A skill's frame and icon, filled by whoever places it. */
export default (
  <node name="FCSkItm" size={[92, 92]}>
    <sprite name="iBorder" src="i/com/b/sk_3" size={[92, 92]} />
    <sprite name="iIcon" size={[76, 76]} />
  </node>
);

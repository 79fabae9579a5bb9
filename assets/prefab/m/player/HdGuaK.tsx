/** The badge over the own role's head. */
export default <sprite name="HdGuaK" src="i/m/player/vip" />;

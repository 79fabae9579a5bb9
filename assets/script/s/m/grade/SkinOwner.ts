import type { SkinsExtData, UserSkin } from '#types/proto';

/** Whose skins the rules look at: the role's, or a viewed player's. */
export interface SkinOwner {
  skinOf(skinId: number): Pick<UserSkin, 'L'> | null | undefined;
  extensionOf(skinId: number, type: number): SkinsExtData | undefined;
  shownSkin(type: number, belong: number): number;
  holds(itemId: number): boolean;
}

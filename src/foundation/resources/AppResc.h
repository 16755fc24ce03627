/*
 * Looks up shared templates in the widgets folder, anew at each call. What comes back is the
 * template itself, so clone it before changing it, and check for an empty Ref.
 */
#pragma once
#include "foundation/resources/UIResc.h"

// Templates that many screens clone from code.
namespace AppResc {
inline Ref<SceneObject> ItemIcon_80() { return UIResc("widgets", "ItemIcon80").GetObject(); }
inline Ref<SceneObject> ItemIcon_140() { return UIResc("widgets", "ItemIcon140").GetObject(); }
inline Ref<SceneObject> ItemIcon_240() { return UIResc("widgets", "ItemIcon240").GetObject(); }
inline Ref<SceneObject> playerCard_Small() { return UIResc("widgets", "PlayerCard_Normal").GetObject(); }
inline Ref<SceneObject> playerCard_Large() { return UIResc("widgets", "PlayerCard_Large").GetObject(); }
}  // namespace AppResc

/*
 * Finds the photo for a player card: the card's own if it has one that loads, otherwise a stock
 * picture by role and hand.
 */
#include "ui/pictures/PlayerPhoto.h"

#include "cards/PlayerBase.h"
#include "foundation/resources/AssetManager.h"
#include "runtime/draw/Texture.h"

namespace {
Shared<Texture> LoadPhoto(std::string_view folder, std::string_view name) {
    auto photo = AssetManager::LoadAssetRes<Texture>(folder, name);
    if (photo) photo->mipmaps = true;  // it also stands in small rows
    return photo;
}
}  // namespace

Shared<Texture> Card::Utility::GetPlayerPhoto(const PlayerBase& card) {
    // An empty name and a failed load both fall through to the stock pictures.
    if (auto design = card.playerData(); design && !design->photo.empty())
        if (auto photo = LoadPhoto(design->photoPath, design->photo)) return photo;
    // Pitchers are told apart by throwing hand, the others by batting side.
    if (card.isPitcher())
        return LoadPhoto("PlayerPhoto", card.isLeftThrowHand() ? "170124_PLAYER_002" : "170124_PLAYER_004");
    return LoadPhoto("PlayerPhoto", card.isLeftHit() ? "170124_PLAYER_001" : "170124_PLAYER_003");
}

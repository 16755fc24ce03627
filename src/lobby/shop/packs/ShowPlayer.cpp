#include "lobby/shop/packs/ShowPlayer.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerPartsTBL.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/ResourceCaching.h"
#include "match/rules/MatchUtility.h"
#include "runtime/body/MotionClip.h"
#include "runtime/body/Rig.h"
#include "runtime/object/SceneObject.h"

namespace Shop {
static bool HasSpecialFace(const PlayerBase& card) {
    auto parts = PlayerPartsTBL::GetData(card.playerData()->partsTID);
    auto face = parts ? PartsItemTBL::GetData(parts->common.face) : nullptr;
    return face && face->isSpecialFace();
}

Player::Player(Shared<PlayerBase> card, int kitTID, SceneObject& parent, bool isFielding) : playerBase(card) {
    const auto role = card->isPitcher() ? Engine::ePP_P
                      : isFielding      ? Engine::E_PLAYER_POSITION(card->mainPosition())
                                        : Engine::ePP_BATTER;
    isLeftHand =
        isFielding ? card->isLeftThrowHand() : Match::MatchUtility::IsLeftHand(card->isPitcher(), card->playerHand());
    isSpecialFace = HasSpecialFace(*card);
    model.Setting(&parent, card->playerTID(), card->cardTID(), kitTID, isLeftHand, role);
    model.parts.SwitchBatter2Runner();  // the shots hand him his bat
    model.rig->object().SetLayerOfAll(parent.layer);
    SetActive(false);
}

void Player::SetActive(bool value) const { model.rig->object().SetActive(value); }

void Player::PlayAnimation(std::string_view name) {
    clip = ResourceCaching::FindMotion(name);
    time = 0;
    Advance(0);
}

void Player::Advance(float seconds) {
    if (!clip) return;
    time += seconds;
    clip->Sample(time, pose);
    if (isLeftHand) pose.Mirror(model.rig->skeleton());
    model.rig->Apply(pose);
}

void Player::Remove() { DestroyObject(model.rig); }
}  // namespace Shop

/*
 * Makes a drawn body below a scene object and dresses him for a role. The entry methods differ in
 * where the parts come from, but share one guard: without a rig, the model, its proportions and
 * its parts are made together.
 */
#include "match/presentation/players/PlayerModel.h"

#include "match/presentation/players/PartsSource.h"
#include "match/presentation/players/ResourceCaching.h"
#include "runtime/body/Rig.h"
#include "runtime/object/SceneObject.h"

void PlayerModel::Setting(SceneObject* parent, int playerTID, int cardTID, int teamPartsTID, bool isLeftHand,
                          Engine::E_PLAYER_POSITION role) {
    if (!rig) Make(parent, playerTID, PartsSource(playerTID, cardTID, teamPartsTID), role);
    // Make dresses him as a right-hander, so his real hand is applied afterwards, on the first
    // call too.
    parts.SwitchPartsRole(role, isLeftHand);
}

void PlayerModel::SettingUmpire(SceneObject* parent, Engine::E_PLAYER_POSITION role) {
    if (!rig) Make(parent, 0, PartsSource::Umpire(role), role);
    if (role != Engine::ePP_JUDGE_H) return;
    // The role's flag shows the cap, so this swap has to come after Make.
    parts.ActiveParts(partsType::d_cap, false);
    parts.ActiveParts(partsType::c_helmet, true);
}

void PlayerModel::SettingCoach(SceneObject* parent, Engine::E_PLAYER_POSITION role, int teamPartsTID) {
    if (!rig) Make(parent, 0, PartsSource::Coach(role, teamPartsTID), role);
}

void PlayerModel::Make(SceneObject* parent, int playerTID, const PartsSource& src, Engine::E_PLAYER_POSITION role) {
    SceneObject& model = ResourceCaching::CreateDefaultModel(parent);
    rig = model.Get<Rig>();
    biped.LoadBiped(model);
    biped.ApplyPlayerScale(playerTID, src.player ? src.player->scaleTID : -1);
    // Initialize builds only into an empty list, so a body made anew must not keep the old parts.
    parts = {};
    parts.Initialize(src, false, role, model);
}

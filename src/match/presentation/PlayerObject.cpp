/*
 * Passes what the game wants to show of a player on to the body drawn for him: parts, marks and
 * puffs. Setting has to come first, as it makes the drawn body once and fits it to each new role.
 * The methods for ceremonies, marks and effects do nothing while there is no body; the overrides
 * that switch parts expect one.
 */
#include "match/presentation/PlayerObject.h"

#include "cards/PlayerBase.h"
#include "cards/tables/PlayerTBL.h"
#include "engine/actors/Actor.h"
#include "match/data/Player.h"
#include "match/presentation/players/FieldCast.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Stage.h"
#include "runtime/world/MeshRenderer.h"

void PlayerObject::Setting(const Match::Player& player) {
    auto cast = FieldCast::Current();
    if (!cast) return;
    Engine::Actor& actor = *player.actor;
    // The body and the name on it are made once; a later role only changes the hand, animation and
    // model settings below.
    if (!drawn) {
        drawn = cast->Add(*actor.model->gameObject);
        if (auto card = PlayerTBL::GetData(player.cardTID())) drawn->marks.SetName(card->backName);
    }
    ActiveErrorMark(Match::CarelessPitchType::Max);
    drawn->bones.isLeftHand = player.isLeftHand;
    drawn->doing.animation = player.playerAnimation;
    drawn->model.Setting(&cast->object(), player.playerBase->playerTID(), player.cardTID(), player.uniformTID,
                         player.isLeftHand, actor.playerRole);
    // Linked last, when drawn is set, since the part overrides use it without a test. Where
    // nothing draws the match, Setting has returned before this.
    actor.actorGraphic = this;
}

void PlayerObject::SwitchPartsRole(Engine::E_PLAYER_POSITION role) {
    drawn->model.parts.SwitchPartsRole(role, drawn->bones.isLeftHand);
}

void PlayerObject::SwitchBatter2RunnerParts() { drawn->model.parts.SwitchBatter2Runner(); }

void PlayerObject::ActiveCacherParts_Camera(bool active) {
    drawn->model.parts.ExceptActiveParts_Camera(Engine::ePP_C, drawn->bones.isLeftHand, active);
}

void PlayerObject::ActiveRunnerHelmet(bool active) { drawn->model.parts.ActiveParts(partsType::b_helmet, active); }
void PlayerObject::ActiveCatcherHelmet(bool active) { drawn->model.parts.ActiveParts(partsType::c_helmet, active); }
void PlayerObject::ActiveDefenderCap(bool active) { drawn->model.parts.ActiveParts(partsType::d_cap, active); }
void PlayerObject::ActiveHair(bool active) { drawn->model.parts.ActiveParts(partsType::hair, active); }

void PlayerObject::DressLooseHeadgear(SceneObject& piece) {
    const PlayerModel& model = drawn->model;
    // The first piece being worn wins, in this order: catcher's helmet, batter's helmet, cap. With
    // a bare head the given piece gets nothing.
    for (partsType kind : {partsType::c_helmet, partsType::b_helmet, partsType::d_cap}) {
        if (!model.parts.IsActive(kind)) continue;
        auto mesh = model.rig->MeshOf(*model.parts.Find(kind));
        SceneObject& gear = Stage::Create("Headgear", &piece);
        // Moved back by its own centre, so that the mesh's middle and not its origin lies on the
        // piece.
        gear.SetPosition(-mesh->center);
        auto renderer = gear.Add<MeshRenderer>();
        renderer->meshes = {mesh};
        return renderer->SetSharedMaterials({model.rig->material});
    }
}

void PlayerObject::DressForCut(bool isBatter, bool wearsCap) {
    if (!drawn) return;
    if (wearsCap) SwitchPartsRole(Engine::ePP_P);
    drawn->model.parts.BothHandEquip(isBatter);
}

void PlayerObject::TakeMark() {
    if (drawn) drawn->TakeMark();
}

Ref<SceneObject> PlayerObject::figure() const {
    return drawn && drawn->model.rig ? &drawn->model.rig->object() : nullptr;
}

void PlayerObject::BatActive(bool isLeft) {
    if (drawn) drawn->model.parts.BatActive(isLeft);
}

void PlayerObject::ActiveErrorMark(Match::CarelessPitchType type) {
    if (drawn) drawn->marks.errorMark = type;
}

// Passing false has no effect here. The puff starts at the bone of the throwing hand he was last
// set with.
void PlayerObject::ActivePitchPowerEffect(bool active) {
    if (drawn && active)
        drawn->marks.Puff(drawn->model.biped.FindBone(drawn->bones.isLeftHand ? "L_Hand_throw" : "R_Hand_throw"), {});
}

void PlayerObject::ActiveHitPowerEffect(bool active) {
    // The offset runs along the bone's y axis, so the puff starts at the sweet spot and not at the
    // bone's origin.
    if (drawn && active) drawn->marks.Puff(drawn->model.biped.FindBone("Bat"), {0, Bones::sweetSpot, 0});
}

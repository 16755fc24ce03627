#pragma once
#include "match/presentation/players/PlayerBiped.h"
#include "match/presentation/players/PlayerParts.h"

// A drawn body with his proportions and his clothes. The scene owns it.
struct PlayerModel {
    Ref<Rig> rig;
    PlayerBiped biped;
    PlayerParts parts;

    // The first call makes him, below `parent`; later ones only dress him for the role.
    void Setting(SceneObject* parent, int playerTID, int cardTID, int teamPartsTID, bool isLeftHand,
                 Engine::E_PLAYER_POSITION role);
    void SettingUmpire(SceneObject* parent, Engine::E_PLAYER_POSITION role);
    void SettingCoach(SceneObject* parent, Engine::E_PLAYER_POSITION role, int teamPartsTID);

private:
    void Make(SceneObject* parent, int playerTID, const PartsSource& src, Engine::E_PLAYER_POSITION role);
};

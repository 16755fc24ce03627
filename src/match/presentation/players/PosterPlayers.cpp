/*
 * Dresses a batter and a pitcher from their cards and freezes each at one moment of a motion. All
 * of it happens once at the start: the pose is sampled and applied a single time, and nothing here
 * moves it on. Later calls only change what is behind them.
 */
#include "match/presentation/players/PosterPlayers.h"

#include "cards/tables/PlayerTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "foundation/app/AppData.h"
#include "match/presentation/players/PlayerModel.h"
#include "match/presentation/players/ResourceCaching.h"
#include "runtime/body/MotionClip.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Camera.h"
#include "runtime/world/World.h"
#include "ui/app/AppMaster.h"

COMPONENT(PosterPlayers)

void PosterPlayers::OnStarted() {
    constexpr int lantern = 1000190, gale = 1039190;
    constexpr float inWait = 0.3f, legIsUp = 0.68f;
    AppMaster::Initialize();
    AppData::Initialize();
    World::ambient = ambient;
    Show(*go_Batter, lantern, Engine::ePP_BATTER, "stance-hands-up", inWait);
    Show(*go_Pitcher, gale, Engine::ePP_P, "pitch", legIsUp);
}

void PosterPlayers::Show(SceneObject& spot, int cardTID, Engine::E_PLAYER_POSITION role, const char* motion,
                         float time) {
    auto card = PlayerTBL::GetData(cardTID);
    auto uniform = UniformListTBL::GetData(card->teamGroupTID);
    // The batter counts as the home side, so the two wear the home and the away uniform of their
    // own teams.
    const bool isHome = role == Engine::ePP_BATTER;
    PlayerModel model;
    model.Setting(&spot, card->playerTID, cardTID, isHome ? uniform->homeTID : uniform->awayTID, false, role);
    Pose pose;
    ResourceCaching::FindMotion(motion)->Sample(time, pose);
    // The scene owns the body, so it keeps this pose after the local model is gone.
    model.rig->Apply(pose);
}

void PosterPlayers::OnWhite() { camera->backgroundColor = Color::White(); }

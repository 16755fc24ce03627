/*
 * Checks that the lobbies of the championship scene follow cups that change. A case names
 * something to look at, the way to its lobby, the way to the other one, and a change to the cups;
 * Check works through these. The scene has to stand in the custom lobby before the first case, as
 * the moves go from place to place within it.
 */
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "net/Request.h"
#include "protocol/championship/Officials.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

using namespace Net::GProtocol;

namespace {
struct CupsFresh : Fresh<InClub> {
    void TearDown() override {
        ChampionshipManager::Inst().Reset();
        Fresh::TearDown();
    }
};
}  // namespace

TEST_F(CupsFresh, TheLobbiesShowHowTheCupsStand) {
    using Place = ChampionshipSubSceneType;
    constexpr int teamTID = 202001, leagueTeams = 1, roomsOfPage = 6;
    ASSERT_TRUE(Found());
    AppScene::Load(SceneType::ChampionshipScene, +Place::CustomLobby, true);
    ASSERT_TRUE(Until([] { return ChampionshipScene::isAt(Place::CustomLobby); }));
    auto at = [](Place place) { return [place] { ChampionshipScene::GoTo(place); }; };
    auto joinOpenOne = [] {
        // Joins the first official cup that still waits and takes league teams, then returns, so
        // that he enters no second one.
        for (auto& room : ChampionshipManager::Inst().roomList.roomList)
            if (room->champState == Championship::ChampState::Wait && room->rosterData->TID == leagueTeams)
                return void(OnSend_R_CHAMP_OFFICIAL_JOIN(room->tryout.UID, teamTID, {}));
    };
    const Case cases[] = {
        {"he has joined one", "ChampionshipOfficialLobbySceneUI/Detail", at(Place::OfficialLobby),
         at(Place::CustomLobby), joinOpenOne},
        {"some are over", "ChampionshipCustomLobbySceneUI/Room6", at(Place::CustomLobby), at(Place::OfficialLobby),
         [this] {
             // Leaves three custom cups, too few for a sixth row. The store is changed behind the
             // game's back, so the page of six has to be requested again.
             store.Run(
                 "DELETE FROM cup WHERE NOT official AND id NOT IN (SELECT id FROM cup WHERE NOT official LIMIT 3)");
             Net::Request(Net::R_CHAMP_DEFAULT_LIST{1, roomsOfPage});
         }}};
    for (auto& each : cases) Check(each);
}

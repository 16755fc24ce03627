#include "facts/today/TodayModeManager.h"
#include "modes/today/scene/TodayModeScene.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/today/OnePick.h"
#include "protocol/today/Today.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

using namespace Net::GProtocol;

namespace {
struct TodayFresh : Fresh<InClub> {
    using Place = TodayModeSubSceneType;
    static constexpr auto games = "TodayModeMatchPredictSceneUI/Games", today = "Today1PickLobbySceneUI/Tuesday";

    bool EnterAt(Place place) {
        if (!Found()) return false;
        AppScene::Load(SceneType::TodayModeScene, +place, true);
        return Until([] { return TodayModeScene::Current() && !Packet::isAnyLocked(SERVER_TYPE::GSERVER); });
    }
    static auto At(Place place) {
        return [place] { AppScene::scene<TodayModeScene>()->ChangeSubScene(place); };
    }
    static void Call(const std::string& gameKey) {
        auto& game = DataCenter::Inst::todayMgr->live.matchMgr.dic.begin()->second;
        OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE({{gameKey, game.matchNumber, game.away.teamTID}});
    }
    static const std::string& FirstGame() { return DataCenter::Inst::todayMgr->live.matchMgr.dic.begin()->first; }
};
}  // namespace

TEST_F(TodayFresh, ItsPlacesShowHowTheDayGoes) {
    ASSERT_TRUE(EnterAt(Place::LivePrediction));
    auto believe = [] {
        OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(DataCenter::Inst::todayMgr->common.recommendList.at(0).playerTID);
    };
    auto firstPitch = [] {
        Clock::SetUtcNow(DateTime::Of(2026, 5, 12, 22, 0).toUtc());
        OnSend_R_TODAY_LIVE_TIME_STATUS();
    };
    const Case cases[] = {
        {"he has called a game", games, At(Place::LivePrediction), At(Place::Player1Pick), [] { Call(FirstGame()); }},
        {"he has picked a player", today, At(Place::Player1Pick), At(Place::LivePrediction), believe},
        {"the games begin", today, At(Place::Player1Pick), At(Place::LivePrediction), firstPitch}};
    for (auto& each : cases) Check(each);
}

TEST_F(TodayFresh, ARefusedCallIsForgotten) {
    ASSERT_TRUE(EnterAt(Place::LivePrediction));
    Frames(1);
    const std::string before = Seen(games);
    Driver::FindVisible("TodayMatchPredictItemUI/Away/Choose")->GetBelow<Button>()->Click();
    EXPECT_NE(Seen(games), before);
    Call("a game of yesterday");
    EXPECT_FALSE(Answered(Net::A_TODAY_LIVE_PREDICT_TEAM_CHOICE::id));
    Frames(1);
    EXPECT_EQ(Seen(games), before);
}

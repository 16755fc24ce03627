// The lobby of official championships, their room, and the boxes that tell of them.
#include <gmock/gmock.h>

#include "foundation/settings/GameSetting.h"
#include "modes/championship/official/ChampionshipPreliminaryResultBoxUI.h"
#include "modes/championship/official/SampleOfficial.h"
#include "modes/championship/official/lobby/ChampionshipOfficialLobbySceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRewardDetailBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomSceneUI.h"
#include "tests/lobby/Lobby.h"
#include "tests/protocol/Told.h"

OTHER_POPUPS(ChampionshipPreliminaryResultBoxUI)

using testing::ElementsAre;
using testing::HasSubstr;

namespace Championship {
namespace {
// These are numbers of entries, not of players: 2 stands for a cup of 8 and 4 for one of 64.
constexpr int upTo8 = 2, upTo64 = 4;

// Like the custom screens, these read the shared manager when they are applied. ShowLobby and
// EnterRoom prepare it and draw; after a test has changed single facts, ShowRoom draws again.
struct OfficialScreens : WithLobby {
    OfficialScreens() { lobby->SetActive(false); }
    // The manager outlives the test, so the cup is taken out of it here.
    ~OfficialScreens() override { cup().Reset(); }

    static ChampionshipManager& cup() { return ChampionshipManager::Inst(); }

    // The lobby with that championship, and the one of number 12 if the player is in it.
    void ShowLobby(Shared<RoomInfo> room) {
        // Emptied first, so that the given cup is the one in the list and "Detail" can't tell of
        // one from an earlier case.
        cup().roomList.Clear();
        cup().roomList.Add(std::move(room));
        if (!cups) cups = UIBase::MakeUI<ChampionshipOfficialLobbySceneUI>(&MainUI::Layer(1), UIResc(2023));
        cups->Apply(true);
        Frames(1);
    }
    void EnterRoom(ChampState state, int secondsLeft, int entryTID = upTo8) {
        // Set on each entry, so that a value left by another test can't add a message to those
        // that are checked.
        GameSetting::UpdateSetting(SettingType::OfficialUnearnedWin, true);
        // Puts the cup and the player into the manager and returns them, so the seconds can be set
        // before ShowRoom works out the room's state.
        TakePartInOfficial(state, entryTID, 0).roomInfo->SetRemainSec(secondsLeft);
        ShowRoom();
    }
    void ShowRoom() {
        // Has to come before Apply, so that the screen sees a state that fits the facts a test has
        // just changed.
        cup().roomInfo->UpdateRoomState();
        if (!room) room = UIBase::MakeUI<ChampionshipOfficialRoomSceneUI>(&MainUI::Layer(1), UIResc(2024));
        room->Apply(true);
        Frames(1);
    }
    // Those that are seen; who can't be used is in brackets.
    static std::vector<std::string> Buttons(std::string_view place) {
        std::vector<std::string> seen;
        // The place is given by the caller, as the lobby has its buttons in "Detail" and the room
        // in "Game".
        for (auto& button : Driver::FindVisible(place)->GetAllBelow<Button>()) {
            if (!button->object().isShown()) continue;
            const std::string name = button->object().GetBelow<Text>()->GetText();
            seen.push_back(button->Interactable() ? name : "(" + name + ")");
        }
        return seen;
    }
    // Looks for a part of a text, so "Match 2" is also found in "Match 20". Hidden texts don't
    // count.
    static bool Says(std::string_view place, std::string_view text) {
        for (auto& each : Driver::FindVisible(place)->GetAllBelow<Text>())
            if (each->isShown() && each->GetText().find(text) != std::string::npos) return true;
        return false;
    }

    Ref<ChampionshipOfficialLobbySceneUI> cups;
    // The screen of the room, made at the first ShowRoom. In ShowLobby the parameter of the same
    // name hides it and means the cup.
    Ref<ChampionshipOfficialRoomSceneUI> room;
};
}  // namespace

TEST_F(OfficialScreens, OneCanJoinOnlyWhatRecruitsAndOnlyOne) {
    struct {
        ChampState state;
        int joined;  // official championship; the one that is shown is 13
        const char *lamp, *button;
    } cases[] = {{ChampState::Wait, 0, "Open to you", "Join"},
                 {ChampState::Wait, 12, "You're in another cup", "(Join)"},
                 {ChampState::Wait, 13, "You're in", "My lineup"},
                 {ChampState::Tryout, 0, "You can't join now", "(Enter)"},
                 {ChampState::Tournament, 13, "You're in", "Enter"}};
    for (auto& [state, joined, lamp, button] : cases) {
        // With 0 he is in no cup, with 12 in another, and with 13 in the one on show. Another cup
        // shuts Join, while his own turns it into the way to his lineup.
        cup().joinInfo.officialID = joined;
        auto shown = MakeUpOfficial(13, state, upTo8, 600);
        shown->isJoinRoom = joined == 13;
        ShowLobby(shown);
        EXPECT_TRUE(Says("Cups", lamp)) << lamp;
        EXPECT_THAT(Buttons("Detail"), ElementsAre(button)) << int(state) << " " << joined;
    }
    ShowLobby(MakeUpOfficial(13, ChampState::Tryout, upTo8, 900));
    EXPECT_TRUE(Says("Cups", "Begin by")) << "the tryouts last some minutes longer";
    cup().roomList.Clear();
    // Applied directly, because ShowLobby would put a cup into the list again. Without a cup the
    // details must go too.
    cups->Apply(true);
    Frames(1);
    EXPECT_FALSE(Sees("Detail"));
}

// In a cup of 8, round 1 is the round of 8, 2 the round of 4 and 3 the final, so an own round of 4
// means that he won it. Equal rounds say that he is playing until isMatchEnd is set; then he has
// missed the round after his own, even when the cup has moved on to 3.
TEST_F(OfficialScreens, TheLobbyTellsHowFarHeHasCome) {
    struct {
        int round, ownRound;
        bool isMatchEnd;
        const char* standing;
    } cases[] = {{1, 1, false, "You're playing: round of 8"},
                 {1, 2, false, "You're through: round of 4"},
                 {1, 1, true, "You missed the round of 4"},
                 {3, 1, true, "You missed the round of 4"},
                 {3, 3, true, "Runner-up"},
                 {3, 4, true, "Winner"}};
    for (auto& [round, ownRound, isMatchEnd, standing] : cases) {
        TakePartInOfficial(ChampState::Tournament, upTo8, 0);
        cup().roomInfo->roundNo = round;
        cup().userInfo->roundNo = ownRound;
        cup().userInfo->isMatchEnd = isMatchEnd;
        ShowLobby(cup().roomInfo);
        EXPECT_TRUE(Says("Detail", standing)) << standing;
    }
}

TEST_F(OfficialScreens, TheMainButtonFollowsTheStates) {
    struct {
        ChampState state;
        int secondsLeft;
        bool isPlaying, isTold;
        const char* button;
    } cases[] = {{ChampState::Tryout, 900, false, false, "Play a tryout game"},
                 {ChampState::Tryout, 900, true, false, "Back to my tryout game"},
                 {ChampState::Tryout, 60, false, false, "(Tryouts are closing)"},
                 {ChampState::TryoutReward, 60, false, false, "How did I do?"},
                 {ChampState::TryoutReward, 60, false, true, "(How did I do?)"},
                 {ChampState::Tournament, 14 * 60, false, true, "I'm ready"},
                 {ChampState::Tournament, 10 * 60, false, true, "Begin the match"},
                 {ChampState::Tournament, 60, false, true, "(Too late to begin)"},
                 {ChampState::Reward, 60, false, true, "See how it ended"}};
    // Keeps the guide to the tryouts from opening over the room in the tryout cases.
    GameSetting::UpdateSetting(SettingType::ChampPreliminary, false);
    // EnterRoom makes a new cup and draws it before the two flags are set, so ShowRoom has to draw
    // once more. The same 60 seconds give different buttons, because the state is looked at as
    // well as the time.
    for (auto& [state, secondsLeft, isPlaying, isTold, button] : cases) {
        EnterRoom(state, secondsLeft);
        cup().roomInfo->tryout.isMatchPlaying = isPlaying;
        cup().roomInfo->tryout.isReward = isTold;
        ShowRoom();
        EXPECT_THAT(Buttons("Game"), ElementsAre(button)) << secondsLeft;
    }
    EnterRoom(ChampState::Tournament, 14 * 60);
    // Seed 4 wins the match of round 1, and that isn't his, so all that is left for him is to
    // leave.
    cup().schedule.FindUserMatch(cup().userInfo->seedNo, 1)->ApplyResult(4, 1, 2);
    ShowRoom();
    EXPECT_THAT(Buttons("Game"), ElementsAre("Leave")) << "he is out";
}

// A negative difference is a lead and a positive one is a gap: -6 reads as 6 points ahead, 3 as 3
// points short. With 7 players for 8 places the same -6 says nothing yet, so the number of players
// goes first.
TEST_F(OfficialScreens, TheRankingTellsHowFarTheLastPlaceIs) {
    struct {
        int missing, players;
        const char* distance;
    } cases[] = {
        {-6, 14, "6 points ahead"}, {3, 14, "3 points short"}, {0, 14, "Level with"}, {-6, 7, "Too few have played"}};
    for (auto& [missing, players, distance] : cases) {
        EnterRoom(ChampState::Tryout, 900);
        cup().userInfo->tryoutPointDiff = missing;
        cup().roomInfo->tryout.totalPlayUserCount = players;
        ShowRoom();
        EXPECT_TRUE(Says("Detail", distance)) << distance;
    }
}

TEST_F(OfficialScreens, ALargeOneOpensOnHisGroup) {
    EnterRoom(ChampState::Tournament, 900, upTo64);
    EXPECT_TRUE(Says("Round", "Match 2"));
    Touch("GroupC");
    // Group C must not have any match from 20 to 29 on its page either, as the search would find
    // "Match 2" in those.
    EXPECT_FALSE(Says("Round", "Match 2"));
    EXPECT_TRUE(Says("Round", "Match 9"));
    // Draws news without opening the screen anew, so the group he has turned to stays. With true
    // it would go back to his own.
    room->Apply(false);
    EXPECT_TRUE(Says("Round", "Match 9")) << "news don't turn the page";
    // After three rounds 64 teams have become 8, and there are no groups left to choose from.
    TakePartInOfficial(ChampState::Tournament, upTo64, 3);
    ShowRoom();
    EXPECT_FALSE(Sees("GroupC")) << "the winners of the groups meet";
}

TEST_F(OfficialScreens, TheTryoutsAreExplainedOnce) {
    // Switched on before the entry, as the first drawing is what opens the guide.
    GameSetting::UpdateSetting(SettingType::ChampPreliminary, true);
    EnterRoom(ChampState::Tryout, 900);
    EXPECT_TRUE(Says("ChampionshipPreliminaryGuideBoxUI", "the best 8"));
    Touch("ChampionshipPreliminaryGuideBoxUI/Ok");
    // Draws the same room again; the guide must stay away though nothing but its Ok was touched.
    ShowRoom();
    EXPECT_FALSE(Sees("ChampionshipPreliminaryGuideBoxUI"));
}

TEST_F(OfficialScreens, ARoundNobodySawIsForgottenWithItsCup) {
    GameSetting::UpdateSetting(SettingType::OfficialUpdate, true);
    // This cup ends with the round news still waiting. The entry after it is into a new cup, which
    // must not tell the old news.
    EnterRoom(ChampState::Reward, 60);
    EnterRoom(ChampState::Tournament, 840);
    EXPECT_TRUE(Told().empty()) << "the next one has only begun";
    // Set again because the entry has used it up. The room is the same as before, so the message
    // now shows that the setting is what brings it.
    GameSetting::UpdateSetting(SettingType::OfficialUpdate, true);
    ShowRoom();
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("a new round has begun")));
}

TEST_F(OfficialScreens, TheTryoutResultLeadsOnOnce) {
    int seen = 0;
    TryoutReward result{.roomName = "Open Cup 12", .rank = 11, .rankPoint = 6, .winCount = 2, .loseCount = 3};
    ChampionshipPreliminaryResultBoxUI::Open(result, [&] { ++seen; });
    Frames(1);
    EXPECT_TRUE(Says("ChampionshipPreliminaryResultBoxUI", "Not this time"));
    EXPECT_TRUE(Says("ChampionshipPreliminaryResultBoxUI", "2 won, 3 lost"));
    // Shut twice on purpose: the callback that leads on may run for the first time only, or he
    // would be led on twice.
    MainUI::GetUI(UI::ChampionshipPreliminaryResultBoxUI)->Shuts();
    MainUI::GetUI(UI::ChampionshipPreliminaryResultBoxUI)->Shuts();
    EXPECT_EQ(seen, 1);
}

TEST_F(OfficialScreens, OnlyPlacesWithAPrizeAreListed) {
    Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD told;
    const ItemUnit gold = MakeUpOfficial(12, ChampState::Wait, upTo8, 60)->rewards.Get(RankType::Winner);
    // The ranks are sent out of order and with one and the same prize, so the rows can be told
    // apart by rank alone. The list has to put them from the winner down.
    for (RankType rank : {RankType::Roundof8, RankType::Winner, RankType::Second})
        told.rewards.push_back({uint8_t(rank), gold.itemTID, int(gold.itemCount)});
    ChampionshipOfficialRewardDetailBoxUI::Open(told);
    Frames(1);
    std::vector<std::string> ranks;
    for (auto& row : Driver::FindVisible("ChampionshipOfficialRewardDetailBoxUI")
                         ->GetAllBelow<ChampionshipOfficialRewardDetailItemUI>())
        if (row->isActive()) ranks.push_back(row->object().FindBelow("Rank")->Get<Text>()->GetText());
    EXPECT_THAT(ranks, ElementsAre("Winner", "Runner-up", "Last 8"));
}
}  // namespace Championship

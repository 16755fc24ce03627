#include <gmock/gmock.h>

#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "modes/championship/bracket/SampleBracket.h"
#include "tests/lobby/Lobby.h"

using Championship::MakeUpChampionship;

namespace {
struct BracketTest : WithLobby {
    BracketTest() {
        lobby->SetActive(false);
        view = ChampionshipScheduleUI::Load(&MainUI::Layer(1));
    }
    // What is written below a node.
    static std::string Read(std::string_view path) {
        std::string all;
        auto place = Driver::FindVisible(path);
        if (!place) return "hidden";
        for (auto& text : place->GetAllBelow<Text>())
            if (text->isShown()) all += (all.empty() ? "" : "|") + text->GetText();
        return all;
    }
    Shared<Championship::RoundMatch> Match(int roundNo, int matchNo) {
        return data.schedule.FindMatch(roundNo, matchNo);
    }
    void Show(int divisionNo = 0) {
        view->Apply(data, divisionNo);
        Frames(1);
    }

    Championship::ChampionshipData data;
    Ref<ChampionshipScheduleUI> view;
};
}  // namespace

TEST_F(BracketTest, EverySizeHasItsBoard) {
    struct {
        int teams, division;
        const char *board, *firstRound, *final;
    } cases[] = {{4, 0, "RoundOf4", "round of 4", "final"},
                 {8, 0, "RoundOf8", "round of 8", "final"},
                 {16, 0, "RoundOf16", "round of 16", "final"},
                 {32, 0, "RoundOf8", "round of 8", "final"},
                 {32, 8, "RoundOf4", "group round of 4", "group final"},
                 {64, 0, "RoundOf8", "round of 8", "final"},
                 {64, 3, "RoundOf8", "group round of 8", "group final"}};
    for (auto& [teams, division, board, firstRound, final] : cases) {
        data = MakeUpChampionship(teams, 1);
        Show(division);
        for (auto* each : {"RoundOf4", "RoundOf8", "RoundOf16"}) EXPECT_EQ(Sees(each), std::string(each) == board);
        EXPECT_TRUE(Read(std::string(board) + "/Round1").starts_with(firstRound)) << teams << " " << division;
        EXPECT_TRUE(Read(std::string(board) + "/Final").starts_with(final)) << teams << " " << division;
        Look("cup-" + ToText(teams) + "-" + ToText(division));
    }
}

TEST_F(BracketTest, AGroupShowsItsOwnMatchesAndWinner) {
    data = MakeUpChampionship(64, 3);
    Show(3);
    auto winner = data.userList.FindBySeedNo(Match(3, 3)->winSeedNo);
    EXPECT_EQ(Read("Final/Winner"), "Group winner: " + winner->accountName);
    // The winners' rounds begin with the winners of groups C and D.
    data.roomInfo->roundOf = 16;
    Match(4, 2)->topSeedNo = Match(4, 2)->botSeedNo = 0;
    Show();
    EXPECT_EQ(Read("Round1/Match2"), "The winner of Group C|The winner of Group D");
}

TEST_F(BracketTest, WhoLeftForfeits) {
    data = MakeUpChampionship(4, 0);
    data.userList.Remove(data.userList.FindBySeedNo(2)->accountID);
    Show();
    auto left = data.userList.FindBySeedNo(1);
    EXPECT_THAT(Read("Round1/Match1"), testing::HasSubstr(left->accountName));
    EXPECT_THAT(Read("Round1/Match1"), testing::EndsWith("–|No opponent"));
    EXPECT_EQ(Read("Final"), "final|To be decided|To be decided");
    Touch("Round1/Match1");
    EXPECT_THAT(Read("ToolTip"), testing::HasSubstr("Walkover"));
    EXPECT_THAT(Read("ToolTip"), testing::HasSubstr("|W|"));
}

TEST_F(BracketTest, ATouchTellsMoreAndTheNextOneClosesIt) {
    data = MakeUpChampionship(16, 4);
    Match(1, 2)->ApplyResult(0, 3, 3);
    Match(1, 2)->drawType = Championship::DrawRecType::SO;
    Match(4, 1)->winSeedNo = 99;
    Show();
    EXPECT_EQ(Read("Final/Winner"), "noname99 wins the cup!");
    Touch("Round1/Match2");
    EXPECT_THAT(Read("ToolTip"), testing::StartsWith("Round of 16, match 2|"));
    EXPECT_THAT(Read("ToolTip"), testing::HasSubstr("|D|Dray|Lv. 22|3|SO"));
    Look("cup-tooltip");
    Match(1, 5)->ApplyResult(1, 2, 0);
    Show();
    EXPECT_THAT(Read("ToolTip"), testing::StartsWith("Round of 16, match 2|")) << "news of another match leaves it open";
    Touch("Round1/Match8");  // another one takes its place
    EXPECT_THAT(Read("ToolTip"), testing::StartsWith("Round of 16, match 8|"));
    Touch("Round1/Match8");
    EXPECT_FALSE(Sees("ToolTip"));
}

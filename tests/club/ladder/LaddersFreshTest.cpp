#include "club/ladder/ranks/MyClubVersusUserRankGradeBoxUI.h"
#include "protocol/club/Ladders.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

OTHER_POPUPS(MyClubVersusUserRankGradeBoxUI)

struct LaddersFresh : Fresh<InClub> {
    static constexpr auto highlight = MyClub::LadderType::Highlight;

    void SetPoints(int points) {
        store.Run(
            "INSERT OR REPLACE INTO ladderSeason (ladder, season, account, points, win, draw, lose, forfeit, winRow,"
            " loseRow, bestRow) SELECT ?, season, ?, ?, 1, 0, 0, 0, 1, 0, 1 FROM ladderClock",
            +highlight, account(), points);
    }
    void AskForLadder() {
        Net::GProtocol::OnSend_R_VERSUS_LOBBY_INFO(highlight);
        ASSERT_TRUE(Until([] { return !Packet::isAnyLocked(SERVER_TYPE::GSERVER); }));
    }
};

// A box that closes may have changed what lies below it.
TEST_F(LaddersFresh, TheLobbyAsksAnewOnceHisAccountHasChanged) {
    ASSERT_TRUE(Found() && Visit(Place::MainMenu));
    auto at = [](Place place) { return [place] { scene()->ChangeSubScene(place); }; };
    Check({"a placement match was booked", "MyClubVersusLobbySceneUI", at(Place::VersusHighlight), at(Place::MainMenu),
           [this] {
               store.Run(
                   "INSERT INTO ladderPlacement (account, ladder, match, result, opponentTeam, awayScore, homeScore)"
                   " VALUES (?, 4, 1, 0, 1, 2, 5)",
                   account());
               UserInfo::changed.Raise();
           }});
}

// The lobby below asks anew, also for his neighbours: he still sees the divisions.
TEST_F(LaddersFresh, TheDivisionsTellWhereHeStandsNow) {
    ASSERT_TRUE(Found() && Visit(Place::MainMenu));
    for (int match = 1; match <= 5; ++match)
        store.Run("INSERT INTO ladderPlacement (account, ladder, match, result) VALUES (?, ?, ?, 0)", account(),
                  +highlight, match);
    SetPoints(1240);
    AskForLadder();
    Check({"he has climbed", "MyClubVersusUserRankGradeBoxUI",
           [] { MyClubVersusUserRankGradeBoxUI::OpenGrade(club().ladders.GetLadder(+highlight)); },
           [] { MainUI::InactiveUI(UI::MyClubVersusUserRankGradeBoxUI); },
           [this] { SetPoints(2400), AskForLadder(); }});
}

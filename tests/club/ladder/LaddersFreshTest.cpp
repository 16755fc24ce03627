#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

struct LaddersFresh : Fresh<InClub> {};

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

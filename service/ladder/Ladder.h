#pragma once
#include "facts/ladder/LadderType.h"
#include "service/neighbours/Diary.h"
#include "service/server/Session.h"

// The two ladders on which clubs meet. A season of theirs is a week, from Monday to Monday.
namespace Service::Ladder {
using MyClub::LadderRankType, MyClub::LadderType;
inline constexpr std::array ladders{LadderType::Action, LadderType::Highlight};
LadderType TypeOf(uint8_t code);  // refused for what is no ladder

struct Season {
    int number = 0;  // 0 is none
    int remainSec = 0;
    Neighbours::Week week;
};
// The one that runs. Closes all that are over first; one that was closed stays closed, whatever the clock says then.
Season Now(Session& player);

Season Before(const Season& season);  // the one of the week before, which is over

// What a club has done in a season. It has none before it is placed.
struct Standing {
    int games() const { return win + draw + lose; }

    int points = 0;
    int win = 0, draw = 0, lose = 0, forfeit = 0;  // a forfeit is also lost
    int winRow = 0, loseRow = 0, bestRow = 0;      // at present; the longest
};
std::optional<Standing> Find(Session& player, int64_t account, LadderType ladder, int season);
void Save(Session& player, int64_t account, LadderType ladder, int season, const Standing& standing);
std::map<int, Standing> Seasons(Session& player, LadderType ladder);  // all of his, by number
}  // namespace Service::Ladder

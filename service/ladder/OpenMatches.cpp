#include "service/ladder/OpenMatches.h"

#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "service/duel/Rooms.h"
#include "service/ladder/Results.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service::Ladder::OpenMatches {
namespace {
// One that was given up stays until its player knows of it. `endsWithHim` is for who has the service on his machine.
const Schema matches("ladderMatches",
                     {"CREATE TABLE ladderMatch (account INTEGER, ladder INTEGER, heard INTEGER NOT NULL,"
                      " match BLOB NOT NULL, endsWithHim INTEGER NOT NULL, isGivenUp INTEGER NOT NULL DEFAULT 0,"
                      " PRIMARY KEY (account, ladder)) WITHOUT ROWID"});

Kept MatchOf(Session& player, int64_t account, LadderType ladder) {
    return KeptMatches::Restored<Kept>(*player.store().Value<std::string>(
        "SELECT match FROM ladderMatch WHERE account = ? AND ladder = ?", account, ladder));
}

// Its result stands, and waits for him.
bool isPlayedOut(const Kept& match) {
    return KeptMatches::IsOver(match, PlayTypeSettingTBL::GetData(PlayRuleType::Inning9)->endInning);
}

void GiveUp(Session& player, int64_t account, LadderType ladder, int season, const Kept& match) {
    player.store().Run("UPDATE ladderMatch SET isGivenUp = 1 WHERE account = ? AND ladder = ?", account, ladder);
    Results::GiveUp(player, account, ladder, season, match.opponent, match.userSide);
}
}  // namespace

std::optional<Kept> Find(Session& player, LadderType ladder) {
    auto stored = player.store().Value<std::string>(
        "SELECT match FROM ladderMatch WHERE account = ? AND ladder = ? AND NOT isGivenUp", player.account, ladder);
    if (!stored) return {};
    return KeptMatches::Restored<Kept>(*stored);
}

Kept Require(Session& player, LadderType ladder) {
    auto match = Find(player, ladder);
    if (!match) throw Refusal{E_HIGHLIGHT_NOT_EXISTS_MATCH};
    return *match;
}

void Save(Session& player, LadderType ladder, const Kept& match) {
    player.store().Run(
        "INSERT OR REPLACE INTO ladderMatch (account, ladder, heard, match, endsWithHim)"
        " VALUES (?, ?, unixepoch(), CAST(? AS BLOB), ?)",
        player.account, ladder, KeptMatches::Stored(match), !player.isSecure);
}

void Close(Session& player, LadderType ladder) {
    player.store().Run("DELETE FROM ladderMatch WHERE account = ? AND ladder = ?", player.account, ladder);
}

void GiveUpOverdue(Session& player, int season) {
    const int patience = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::HighlightContinueTime);
    // Who asks isn't in his match. Others who are here may be in theirs, however long they pause.
    auto mayBeInIt = [&](int64_t account) { return account != player.account && player.server.Find(account); };
    for (auto& [account, ladder, heard, endsWithHim] : player.store().Rows<int64_t, LadderType, int64_t, bool>(
             "SELECT account, ladder, heard, endsWithHim FROM ladderMatch WHERE NOT isGivenUp")) {
        if (ladder == LadderType::Highlight && (heard >= Day::UnixNow() - patience || mayBeInIt(account))) continue;
        if (ladder == LadderType::Action && player.server.The<Duel::Rooms>().With(account)) continue;
        // The service has ended under a match of two people. Only who has ended it has left.
        if (ladder == LadderType::Action && !endsWithHim)
            player.store().Run("DELETE FROM ladderMatch WHERE account = ? AND ladder = ?", account, ladder);
        else if (const Kept match = MatchOf(player, account, ladder); !isPlayedOut(match))
            GiveUp(player, account, ladder, season, match);
    }
}

bool TellGivenUp(Session& player, LadderType ladder) {
    player.store().Run("DELETE FROM ladderMatch WHERE account = ? AND ladder = ? AND isGivenUp", player.account,
                       ladder);
    return player.store().changed();
}
}  // namespace Service::Ladder::OpenMatches

// The result of a game that was finished elsewhere, from what the service has kept of it.
#include "cards/records/TeamRecord.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameLoader.h"
#include "foundation/config/Config.h"

namespace Match {
namespace {
using KeptPlayers = std::vector<xPlayerData>;

// The pointer leads into the vector itself, so it holds only while no player is added or removed.
template <class Test>
xPlayerData* FindKeptPlayer(KeptPlayers& players, Test test) {
    auto found = std::ranges::find_if(players, test);
    return found == players.end() ? nullptr : &*found;
}

xPlayerData* FindKeptCard(KeptPlayers& players, int cardTID) {
    return FindKeptPlayer(players, [&](auto& player) { return player.cardTID == cardTID; });
}

// The newcomer takes over the place and stands one behind in the order: for a batter of slot 3 and
// order 1 comes one of slot 3 and order 2. An order of 0 means not yet placed, and a newcomer who
// already has an order keeps it.
void FollowSubstitution(xPlayerData& out, xPlayerData& in) {
    if (out.batter_order && !in.batter_order) {
        in.batter_idx = out.batter_idx;
        in.batter_pos = out.batter_pos;
        in.batter_order = out.batter_order + 1;
    }
    // Whoever leaves without standing in either order is taken for the first pitcher, which gives
    // his successor a number to follow.
    if (!out.batter_order && !out.pitcher_order) out.pitcher_order = 1;
    if (out.pitcher_order && !in.pitcher_order) {
        in.pitcher_idx = out.pitcher_idx;
        in.pitcher_pos = out.pitcher_pos;
        in.pitcher_order = out.pitcher_order + 1;
    }
}

// Who came into the game after whom. Only those in the order begin as batters: else no pitcher would have a successor.
KeptPlayers SetPlayerOrder(const xTeamLoadInfo& form) {
    // A copy, since the orders are worked out here and the form is const.
    KeptPlayers players = form.players;
    for (auto& player : players) {
        if (player.batter_idx >= 0 && player.batter_idx < battingOrderCount) player.batter_order = 1;
        if (player.pitcher_idx < rotationCount) player.pitcher_order = 0;
    }
    // Changes have to run by seqNO, as each successor counts on from the one he replaces. If A
    // leaves for B, then B for C, and none of them bats, their pitcher_order becomes 1, 2 and 3. A
    // change that names an unknown card is passed over.
    for (auto& change : form.changeDatas) {
        xPlayerData *out = FindKeptCard(players, change.outCardTID), *in = FindKeptCard(players, change.inCardTID);
        if (out && in) FollowSubstitution(*out, *in);
    }
    return players;
}

void ListBatters(TeamRecord& team, KeptPlayers& players) {
    for (int slot = 0; slot < battingOrderCount; ++slot) {
        int order = 1;
        // Each slot is followed from order 1 until a number is missing, so a batter behind a gap
        // isn't listed here.
        auto isNext = [&](auto& player) { return player.batter_idx == slot && player.batter_order == order; };
        for (; auto batter = FindKeptPlayer(players, isNext); ++order) {
            auto record = team.MakeBatterRecord(batter->uniqueID, batter->cardTID, team.teamTID);
            record->lineup = slot;
            record->order = order;
            record->position = batter->batter_pos;
        }
    }
}

// A statistical game tells what its substitutes did, and not for whom they came. They stand at the foot of the order.
Shared<BatterRecord> ListUntoldSubstitute(TeamRecord& team, const xPlayerData& batter) {
    auto record = team.MakeBatterRecord(batter.uniqueID, batter.cardTID, team.teamTID);
    record->lineup = battingOrderCount - 1;
    // The new record is already counted in batterRecords. With nine in the order and nine records
    // before it, the size is 10 and lineup is 8, so the order is 2, right behind the starter of
    // the last slot.
    record->order = int(team.batterRecords.size()) - record->lineup;
    record->position = +PlayerPosition::DH;
    return record;
}

Shared<PitcherRecord> ListPitcher(TeamRecord& team, const xPlayerData& pitcher, int order) {
    auto record = team.MakePitcherRecord(pitcher.uniqueID, pitcher.cardTID, team.teamTID);
    record->order = order;
    record->position = +(order == 1 ? PlayerPosition::SP : PlayerPosition::RP);
    return record;
}

// Relies on the orders that SetPlayerOrder gave. Pitchers left at 0 are not listed here;
// FillRecords adds them if they have records.
void ListPitchers(TeamRecord& team, KeptPlayers& players) {
    int order = 1;
    auto isNext = [&](auto& player) { return player.pitcher_order == order; };
    for (; auto pitcher = FindKeptPlayer(players, isNext); ++order) ListPitcher(team, *pitcher, order);
}

// Has to follow ListBatters and ListPitchers: whoever has no record by then is listed as an untold
// substitute or as the next pitcher. Entries for cards that aren't among the players are dropped.
void FillRecords(TeamRecord& team, KeptPlayers& players, const xTeamLoadInfo& form) {
    for (auto& entry : form.batterRecords) {
        auto batter = FindKeptCard(players, entry.cardTID);
        if (!batter) continue;
        auto record = team.FindBatterRecord(0, entry.cardTID);
        if (!record) record = ListUntoldSubstitute(team, *batter);
        record->SetRecord(BatterRecord::Type(entry.recordType), entry.recordValue);
    }
    for (auto& entry : form.pitcherRecords) {
        auto pitcher = FindKeptCard(players, entry.cardTID);
        if (!pitcher) continue;
        auto record = team.FindPitcherRecord(0, entry.cardTID);
        // The size is taken before the record is made, so the first pitcher of an empty list gets
        // order 1 and stands as SP, later ones as RP.
        if (!record) record = ListPitcher(team, *pitcher, int(team.pitcherRecords.size()) + 1);  // no change names him
        record->SetRecord(PitcherRecord::Type(entry.recordType), entry.recordValue);
    }
    // BuildTeamRecord tells TeamRecord by the same test whether there are streaks. If there are,
    // every player gets a record, also one without an entry.
    if (form.streakRecords.empty()) return;
    for (auto& player : players) team.MakeStreakRecord(player.uniqueID, player.cardTID, team.teamTID);
    for (auto& entry : form.streakRecords)
        if (auto record = team.FindStreakRecord(0, entry.cardTID))
            record->SetRecord(StreakRecord::Type(entry.recordType), entry.recordValue);
}

Shared<TeamRecord> BuildTeamRecord(const xTeamLoadInfo& form, BaseRecord& line) {
    auto team = MakeShared<TeamRecord>(form.userID, form.teamTID, !form.streakRecords.empty());
    KeptPlayers players = SetPlayerOrder(form);
    ListBatters(*team, players);
    ListPitchers(*team, players);
    FillRecords(*team, players, form);

    // Without records of both batters and pitchers the totals would be incomplete, so the form's
    // own counts are used. The runs stay as the line has them.
    if (team->batterRecords.empty() || team->pitcherRecords.empty()) {
        line = {line.runs, form.hitCount, form.errorCount, form.ballCount};
    } else {
        const BatterRecord batting = team->GetTeamBatterRecord();
        line.hits = batting.HIT();
        line.balls = batting.BSD();
        // Errors are kept apart for batters and pitchers: 1 of a batter and 1 of a pitcher make 2.
        line.errors = batting.GetRecord(BatterRecord::Type::BError) +
                      team->GetTeamPitcherRecord().GetRecord(PitcherRecord::Type::PError);
    }
    return team;
}
}  // namespace

void GameLoader::ApplyMatchResult(DataManager& dataMgr) const {
    GameResult& result = dataMgr.gameResult;
    result.Clear();
    result.gameScore = MakeShared<GameScoreboard>();
    // The order matters: ApplyGameScore adds to the board, so it needs one just reset, and
    // BuildTeamRecord then completes the board's two lines.
    result.gameScore->Reset(1, Config::gameMaxInning());
    ApplyGameScore(*result.gameScore);
    result.awayTeamRecord = BuildTeamRecord(awayTeamInfo, result.gameScore->awayRecord);
    result.homeTeamRecord = BuildTeamRecord(homeTeamInfo, result.gameScore->homeRecord);
    result.winPitcherTID = winPitcherID;
    result.losePitcherTID = losePitcherID;
    result.savePitcherTID = savePitcherID;
    if (gameSituation) result.gameSituation = MakeShared<GameSituation>(*gameSituation);
}
}  // namespace Match

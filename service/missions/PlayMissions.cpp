/*
 * Keeps the goals a player has chosen for his matches, from the choice to the prize. The game
 * names them, reports their counts while it is played, and claims them at the end. In between,
 * Settle replaces the reported counts by what the match report bears out and marks the rows as
 * settled; PayOff takes settled rows only. Choosing, listing, settling and dropping first pay off
 * what an earlier match left settled, so old goals don't mix with those of the next match.
 */
#include "service/missions/PlayMissions.h"

#include "facts/missions/MissionTables.h"
#include "facts/missions/play/PlayMissionRules.h"
#include "protocol/packets/PlayMissionPackets.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

namespace Service::PlayMissions {
namespace {
using Mission::Play::PKT_ListAnswerParam, Mission::Play::PKT_NotifyParam;
using Mission::Play::Utility::ContentsTypeToGameType;

// A goal has its place by game, kind and slot. Once isSettled is set, the game's updates no longer
// change its count, and PayOff may take it.
const Schema goals("playMission",
                   {"CREATE TABLE IF NOT EXISTS playMission (account INTEGER, game INTEGER, kind INTEGER, slot INTEGER,"
                    " mission INTEGER NOT NULL, card INTEGER NOT NULL, count INTEGER NOT NULL DEFAULT 0,"
                    " PRIMARY KEY (account, game, kind, slot)) WITHOUT ROWID",
                    "ALTER TABLE playMission ADD COLUMN isSettled INTEGER NOT NULL DEFAULT 0"});

PKT_ListAnswerParam Kept(Session& player, uint8_t gameType) {
    PKT_ListAnswerParam kept{gameType};
    for (auto& [card, mission, count] : player.store().Rows<int, int, int>(
             "SELECT card, mission, count FROM playMission WHERE account = ? AND game = ? ORDER BY kind, slot",
             player.account, gameType))
        kept.items.push_back({card, mission, count});
    return kept;
}

// A goal that stays in its place keeps its count.
void Set(Session& player, uint8_t gameType, const MissionPlayTBLData& mission, size_t slot, int cardUID) {
    // A mission may lie in one slot only, because updates, settling and payment find it by its
    // number alone. If it has moved, its old row goes first.
    player.store().Run("DELETE FROM playMission WHERE account = ? AND mission = ? AND slot <> ?", player.account,
                       mission.tID, slot);
    // On a taken slot the WHERE leaves a row with the same mission and card untouched, so a count
    // of 3 stays 3. Another mission or another card starts at 0.
    player.store().Run(
        "INSERT INTO playMission (account, game, kind, slot, mission, card, count) VALUES (?, ?, ?, ?, ?, ?, 0) ON "
        "CONFLICT DO UPDATE SET mission = excluded.mission,"
        " card = excluded.card, count = 0 WHERE mission <> excluded.mission OR card <> excluded.card",
        player.account, gameType, +mission.missionType, slot, mission.tID, cardUID);
}

// Those of a booked match go; what they reached is paid, in one letter for each item.
void PayOff(Session& player, const std::vector<int>& missions) {
    std::vector<MissionRewardItem> prizes;
    for (int tID : missions) {
        // Deleting and reading the count are one statement, so a mission named twice finds no row
        // the second time and pays once. A goal that isn't settled stays where it is.
        auto counts = player.store().Rows<int>(
            "DELETE FROM playMission WHERE account = ? AND mission = ? AND isSettled RETURNING count", player.account,
            tID);
        auto mission = MissionPlayTBL::GetData(tID);
        // The row is gone by now, so a goal that was missed, or whose mission left the table, ends
        // here without a prize.
        if (counts.empty() || !mission || !Mission::Play::IsReached(*mission, std::get<0>(counts[0]))) continue;
        if (auto prize = MissionPlayRewardTBL::GetData(mission->rewardTID))
            prizes.push_back({prize->itemTID, prize->itemCount});
    }
    Missions::Pay(player, Mail::From::Goals, prizes);
}

// A game that was closed before its claim loses nothing, and doesn't get its old goals back.
void PayOffUnclaimed(Session& player, uint8_t gameType) {
    std::vector<int> missions;
    for (auto [tID] : player.store().Rows<int>(
             "SELECT mission FROM playMission WHERE account = ? AND game = ? AND isSettled", player.account, gameType))
        missions.push_back(tID);
    PayOff(player, missions);
}

template <class Record>
std::vector<Record> RecordsOf(const std::vector<Net::MATCH_RECORD>& told, const std::map<int, int>& lineup) {
    // Turns the lines of the report into records that carry the player's own card from the lineup.
    // Every card in the report has to be in the lineup, as at() throws otherwise, and the values
    // of a line must fit into the record.
    std::vector<Record> records;
    for (auto& line : told)
        std::ranges::copy(line.values, records.emplace_back(lineup.at(line.cardTID), line.cardTID, 0).record.begin());
    return records;
}

template <class Record>
Record RecordOf(int cardUID, const std::vector<Record>& records) {
    // Someone without a line gets an empty record. So a player's batting and pitching can both be
    // asked for, though he may have done just one of them.
    auto found = std::ranges::find(records, cardUID, &IRecord::uniqueID);
    return found == records.end() ? Record() : *found;
}

// Only the game knows the single plays, and what a player did in the user's hands. It is believed as far as the record
// goes.
int Proven(const MissionPlayTBLData& mission, const PKT_ListAnswerParam::Item& goal,
           const Mission::Play::BoxScore& box) {
    using Mission::Play::CountOf;
    // For goals that aren't a single player's, the box score decides if it can tell the count. If
    // not, the reported count is cut at the most the box allows: 7 reported and 5 possible give 5.
    // Where even that is unknown, it counts as 0.
    if (mission.missionType != Mission::Play::MissionType::Player)
        return CountOf(mission, box)
            .value_or(std::min(goal.value, Mission::Play::MostOf(mission.goal(), box).value_or(0)));
    // The lower one wins: 3 reported and 2 in his record give 2. If the record can't tell, the
    // goal gets 0.
    const auto his = CountOf(mission.goal(), RecordOf(goal.cardUID, box.batters), RecordOf(goal.cardUID, box.pitchers));
    return std::min(goal.value, his.value_or(0));
}

// Each notice has all goals of one kind.
const Handler chosen([](Session& player, const Net::N_MISSION_INGAME_LIST& notice) {
    PayOffUnclaimed(player, notice.gameType);
    // The next free slot of each kind. Goals that are unknown or belong to another game are passed
    // over and use up no slot.
    std::map<Mission::Play::MissionType, size_t> taken;
    for (auto& goal : notice.missions) {
        auto mission = MissionPlayTBL::GetData(goal.missionTID);
        if (!mission || ContentsTypeToGameType(mission->contentsType) != notice.gameType) continue;
        if (size_t& slot = taken[mission->missionType];
            slot < MissionEffectDefineTBL::GetSlotCount(mission->missionType))
            Set(player, notice.gameType, *mission, slot++, goal.cardUID);
    }
    // Clears the slots behind the last one filled: if 3 goals of a kind stood and the notice has
    // 2, slots 0 and 1 stay and slot 2 goes. Kinds that the notice doesn't mention keep their
    // goals.
    for (auto [kind, slots] : taken)
        player.store().Run("DELETE FROM playMission WHERE account = ? AND game = ? AND kind = ? AND slot >= ?",
                           player.account, notice.gameType, +kind, slots);
});

const Handler list([](Session& player, const Net::R_MISSION_INGAME_LIST& asked, Net::A_MISSION_INGAME_LIST& answer) {
    // Done before reading, or the settled goals of the last match would be listed as if they were
    // still open.
    PayOffUnclaimed(player, asked.gameType);
    answer = {Kept(player, asked.gameType)};
    return S_SUCCESS;
});

const Handler update([](Session& player, const Net::R_MISSION_INGAME_UPDATE& asked,
                        Net::A_MISSION_INGAME_UPDATE& answer) {
    // Negative counts become 0. Settled rows are left alone, so a late update can't replace a
    // count that has been proven.
    for (auto& goal : asked.missions)
        player.store().Run(
            "UPDATE playMission SET count = ?1 WHERE account = ?2 AND mission = ?3 AND count <> ?1 AND NOT isSettled",
            std::max(goal.currentValue, 0), player.account, goal.missionTID);
    answer = {Kept(player, asked.gameType)};
    // Kept gives all goals of the game; the answer is reduced to those the request named.
    std::erase_if(answer.items, [&](auto& kept) {
        return !std::ranges::count(asked.missions, kept.tID, &PKT_NotifyParam::missionTID);
    });
    return S_SUCCESS;
});

const Handler goalReward([](Session& player, const Net::N_MISSION_INGAME_REWARD& notice) {
    std::vector<int> missions;
    for (auto& goal : notice.missions) missions.push_back(goal.missionTID);
    PayOff(player, missions);
});

// The service has seen no match that set them.
const Handler outbreak([](Session&, const Net::N_MISSION_OUTBREAK_REWARD&) {});
}  // namespace

void Settle(Session& player, Mission::Play::ContentsType mode, const Matches::Report& report,
            const std::map<int, int>& lineup) {
    // Has to run before the loop below, which would write this match's counts over goals settled
    // by an earlier one.
    PayOffUnclaimed(player, ContentsTypeToGameType(mode));
    Mission::Play::BoxScore box{RecordsOf<BatterRecord>(report.batters, lineup),
                                RecordsOf<PitcherRecord>(report.pitchers, lineup), report.ownScore, report.otherScore,
                                true};
    // Drops pitchers whose record is the same as an empty one, so the box score holds those who
    // have something to show.
    std::erase_if(box.pitchers, [](auto& pitcher) { return pitcher.record == PitcherRecord().record; });
    for (auto& goal : Kept(player, ContentsTypeToGameType(mode)).items) {
        auto mission = MissionPlayTBL::GetData(goal.tID);
        // A goal whose mission is gone is settled with 0, so that PayOff can still remove its row.
        player.store().Run("UPDATE playMission SET count = ?, isSettled = 1 WHERE account = ? AND mission = ?",
                           mission ? Proven(*mission, goal, box) : 0, player.account, goal.tID);
    }
}

void Drop(Session& player, Mission::Play::ContentsType mode) {
    // The delete below takes all goals of this game, settled or not, so prizes already earned have
    // to be paid first.
    PayOffUnclaimed(player, ContentsTypeToGameType(mode));
    player.store().Run("DELETE FROM playMission WHERE account = ? AND game = ?", player.account,
                       ContentsTypeToGameType(mode));
}
}  // namespace Service::PlayMissions

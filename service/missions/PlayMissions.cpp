#include "missions/play/PlayMissionTables.h"
#include "protocol/packets/PlayMissionPackets.h"
#include "service/missions/Missions.h"
#include "service/server/Handler.h"

// The game chooses the goals of its next match, and the service keeps them. What counts towards them is up to the
// matches that the service sees: no count that a game claims is believed.
namespace Service {
namespace {
using Mission::Play::PKT_ListAnswerParam;
using Mission::Play::PKT_NotifyParam;

const Schema goals("playMission",
                   {"CREATE TABLE IF NOT EXISTS playMission (account INTEGER, game INTEGER, kind INTEGER, slot INTEGER,"
                    " mission INTEGER NOT NULL, card INTEGER NOT NULL, count INTEGER NOT NULL DEFAULT 0,"
                    " PRIMARY KEY (account, game, kind, slot)) WITHOUT ROWID"});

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
    player.store().Run("DELETE FROM playMission WHERE account = ? AND mission = ? AND slot <> ?", player.account,
                       mission.tID, slot);
    player.store().Run(
        "INSERT INTO playMission (account, game, kind, slot, mission, card, count) VALUES (?, ?, ?, ?, ?, ?, 0) ON "
        "CONFLICT DO UPDATE SET mission = excluded.mission,"
        " card = excluded.card, count = 0 WHERE mission <> excluded.mission OR card <> excluded.card",
        player.account, gameType, +mission.missionType, slot, mission.tID, cardUID);
}

const Handler chosen([](Session& player, const Net::N_MISSION_INGAME_LIST& notice) {
    for (size_t slot = 0; auto& goal : notice.missions) {
        auto mission = MissionPlayTBL::GetData(goal.missionTID);
        if (mission && Mission::Play::Utility::ContentsTypeToGameType(mission->contentsType) == notice.gameType &&
            slot < MissionEffectDefineTBL::GetSlotCount(mission->missionType))
            Set(player, notice.gameType, *mission, slot++, goal.cardUID);
    }
});

const Handler list([](Session& player, const Net::R_MISSION_INGAME_LIST& asked, Net::A_MISSION_INGAME_LIST& answer) {
    answer = {Kept(player, asked.gameType)};
    return S_SUCCESS;
});

const Handler update([](Session& player, const Net::R_MISSION_INGAME_UPDATE& asked,
                        Net::A_MISSION_INGAME_UPDATE& answer) {
    answer = {Kept(player, asked.gameType)};
    std::erase_if(answer.items, [&](auto& kept) {
        return !std::ranges::count(asked.missions, kept.tID, &PKT_NotifyParam::missionTID);
    });
    return S_SUCCESS;
});

const Handler goalReward([](Session& player, const Net::N_MISSION_INGAME_REWARD& notice) {
    for (auto& goal : notice.missions) {
        auto mission = MissionPlayTBL::GetData(goal.missionTID);
        if (!mission) continue;
        player.store().Run("DELETE FROM playMission WHERE account = ? AND mission = ? AND count >= ?", player.account,
                           mission->tID, mission->goalCount);
        if (!player.store().changed()) continue;
        auto& prize = *MissionPlayRewardTBL::GetData(mission->rewardTID);
        Missions::Pay(player, {{prize.itemTID, prize.itemCount}});
    }
});

// The service has seen no match that set them.
const Handler outbreak([](Session&, const Net::N_MISSION_OUTBREAK_REWARD&) {});
}  // namespace
}  // namespace Service

/*
 * Serves the screens for repeated missions and growth, and notes visits to places in the game. The
 * handlers decide nothing about progress themselves: they ask Missions, record a payment or a new
 * beginning in its tables, and send items through Missions::Pay. A claim is checked against
 * isClaimable and noted before its items are gathered. A reset moves the base that
 * Missions::Progress subtracts and leaves the deeds as they are, so achievements and records lose
 * nothing by it.
 */
#include "service/missions/Missions.h"

#include "facts/missions/MissionResetTBL.h"
#include "protocol/packets/VisitPackets.h"
#include "service/account/Experience.h"
#include "service/account/Wallet.h"
#include "service/lobby/ContentsLocks.h"
#include "service/missions/DealtMissions.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
// The count is cut at the goal: 7 games of 5 are shown as 5 of 5.
Net::A_MISSION_REPEATED_INFO::Mission Describe(Session& player, const MissionRepeatTBLData& mission) {
    return {.role = uint8_t(mission.missionRole),
            .slotNumber = uint8_t(mission.TID),
            .missionTID = mission.TID,
            .clearCount = std::min(Missions::Progress(player, mission), mission.countMax),
            .clearCountMax = mission.countMax,
            .isReceiveReward = Missions::isPaid(player, mission)};
}

const Handler missionInfo([](Session& player, const Net::R_MISSION_REPEATED_INFO& asked,
                             Net::A_MISSION_REPEATED_INFO& answer) {
    Missions::NoteVisit(player);  // he may have stayed past midnight
    answer.termType = asked.termType;
    answer.dailyResetRemain = Day::SecondsLeft();
    // The visit has to be noted before this, because it may add the Login deed that the progress
    // described here depends on.
    for (auto& mission : Missions::Dealt(Missions::Today(player)))
        if (int(mission->missionTermType) == asked.termType) answer.missions.push_back(Describe(player, *mission));
    return S_SUCCESS;
});

// Only what is finished pays, and only once.
const Handler missionReward([](Session& player, const Net::R_MISSION_REPEATED_RECV_REWARD& asked,
                               Net::A_MISSION_REPEATED_RECV_REWARD& answer) {
    answer.termType = asked.termType;
    std::vector<MissionRewardItem> earned;
    for (auto& slot : asked.slots) {
        auto mission = Missions::FindDealt(slot.TID, Missions::Today(player));
        // Refuses a mission that isn't dealt today, belongs to another term than asked, or is
        // unfinished or paid.
        if (!mission || int(mission->missionTermType) != asked.termType || !Missions::isClaimable(player, *mission))
            return E_MISSION_DAILY_NEED_UPDATE;
        // Noted inside the loop, so a mission listed twice in one request is no longer claimable
        // at its second turn.
        Missions::NotePaid(player, *mission);
        answer.slots.push_back({slot.TID});
        for (auto& item : MissionRepeatRewardTBL::Of(mission->TID)) {
            earned.push_back(item);
            answer.rewards.push_back({item.itemTID, item.itemCount});
        }
    }
    Missions::Pay(player, Mail::From::Mission, earned);
    return S_SUCCESS;
});

// The main mission follows from the others.
bool IsNew(Session& player, const MissionRepeatTBLData& mission) {
    // Asks whether a reset would change nothing for this mission. That holds if it doesn't begin
    // anew at all, or is neither paid nor advanced.
    return !MissionResetTBL::BeginsAnew(mission) || mission.missionRole == MissionRole::Main ||
           (!Missions::isPaid(player, mission) && Missions::Progress(player, mission) == 0);
}

// The missions of the day begin anew. Whoever has something to take there takes it first.
const Handler reset([](Session& player, const Net::R_MISSION_REPEATED_RESET&, Net::A_MISSION_REPEATED_RESET& answer) {
    const int today = Missions::Today(player);
    const auto dealt = Missions::Dealt(today);
    if (std::ranges::all_of(dealt, [&](auto& mission) { return IsNew(player, *mission); }))
        return E_MISSION_DAILY_NEED_UPDATE;  // he has paid already, and only the answer was lost
    auto& cost = *MissionResetTBL::GetData(+MissionTermType::Daily);
    answer.spent = Wallet::Pay(player, cost.moneyType, cost.price);
    for (auto& mission : dealt) {
        if (mission->missionTermType != MissionTermType::Daily) continue;
        // The new base would bring the progress to 0, and a finished but unpaid reward would be
        // gone with it.
        if (Missions::isClaimable(player, *mission)) return E_MISSION_DAILY_RESET_FAIL_NEED_RECV;
        if (!MissionResetTBL::BeginsAnew(*mission)) continue;
        // Takes everything done today as the base: after 3 games it is 3, and the next game gives
        // a progress of 1. Done doesn't subtract earlier bases, so a second reset on the same day
        // simply replaces the row with the higher count. A mission of type FinishMissions doesn't
        // read its base; it falls back as the Sub missions do.
        player.store().Run("INSERT OR REPLACE INTO missionBase (account, mission, day, done) VALUES (?, ?, ?, ?)",
                           player.account, mission->TID, today,
                           Missions::Done(player, mission->missionType, mission->missionTypeValue, today, today));
        // Without this row isPaid is false again, and the mission can be earned a second time
        // today.
        player.store().Run("DELETE FROM missionPaid WHERE account = ? AND mission = ? AND day = ?", player.account,
                           mission->TID, today);
        answer.missions.push_back({uint8_t(mission->TID), mission->TID, 0, mission->countMax, false});
    }
    answer.wallet = Wallet::All(player);
    return S_SUCCESS;
});

// A season that Growth doesn't list, being unknown or without missions, ends the request with a
// refusal.
Net::MISSION_GROW GrowthOf(Session& player, int season) {
    for (auto& current : Missions::Growth(player))
        if (current.seasonTID == season) return current;
    throw Refusal{E_UNKNOWN};
}

const Handler growthReward([](Session& player, const Net::R_MISSION_GROW_REWARD& asked,
                              Net::A_MISSION_GROW_REWARD& answer) {
    auto current = GrowthOf(player, asked.seasonTID);
    if (!current.isClear || current.isReceiveReward) return E_UNKNOWN;
    // The first payment of a season creates the row with 1, later ones add 1. This moves Growth on
    // to the next step, so current has to be read before it and answer.next after it.
    player.store().Run(
        "INSERT INTO growth (account, season, paidSteps) VALUES (?, ?, 1) ON CONFLICT DO UPDATE SET paidSteps = "
        "paidSteps + 1",
        player.account, asked.seasonTID);
    auto& reward = *MissionGrowReward::GetData(MissionGrowTBL::GetData(asked.seasonTID, current.missionTID)->rewardTID);
    Missions::Pay(player, Mail::From::Step, {{reward.itemTID, reward.itemCount}});
    answer.rewardedTID = current.missionTID;
    answer.next = GrowthOf(player, asked.seasonTID);
    // Experience is added at once, and only for an expType above 0. The item comes by mail.
    answer.gainedExp = reward.expType > 0 ? reward.expValue : 0;
    answer.accountExp = Experience::Add(player, answer.gainedExp);
    answer.itemTID = reward.itemTID;
    answer.itemCount = reward.itemCount;
    return S_SUCCESS;
});

template <class Visit>
Handler VisitTo(int contentsID) {
    // contentsID is captured by value, as the handler lives on after VisitTo has returned. The
    // packet's id is the value of the deed, so a mission can ask for one place, or with 0 for any.
    return Handler([contentsID](Session& player, const Visit&) {
        Missions::Count(player, MissionType::Visit, 1, Visit::id);
        ContentsLocks::MeetAt(player, contentsID);
    });
}
// Each with the number of its place, as locks have it.
const Handler visits[] = {VisitTo<Net::N_MAINSCENE_ENTER>(0),
                          VisitTo<Net::N_QUICKMATCH_ENTER>(20000000),
                          VisitTo<Net::N_MYCLUB_ENTER>(10000000),
                          VisitTo<Net::N_MYCLUB_MANAGEMENT_ENTER>(10010100),
                          VisitTo<Net::N_MYCLUB_MANAGEMENT_STAFF_ENTER>(10010400),
                          VisitTo<Net::N_MYCLUB_SCOUTER_ENTER>(10040000),
                          VisitTo<Net::N_MYCLUB_TEAMDECK_ENTER>(10010500),
                          VisitTo<Net::N_MYCLUB_TRAINING_RESET_ENTER>(10020500)};

}  // namespace
}  // namespace Service

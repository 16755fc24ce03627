/*
 * Works out which repeated missions run on a day. Nothing is stored: Dealt derives the deal from
 * the table and the day number whenever it is asked, and FindDealt searches that same deal.
 * Callers therefore agree with each other as long as they pass the same day.
 */
#include "service/missions/DealtMissions.h"

#include "facts/missions/MissionTables.h"
#include "facts/missions/play/PlayMissionTables.h"
#include "runtime/base/Random.h"

namespace Service::Missions {
namespace {
bool isPartOfTheDay(const MissionRepeatTBLData& mission) {
    return mission.missionTermType == MissionTermType::Daily && mission.missionRole == MissionRole::Sub;
}

// The visit and a game belong to every day. The others take turns.
bool TakesTurns(const MissionRepeatTBLData& mission) {
    const bool isAnyGame = mission.missionType == MissionType::PlayMatch && !mission.missionTypeValue;
    return isPartOfTheDay(mission) && mission.missionType != MissionType::Login && !isAnyGame;
}
}  // namespace

std::vector<Row<MissionRepeatTBLData>> Dealt(int day) {
    std::vector<Row<MissionRepeatTBLData>> dealt, inTurn;
    // Counts the places of the day that are still free. With 5 places and 2 missions that belong
    // to every day, 3 are left for those that take turns.
    size_t places = MissionEffectDefineTBL::dailySubCount();
    for (auto& mission : MissionRepeatTBL::GetDatas()) {
        const bool takesTurns = TakesTurns(mission);
        (takesTurns ? inTurn : dealt).push_back(&mission);
        places -= isPartOfTheDay(mission) && !takesTurns;
    }
    // The day is the seed, so repeated calls deal the same missions.
    Random(uint64_t(day), "missions of the day").Shuffle(inTurn);
    inTurn.resize(std::min(inTurn.size(), places));
    dealt.insert(dealt.end(), inTurn.begin(), inTurn.end());
    // The shuffled ones were put at the end; ordering by the address of the rows mixes them in
    // again.
    std::ranges::sort(dealt, {}, [](auto& mission) { return &*mission; });
    return dealt;
}

Row<MissionRepeatTBLData> FindDealt(int missionTID, int day) {
    for (auto& mission : Dealt(day))
        if (mission->TID == missionTID) return mission;
    return {};
}
}  // namespace Service::Missions

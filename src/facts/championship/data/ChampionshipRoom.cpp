/*
 * Holds the rules of a room: its timetable, its options and its state. The Set methods copy a
 * table row into plain fields, with times in seconds, and StateOf compares those fields with the
 * time left. As that time runs down by itself, roomState is only as fresh as the last
 * UpdateRoomState. The lists hand out their rooms shared, so whoever finds one changes the listed
 * room itself.
 */
#include "facts/championship/data/ChampionshipRoom.h"

#include "facts/championship/ChampionshipUtility.h"

namespace Championship {
namespace {
constexpr int secondsOfMinute = 60;

template <class Is>
Shared<RoomInfo> RoomWhere(const std::vector<Shared<RoomInfo>>& rooms, Is is) {
    // The first match wins; without one the result is empty.
    auto found = std::ranges::find_if(rooms, [&](auto& room) { return is(*room); });
    return found != rooms.end() ? *found : Shared<RoomInfo>();
}

RoomState StateOf(const RoomInfo& room) {
    const int left = room.remainSec();
    switch (room.champState) {
        // With exactly startReadyTerm seconds left, recruiting is already over.
        case ChampState::Wait: return left > room.startReadyTerm ? RoomState::Recruit : RoomState::StartWait;
        case ChampState::Tryout: return left < room.playBlockTerm ? RoomState::TryoutBlock : RoomState::TryoutPlay;
        case ChampState::TryoutReward: return RoomState::TryoutReward;
        case ChampState::Tournament:
            // With terms of 300 and 60 seconds, 300 left is PlayReady, 299 down to 60 is
            // PlaySingle, and 59 is PlayBlock.
            if (left >= room.playSingleTerm) return RoomState::PlayReady;
            return left < room.playBlockTerm ? RoomState::PlayBlock : RoomState::PlaySingle;
        case ChampState::Reward: return RoomState::Reward;
        case ChampState::End: return RoomState::End;
        default: return RoomState::None;
    }
}
}  // namespace

DateTime RoomTimeTable::Get(int roundNo) const {
    auto time = std::ranges::find(lstTimeTables, roundNo, &Time::roundNo);
    return time != lstTimeTables.end() ? time->date : DateTime();
}
void RoomTimeTable::Begin(int roundNo, DateTime date) {
    // Copied before the loop, which changes the very entry it comes from.
    const DateTime planned = Get(roundNo);
    // A round that was not planned is only added; nothing else moves.
    if (!planned.ticks) return Add(roundNo, date);
    // If round 2 was planned for 12:10 and begins at 12:07, it and all later rounds move three
    // minutes forward, while round 1 stays.
    for (auto& time : lstTimeTables)
        if (time.roundNo >= roundNo) time.date = time.date + (date - planned);
}
void RoomTimeTable::Sort() {
    // Rounds with the same date keep the order in which they were added.
    std::ranges::stable_sort(lstTimeTables, {}, [](auto& time) { return time.date.ticks; });
}

int Limit::Get(Type type) const {
    auto found = datas.find(type);
    return found != datas.end() ? found->second : 0;
}

ItemUnit Reward::Get(RankType rank) const {
    auto found = rewards.find(rank);
    return found != rewards.end() ? found->second : ItemUnit();
}

// Goes by the size at the start, not by roundOf, so it stays true when only the winners' rounds
// are left.
bool RoomInfo::isDivision() const { return totalRoundOf >= Constants::DIVISION_ROUNDOF; }

bool RoomInfo::isPlaying() const {
    using enum RoomState;
    return roomState == PlayReady || roomState == PlaySingle || roomState == PlayBlock;
}

void RoomInfo::SetInning(int optionTID) {
    auto option = ChampionshipInningOptionTBL::GetData(optionTID);
    // An unknown option leaves the room as it was, here and in the three setters below.
    if (!option) return;
    inningData = option;
    inning = option->inning;
    versusKind = option->versusKind;
    roundTime = option->intervalTime * secondsOfMinute;
    playSingleTerm = option->singlePlayTime * secondsOfMinute;
    playBlockTerm = option->shutdownTime * secondsOfMinute;
}

void RoomInfo::SetEntry(int optionTID) {
    auto option = ChampionshipEntryOptionTBL::GetData(optionTID);
    if (!option) return;
    entryData = option;
    minMemberCount = option->entryMin;
    maxMemberCount = option->entryMax;
    totalRoundNo = option->maxRound;
    totalRoundOf = Utility::GetRoundOf(totalRoundNo);
    // Uses the roundNo of this moment, so that must be set first: round 2 of 5 gives 16.
    roundOf = Utility::GetCurrRoundof(roundNo, totalRoundNo);
}

void RoomInfo::SetCost(int optionTID) {
    auto option = ChampionshipCostOptionTBL::GetData(optionTID);
    if (!option) return;
    costData = option;
    joinFee = option->guestCost;
    joinFeeType = option->guestCostType;
}

void RoomInfo::SetPlayerType(int optionTID) {
    auto option = ChampionshipPlayerTypeOptionTBL::GetData(optionTID);
    if (!option) return;
    rosterData = option;
    useRoster = option->rosterType;
    rosterGroupTID = option->rosterTID;
}

bool RoomInfo::EntryOptionDownGrade(int entryTID) {
    // No size, or the one the room has already, is no change.
    if (!entryTID || (entryData && entryData->TID == entryTID)) return false;
    SetEntry(entryTID);
    UpdateRoomState();
    return true;
}

bool RoomInfo::UpdateRoomState() {
    // The new state is worked out before it replaces the old one, which is kept for the
    // comparison.
    const RoomState before = std::exchange(roomState, StateOf(*this));
    return before != roomState;
}

void RoomInfo::Clear() {
    *this = {};
    // An empty champType holds the value zero, so None is set by name.
    champType = ChampMode::None;
}

Shared<RoomInfo> RoomList::Get(int index) const {
    // A negative index becomes a huge size_t and so finds nothing, like one past the end.
    return size_t(index) < roomList.size() ? roomList[size_t(index)] : Shared<RoomInfo>();
}
Shared<RoomInfo> RoomList::Find(int roomID) const {
    return RoomWhere(roomList, [=](auto& room) { return room.roomID == roomID; });
}
Shared<RoomInfo> RoomList::FindOfficial(int officialID) const {
    // A room whose UID was not set has 0, so callers should ask with a number above 0, as
    // RoomOfLineup does.
    return RoomWhere(roomList, [=](auto& room) { return room.tryout.UID == officialID; });
}
}  // namespace Championship

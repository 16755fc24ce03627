/*
 * Makes up an official championship and puts the player into it, with no service behind it.
 * TakePartInOfficial resets the shared ChampionshipManager, gives it a room from MakeUpOfficial,
 * then takes the round, the members and the schedule from one bracket, so that the three agree.
 * Whatever the manager held before is gone afterwards.
 */
#include "modes/championship/official/SampleOfficial.h"

#include "modes/championship/bracket/SampleBracket.h"
#include "runtime/base/Clock.h"
#include "ui/pictures/IconUtility.h"

namespace Championship {
Shared<RoomInfo> MakeUpOfficial(int officialID, ChampState state, int entryTID, int remainSec) {
    constexpr int oneInning = 1, clubs = 2;
    auto room = MakeShared<RoomInfo>();
    room->tryout = {.UID = officialID, .memberCount = 14, .totalPlayUserCount = 14};
    room->roomName = Format("Open Cup {0}", officialID);
    room->champType = ChampMode::Official;
    room->champState = state;
    room->roundNo = 1;
    room->SetInning(oneInning), room->SetEntry(entryTID), room->SetPlayerType(clubs);
    room->rewards.Add(RankType::Winner, {Manage::Utility::GetMoneyItemTID(MoneyType::Gold), 3000});
    // The keys 0 to 3 are the moments the lobby's detail panel looks up, from the start of the
    // tryouts to the end of the tournament, so the times must rise with them.
    for (int i = 0; i < 4; ++i) room->timeTables.Add(i, Clock::Now() + TimeSpan::Of(0, 20 * i, 0));
    room->SetRemainSec(remainSec);
    room->UpdateRoomState();
    return room;
}

ChampionshipManager& TakePartInOfficial(ChampState state, int entryTID, int playedRounds) {
    constexpr int officialID = 12, roomID = 12, remainSec = 840;
    auto& championship = ChampionshipManager::Inst();
    championship.Reset();
    championship.roomInfo = MakeUpOfficial(officialID, state, entryTID, remainSec);
    RoomInfo& room = *championship.roomInfo;
    const auto bracket = MakeUpChampionship(room.totalRoundOf, playedRounds);
    room.roundNo = bracket.roomInfo->roundNo;
    room.roundOf = bracket.roomInfo->roundOf;
    room.isJoinRoom = true;
    // Before the tournament there is no room yet, so its ID is 0. The officialID is set either
    // way, and by it the lobby knows the cup as his.
    championship.joinInfo = {.officialID = officialID, .roomID = state >= ChampState::Tournament ? roomID : 0};
    championship.memberList = bracket.userList;
    for (auto& user : championship.memberList.users) {
        // Seed 3 gets 6 wins, 4 losses, 18 points and rank 3. From seed 9 on there are no wins,
        // and max keeps the count from going below 0.
        user->winCount = std::max(9 - user->seedNo, 0);
        user->loseCount = user->seedNo % 4 + 1;
        user->tryoutPoint = 3 * user->winCount;
        user->tryoutRank = user->seedNo;
        user->connectState = user->seedNo % 3;
    }
    // Taken after the loop, so that the player's own wins, points and rank are already filled in.
    championship.userInfo = championship.memberList.GetUser();
    championship.userInfo->roundNo = playedRounds + 1;
    championship.userInfo->tryoutPointDiff = -6;
    championship.schedule = bracket.schedule;
    return championship;
}
}  // namespace Championship

/*
 * Keeps the room, the members and the match of the player's championship in step. ExitRoom drops
 * what belongs to the joined room, Clear also the room and the list, and Reset also the number of
 * the match.
 */
#include "facts/championship/ChampionshipManager.h"

#include "foundation/app/AppData.h"

static const bool championshipAdded = AppData::Add<ChampionshipManager>("ChampionshipManager");

void ChampionshipManager::Clear() {
    ExitRoom();
    roomInfo = MakeShared<Championship::RoomInfo>();
    roomList.Clear();
}

void ChampionshipManager::Reset() {
    matchID = 0;
    Clear();
}

// The current room and the list stay; only the marks of joining go.
void ChampionshipManager::ExitRoom() {
    currMatch = {};
    joinInfo = {};
    memberList.Clear();
    userInfo = MakeShared<Championship::User>();
    teamInfo = MakeShared<Championship::Team>();
    schedule.Clear();
    for (auto& room : roomList.roomList) room->isJoinRoom = false;
    changed.Raise();
}

void ChampionshipManager::AddMember(Championship::User member) {
    auto added = MakeShared<Championship::User>(std::move(member));
    memberList.Add(added);
    // The same object as in the list, so a change to either is seen in both.
    if (added->isUser()) userInfo = added;
}

void ChampionshipManager::JoinRoom(int officialID) {
    auto room = roomList.FindOfficial(officialID);
    if (!room) return;
    // Shared with the list, so the raised count shows there too.
    roomInfo = room;
    room->isJoinRoom = true;
    ++room->tryout.memberCount;
}

Shared<Championship::RoomInfo> ChampionshipManager::RoomOfLineup() const {
    // The current room serves once it has a number of its own, or when nothing official is joined.
    if (roomInfo->tryout.UID > 0 || roomInfo->roomID > 0 || !isOfficialJoin()) return roomInfo;
    auto listed = roomList.FindOfficial(joinInfo.officialID);
    return listed ? listed : roomInfo;
}

#pragma once
#include "club/versus/UserLineupInfo.h"
#include "foundation/Singleton.h"
#include "modes/championship/ChampionshipRoom.h"

namespace Championship {
// The room that the player has joined.
struct RoomJoinInfo {
    bool isOfficialJoin() const { return officialID > 0; }
    bool isCustomJoin() const { return roomID > 0; }

    int officialID = 0, roomID = 0;
    int password = 0;
    bool isRoomEnter = false;
};
}  // namespace Championship

class ChampionshipManager : public Singleton<ChampionshipManager> {
public:
    void Initialize() { Reset(); }
    void Destroy() { Reset(); }
    void Reset();
    bool isJoinRoom() const { return joinInfo.isOfficialJoin() || joinInfo.isCustomJoin(); }

    Championship::RoomJoinInfo joinInfo;
    int matchID = 0;                    // that is being played
    Championship::RoomInfo viewedRoom;  // that he may join, and who is in it
    std::vector<Championship::Member> viewedMembers;
    Net::UserLineupInfo viewedLineup;  // of a member
};

#pragma once
#include "foundation/Singleton.h"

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
    void Initialize() { joinInfo = {}; }
    void Destroy() { joinInfo = {}; }
    bool isJoinRoom() const { return joinInfo.isOfficialJoin() || joinInfo.isCustomJoin(); }

    Championship::RoomJoinInfo joinInfo;
};

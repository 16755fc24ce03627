#pragma once
#include "club/versus/UserLineupInfo.h"
#include "foundation/Singleton.h"
#include "match/data/DataManager.h"
#include "modes/championship/ChampionshipRoom.h"

namespace Championship {
// The room that the player has joined.
struct RoomJoinInfo {
    bool isOfficialJoin() const { return officialID > 0; }
    bool isCustomJoin() const { return roomID > 0 && !isOfficialJoin(); }

    int officialID = 0, roomID = 0;
    int password = 0;
    bool isRoomEnter = false;
};

// How he has done in its tryouts.
struct UserInfo {
    int games() const { return win + draw + lose; }

    int win = 0, draw = 0, lose = 0;
};
}  // namespace Championship

class ChampionshipManager : public Singleton<ChampionshipManager> {
public:
    void Initialize() { Reset(); }
    void Destroy() { Reset(); }
    void Reset();
    bool isJoinRoom() const { return joinInfo.isOfficialJoin() || joinInfo.isCustomJoin(); }

    Championship::RoomJoinInfo joinInfo;
    Championship::UserInfo userInfo;
    int matchID = 0;  // that is being played
    Shared<Match::DataManager> matchMgr = MakeShared<Match::DataManager>();
    Championship::RoomInfo viewedRoom;                // that he may join, and who is in it
    std::vector<Championship::Member> viewedMembers;  // in the order they came
    Championship::Member viewedMember;                // one of them, and his team
    Net::UserLineupInfo viewedLineup;
};

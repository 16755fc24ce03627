#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "facts/championship/data/ChampionshipSchedule.h"
#include "facts/championship/data/ChampionshipTeam.h"
#include "facts/match/DataManager.h"
#include "foundation/Singleton.h"
#include "runtime/object/Signal.h"

// All that the player knows of championships. It outlives their screens.
class ChampionshipManager : public Singleton<ChampionshipManager> {
public:
    static inline Signal changed;

    void Initialize() { Reset(); }
    void Destroy() { Reset(); }
    void Clear();     // the championship is over for him
    void Reset();     // and so is its match
    void ExitRoom();  // he is out of an official one

    bool isJoinRoom() const { return isOfficialJoin() || isCustomJoin(); }
    bool isCustomJoin() const { return !isOfficialJoin() && joinInfo.roomID > 0; }
    bool isOfficialJoin() const { return joinInfo.officialID > 0; }
    bool isOfficialTryout() const { return isOfficialJoin() && joinInfo.roomID < 1; }
    bool isOfficialTournament() const { return isOfficialJoin() && joinInfo.roomID > 0; }

    void AddMember(Championship::User member);  // userInfo is his own place in the list
    void JoinRoom(int officialID);              // one of the listed ones becomes the current room
    // A lineup belongs to the room that he is in; before he has entered it, to the one in the list.
    Shared<Championship::RoomInfo> RoomOfLineup() const;

    Championship::RoomJoinInfo joinInfo;
    Shared<Championship::RoomInfo> roomInfo = MakeShared<Championship::RoomInfo>();
    Championship::UserList memberList;
    Shared<Championship::User> userInfo = MakeShared<Championship::User>();
    Shared<Championship::Team> teamInfo = MakeShared<Championship::Team>();
    Championship::Schedule schedule;
    int matchID = 0;  // that is being played
    Shared<Championship::RoundMatch> currMatch;
    Shared<Match::DataManager> matchMgr = MakeShared<Match::DataManager>(Match::GameMode::Championship);
    Championship::RoomList roomList;  // a page of the lobby, or the official ones
    Shared<Championship::RoomInfo> invitedRoom = MakeShared<Championship::RoomInfo>();  // by a friend, with its PIN
};

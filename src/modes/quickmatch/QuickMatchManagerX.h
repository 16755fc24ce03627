#pragma once
#include "match/data/DataManager.h"

namespace QuickMatch {
// A match between friends, from the invitation on.
struct FriendInfo {
    int inviteAccountID = 0;  // whom the player has invited
    int matchQType = 0;       // 1 against anybody, for another match with him; 2 against a friend
    int playTypeSettingTID = 0;
    bool isInviteAgree = false;  // what he answered last
    bool isInviting = false;     // he is being asked for another match
};

// The match that is being prepared.
struct MatchInfo {
    bool isAblePlay = false;
    bool isRematch = false;
    int matchID = 0;  // that was found for him
    Shared<Match::DataManager> matchDataMgr = MakeShared<Match::DataManager>();
};

// The player's teams in short, for the lobby. 0 is no team.
struct MainMenuInfo {
    int mostTeamTID = 0, mostCount = 0;
    int bestWinTeamTID = 0, bestERATeamTID = 0;
    float bestWinRate = 0, bestERA = 0;
};

namespace Utility {
bool IsCurrentSceneUnableInvite();  // nobody is disturbed there
}
}  // namespace QuickMatch

namespace DataCenter {
class QuickMatchManagerX {
public:
    void Initialize() { *this = {}; }
    void SetFriendDefault(int matchQType, int playTypeSettingTID) {
        friendInfo.matchQType = matchQType;
        friendInfo.playTypeSettingTID = playTypeSettingTID;
    }

    QuickMatch::FriendInfo friendInfo;
    QuickMatch::MatchInfo matchInfo;
    QuickMatch::MainMenuInfo mainMenuInfo;
};
}  // namespace DataCenter

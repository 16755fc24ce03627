#pragma once
#include <optional>

#include "facts/quickmatch/QuickMatchInfo.h"
#include "facts/quickmatch/QuickMatchStores.h"
#include "runtime/object/Signal.h"

namespace QuickMatch {
// The match that somebody has invited the player to.
struct FriendInfo {
    int matchQType = 0;  // 1 against anybody, for another match with him; 2 against a friend
    int playTypeSettingTID = 0;
    bool isInviteAgree = false;  // what he answered last
    bool isWayBackOpen = false;  // to a match that goes on without him
    bool isWon = false;          // his friend has given it up, and it waits for him
};

// How far two players are in their room.
struct PrepareInfo {
    bool isAllReady() const { return isAwayReady && isHomeReady; }

    bool isMatchingSearch = false;
    bool isAwayReady = false, isHomeReady = false;
};

struct Score {
    int own, other;
};
}  // namespace QuickMatch

namespace DataCenter {
// All that the quick match knows. It outlives the mode's scene, which ends with each match.
class QuickMatchManagerX {
public:
    static inline Signal changed;  // the match that is set up, and its room
    static inline Signal recordsChanged;

    static QuickMatchManagerX& Get();
    void Initialize();

    QuickMatch::Team& awayTeam() { return matchInfo.GetTeam(FieldType::Away); }
    QuickMatch::Team& homeTeam() { return matchInfo.GetTeam(FieldType::Home); }
    QuickMatch::Team* GetTeam(int accountID);  // none for who is on neither side
    bool isMyTeamReady() const { return matchInfo.myTeam.isHome() ? prepareInfo.isHomeReady : prepareInfo.isAwayReady; }

    // And in a moment the service tells who plays.
    bool isOpponentFound() const { return matchInfo.foundFor == matchInfo.playMode; }
    // After a rematch was agreed on, both teams are known before the room hears anybody.
    bool isRoomOpen() const { return matchInfo.isAblePlay() && !isOpponentFound(); }

    // A new match at the home of the player's team. The opponent counts only against the computer.
    void DefaultMatchOptions(QuickMatch::Mode mode, const QuickMatch::TeamSetInfo& mine,
                             const QuickMatch::TeamSetInfo& opponent);
    void ChangeOptions(int playTypeTID, int stadiumTID, int weatherOptionTID, int timeOptionTID);  // below 0 it stays
    void CalcStarterStamina_vsCom();  // a match that begins late finds both starters equally tired
    void SetFriendDefault(int matchQType, int playTypeSettingTID) {
        friendInfo.matchQType = matchQType;
        friendInfo.playTypeSettingTID = playTypeSettingTID;
    }

    QuickMatch::MatchInfo matchInfo;
    QuickMatch::PrepareInfo prepareInfo;
    QuickMatch::FriendInfo friendInfo;
    std::optional<QuickMatch::Score> givenUpAt;  // his match against a person, until he leaves its room
    QuickMatch::TeamSetInfo lastOpponent;  // a person, who may ask for another match wherever the player is by then
    QuickMatch::TeamListInfo teamListInfo;
    QuickMatch::RecordInfo recordInfo;
    QuickMatch::StatisticInfo statisticInfo;
    QuickMatch::MainMenuInfo mainMenuInfo;
    QuickMatch::BookmarkInfo bookmarkInfo;
};
}  // namespace DataCenter

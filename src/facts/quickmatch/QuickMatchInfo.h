#pragma once
#include "facts/match/DataManager.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/quickmatch/QuickMatchMode.h"

class Roster;

namespace QuickMatch {
// Who plays a side, with which team and in what.
struct TeamSetInfo {
    int accountID = 0;  // 0 is the computer
    std::string accountName;
    int emblemTID = 0;
    int quickTeamTID = 0;  // 0 while none is chosen
    int teamTID = 0;
    int uniformTID = 0, patchTID = 0, headCoachTID = 0;
    bool isMyClub = false;
    std::vector<TeamDeckData> teamDeckDatas;
};

// A side of the match that is being prepared.
struct Team : TeamSetInfo {
    explicit Team(bool isMyTeam) : isMyTeam(isMyTeam), fieldType(isMyTeam ? FieldType::Home : FieldType::Away) {}
    void Clear() { *this = Team(isMyTeam); }
    bool isHome() const { return fieldType == FieldType::Home; }

    bool isMyTeam;
    FieldType fieldType;
    Shared<Roster> roster;  // its own: what is done to it reaches no club
    int starter = 0;        // the place of the pitcher who begins
    int pitchCount = 0;     // he has thrown when a short match begins
};

// The match that is being prepared or played.
class MatchInfo {
public:
    void Reset();  // the options; the sides and the mode stay
    void Clear();  // the sides and the id too

    // What has no row changes nothing, but a weather or a time is then left to chance.
    void SetPlayMode(Mode mode);
    void SetPlayType(int playTypeOptionTID);
    void SetWeatherOption(int weatherTID);
    void SetTimeOption(int timeTID);
    void SetStadium(int wantedTID);  // for one that isn't in use the first that is
    void PlayAtHome();               // where the home team lives, unless a ground was chosen
    // As the service has settled it.
    void SetPlayRuleType(PlayRuleType rule);
    void SetWeatherSetting(int settingTID);
    void SetTimeSetting(int settingTID);

    Team& GetTeam(FieldType field) { return field == myTeam.fieldType ? myTeam : opTeam; }
    void ApplyTeam(FieldType field, const TeamSetInfo& setInfo);
    void SetMyField(FieldType field);

    bool isAblePlay() const { return myTeam.roster && opTeam.roster; }
    bool isCreator() const;
    bool weatherIncludeRandom() const;
    bool timeIncludeRandom() const;

    Shared<Match::DataManager> matchDataMgr = MakeShared<Match::DataManager>(Match::GameMode::QuickMatch);
    Mode playMode = Mode::vsCom;
    Team myTeam{true}, opTeam{false};
    PlayRuleType playRuleType = PlayRuleType::Max;
    int playtypeTID = 0;
    int stadiumTID = 0;
    int stadiumTeamGroupTID = -1;                     // the club by which it was chosen
    int weatherOptionTID = 0, weatherSettingTID = 0;  // a setting below 1 is drawn when the match starts
    int timeOptionTID = 0, timeSettingTID = 0;
    int matchID = 0;            // that was found for him; 0 against the computer
    Mode foundFor = Mode::Max;  // how the opponent was found, until it is told who plays
    bool isRematch = false;
    int createAccountID = 0;  // who made the room
};
}  // namespace QuickMatch

#include "facts/quickmatch/QuickMatchInfo.h"

#include "account/UserInfo.h"
#include "cards/tables/TeamListTBL.h"
#include "engine/tables/StadiumTBL.h"
#include "facts/quickmatch/QuickMatchOptionTables.h"
#include "facts/quickmatch/QuickMatchUtility.h"

namespace QuickMatch {
void MatchInfo::Reset() {
    SetWeatherOption(weatherIncludeRandom() ? 0 : 1);
    SetTimeOption(timeIncludeRandom() ? 0 : 1);
    createAccountID = playtypeTID = stadiumTID = 0;
    isRematch = false;
    playRuleType = PlayRuleType::Max;
    stadiumTeamGroupTID = -1;
}

void MatchInfo::Clear() {
    Reset();
    matchID = 0;
    myTeam.Clear();
    opTeam.Clear();
}

void MatchInfo::SetPlayMode(Mode mode) {
    playMode = mode;
    if (auto usual = QuickMatchDefaultOptionTBL::GetData(+mode)) SetPlayType(usual->playTypeOptionTID);
}

void MatchInfo::SetPlayType(int playTypeOptionTID) {
    auto option = QuickMatchPlayTypeOptionTBL::GetData(playTypeOptionTID);
    if (!option) return;
    playtypeTID = option->tID;
    playRuleType = option->playRuleType();
}

void MatchInfo::SetWeatherOption(int weatherTID) {
    auto option = QuickMatchWeatherOptionTBL::GetDataOrRandom(weatherTID);
    if (!option) return;
    weatherOptionTID = option->tID;
    weatherSettingTID = option->settingTID;
}

void MatchInfo::SetTimeOption(int timeTID) {
    auto option = QuickMatchTimeOptionTBL::GetDataOrRandom(timeTID);
    if (!option) return;
    timeOptionTID = option->tID;
    timeSettingTID = option->settingTID;
}

void MatchInfo::SetStadium(int wantedTID) {
    auto stadium = StadiumTBL::GetData(wantedTID);
    if (stadium && !stadium->isUsed) stadium = StadiumTBL::GetFirstUsedData();
    if (stadium) stadiumTID = stadium->TID;
}

void MatchInfo::PlayAtHome() {
    auto home = TeamListTBL::GetData(GetTeam(FieldType::Home).teamTID);
    if (home && stadiumTeamGroupTID < 0) SetStadium(home->teamGround);
}

void MatchInfo::SetPlayRuleType(PlayRuleType rule) {
    if (auto option = QuickMatchPlayTypeOptionTBL::GetDataByPlayRuleType(rule)) SetPlayType(option->tID);
}

void MatchInfo::SetWeatherSetting(int settingTID) {
    if (auto option = QuickMatchWeatherOptionTBL::GetDataBySettingTID(settingTID)) weatherOptionTID = option->tID;
    weatherSettingTID = settingTID;
}

void MatchInfo::SetTimeSetting(int settingTID) {
    if (auto option = QuickMatchTimeOptionTBL::GetDataBySettingTID(settingTID)) timeOptionTID = option->tID;
    timeSettingTID = settingTID;
}

void MatchInfo::ApplyTeam(FieldType field, const TeamSetInfo& setInfo) {
    Team& side = GetTeam(field);
    side.starter = 0;
    if (!Utility::MakeRoster(setInfo.quickTeamTID, side.roster)) side.roster = nullptr;
    static_cast<TeamSetInfo&>(side) = setInfo;
}

void MatchInfo::SetMyField(FieldType field) {
    myTeam.fieldType = field;
    opTeam.fieldType = myTeam.isHome() ? FieldType::Away : FieldType::Home;
}

bool MatchInfo::isCreator() const { return UserInfo::Inst().accountID() == createAccountID; }

bool MatchInfo::weatherIncludeRandom() const {
    return playMode == Mode::vsCom && QuickMatchWeatherOptionTBL::GetDatas().size() > 1;
}

bool MatchInfo::timeIncludeRandom() const {
    return playMode == Mode::vsCom && QuickMatchTimeOptionTBL::GetDatas().size() > 1;
}
}  // namespace QuickMatch

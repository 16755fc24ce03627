#include "lobby/profile/boards/UserInfoPlayBoardSeasonUI.h"

#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayBoardSeasonUI)

void UserInfoPlayBoardSeasonUI::Apply(const DashBoardManager::Season& season) {
    bool hasSeason = season.seasonSeries >= 1;
    UIUtil::SetActive(activeGroup, hasSeason);
    UIUtil::SetActive(txtDefault, !hasSeason);
    if (!hasSeason) return;
    auto level = SeasonSettingDifficultTBL::GetData(season.seasonLevel);
    UIUtil::SetActive(imgGrade, bool(level));
    if (level) UIUtil::SetImage(imgGrade, UIUtil::GetAtlas("SeasonLevelIcon"), level->iconRescName);
    int games = level ? level->gameCount : 0;
    UIUtil::SetText(txtRound, games < 1 ? Texts::leagueAndRound : Texts::leagueAndRoundOfAll,
                    MyClub::Utility::GetSeriesName(season.seasonSeries), season.roundNumber, games);
    UIUtil::SetText(txtRank, season.win + season.draw + season.lose < 1 ? Texts::noRankYet : Texts::placeInLeague,
                    season.rank);
    recordUI->Apply(season.win, season.draw, season.lose);
}

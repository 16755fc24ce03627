#include "lobby/profile/boards/UserInfoPlayBoardLeagueInfoUI.h"

#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoPlayBoardLeagueInfoUI)

void UserInfoPlayBoardLeagueInfoUI::Apply(const League& league) {
    auto level = SeasonSettingDifficultTBL::GetData(league.leagueLevel);
    UIUtil::SetActive(imgGrade, bool(level));
    if (level) UIUtil::SetImage(imgGrade, UIUtil::GetAtlas("LeagueLevelIcon"), level->iconRescName);
    UIUtil::SetText(txtGrade, level ? level->levelName : "");
    for (int i = 0; auto& mark : toggle_Levels) mark->SetOn(level && i++ < level->level);
    UIUtil::SetText(txtRank, Texts::placeInLeague, league.rank);
    recordUI->Apply(league.win, league.draw, league.lose);
}

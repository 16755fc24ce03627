#include "lobby/panels/MainMenuTodayPageUI.h"

#include "cards/tables/TeamListTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/style/UILabel.h"

COMPONENT(MainMenuTodayPageUI)
RECORD(MainMenuTodayPageUI::TeamUI)

void MainMenuTodayPageUI::TeamUI::Set(const PageData::Team& team) {
    UIUtil::SetActive(text_startingPitcher, team.startingPitcherTID > 0);
    UIUtil::SetText(text_startingPitcher, Manage::Utility::GetPlayerNameText(team.startingPitcherTID));
    auto club = TeamListTBL::GetDataByTeamGroupTID(team.teamGroupTID);
    auto pictures = club ? club->teamResourceData() : Row<TeamResourceData>();
    UIUtil::SetImage(image_Emblem, Manage::Utility::GetAtlasTeamMark64(), pictures ? pictures->emblem_64 : "");
}

void MainMenuTodayPageUI::Apply(const PageData& pageData) {
    leftTeamUI.Set(pageData.leftTeam);
    rightTeamUI.Set(pageData.rightTeam);
    SetFrameUI(pageData);
}

void MainMenuTodayPageUI::SetFrameUI(const PageData& pageData) {
    bool isCanceled = pageData.isCanceled;
    bool hasBegun = pageData.isEnd || (pageData.isOnAir && !isCanceled);
    if (hasBegun) {
        UIUtil::SetText(text_Score, Texts::scoreOfToday, pageData.leftTeam.score, pageData.rightTeam.score);
        if (text_Score)
            text_Score->SetColorOption(pageData.isEnd ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    }
    UIUtil::SetImage(case_Bg_Default, pageData.sprite_Bg);
    UIUtil::SetActive(case_Bg_Default, !isCanceled);
    UIUtil::SetActive(case_Bg_Cancel, isCanceled);
    UIUtil::SetActive(text_TimeOrCancel, isCanceled || !hasBegun);
    if (isCanceled)
        UIUtil::SetText(text_TimeOrCancel, Texts::calledOff);
    else
        UIUtil::SetText(text_TimeOrCancel, Texts::timeOfGame, pageData.startTime.hour(), pageData.startTime.minute());
    UIUtil::SetActive(case_OnAir, !isCanceled && pageData.isOnAir);
    UIUtil::SetActive(case_OffAir, !isCanceled && !pageData.isOnAir);
    UIUtil::SetActive(text_Score, !isCanceled);
    UIUtil::SetActive(case_NonPreparation, hasBegun);
    UIUtil::SetText(text_Round, Texts::gameOfToday, pageData.round);
    UIUtil::SetText(text_StadiumRound, Manage::Utility::GetStadiumName(pageData.stadiumTID, false));
}

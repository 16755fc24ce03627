#include "lobby/panels/MyClubPanel.h"

#include "cards/tables/TeamColorTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/TeamUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/widgets/motion/TweenValue.h"

using MyClubPanel = MainMenuPanelUI::MyClubPanel;

COMPONENT(MainMenuPanelUI::MyClubPanel)
RECORD(MyClubPanel::Team)
RECORD(MyClubPanel::Skin)

void MyClubPanel::Set(Action<> onClick) {
    Panel::Set(onClick);
    Refresh();
}

void MyClubPanel::Refresh() {
    auto& club = *DataCenter::Inst::myClubMgr;
    bool isClosed = ContentsLock::IsLock(ContentsID::club), isEmpty = !club.isCreate() || isClosed;
    UIUtil::SetActive(go_Found, !isClosed);
    UIUtil::SetActive(group_Empty, isEmpty);
    UIUtil::SetActive(group_Valid, !isEmpty);
    team.Set(club);
    skin.Set(club);
    if (action) action->Set(MyClub::LadderType::Action, Bind(this, [this] { onLadder(0); }));
    if (highlight) highlight->Set(MyClub::LadderType::Highlight, Bind(this, [this] { onLadder(1); }));
    season.Set(club);
}

void MyClubPanel::Team::Set(const MyClubManager& club) {
    auto group = TeamGroupTBL::GetData(club.teamGroupTID);
    if (!club.isCreate() || !group) return;
    UIUtil::SetText(text_TeamName, Manage::Utility::GetTeamGroupName(club.teamGroupTID, false, false));
    if (auto color = TeamColorTBL::GetData(group->teamMainMenuTeamColorID))
        UIUtil::SetColor(text_TeamName, color->color);
}

void MyClubPanel::Skin::Set(const MyClubManager& club) {
    auto team = TeamListTBL::GetDataByTeamGroupTID(club.teamGroupTID);
    auto pictures = team ? team->teamResourceData() : Row<TeamResourceData>();
    UIUtil::SetActive(image_BgSkin, bool(pictures));
    if (!pictures) return;

    auto show = [](const Ref<RawImage>& image, const Shared<Texture>& texture) {
        if (texture) UIUtil::SetRawImage(image, texture);
    };
    using namespace Manage::Utility;
    show(image_BgSkin, GetTextureTeamMark700(pictures->emblem_700));
    show(image_PlayerSkin_Back, GetTeamMainMenuPlayerTexture(pictures->mainMenuPlayer_B));
    show(image_PlayerSkin_Front, GetTeamMainMenuPlayerTexture(pictures->mainMenuPlayer_F));
    show(image_Line_Back, GetTeamMainMenuLineTexture(pictures->mainMenu_Line_B));
    show(image_Line_Middle, GetTeamMainMenuLineTexture(pictures->mainMenu_Line_M));
    show(image_Line_Front, GetTeamMainMenuLineTexture(pictures->mainMenu_Line_F));
    digits = GetTeamOverallNumber(pictures->mainMenu_Overall);
    SetOverall(club.mainRosterOverall());
}

void MyClubPanel::Skin::SetOverall(int overall) {
    for (auto& digit : image_Dight) UIUtil::SetActive(digit, overall > 0);
    int before = std::exchange(shownOverall, overall);
    if (counter && before != overall) {
        counter->onPlaying = counter->onFinish = Bind(this, &Skin::ShowOverall);
        counter->Play(float(before), float(overall), countSeconds);
    }
    if (!counter || !counter->isPlaying()) ShowOverall(float(overall));
}

void MyClubPanel::Skin::ShowOverall(float overall) {
    size_t rest = size_t(overall);
    for (size_t place = 0; place < image_Dight.size() && !digits.empty(); ++place, rest /= 10)
        UIUtil::SetImage(image_Dight[place], digits[rest % 10]);
}

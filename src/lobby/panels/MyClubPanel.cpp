#include "lobby/panels/MyClubPanel.h"

#include "cards/tables/TeamColorTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/TeamArt.h"
#include "cards/utility/TeamUtility.h"
#include "club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/ranks/MainMenuModeBtnUI.h"
#include "lobby/ranks/MainMenuModeInfoUI.h"
#include "lobby/scene/MainMenuFunction.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

using MyClubPanel = MainMenuPanelUI::MyClubPanel;

COMPONENT(MainMenuPanelUI::MyClubPanel)
RECORD(MyClubPanel::Team)
RECORD(MyClubPanel::Skin)

void MyClubPanel::Set(Action<> onClick) {
    Panel::Set(onClick);
    Refresh();
}

void MyClubPanel::Refresh() {
    constexpr int clubMode = 10000000;
    auto& club = *DataCenter::Inst::myClubMgr;
    bool isEmpty = !club.isCreate() || DataCenter::Inst::contentsLockMgr->IsLock(clubMode);
    UIUtil::SetActive(group_Empty, isEmpty);
    UIUtil::SetActive(group_Valid, !isEmpty);
    team.Set(club);
    skin.Set(club);
    action.Set(MyClub::VersusType::Action);
    highlight.Set(MyClub::VersusType::Highlight);
    season.Set(club);
    SetLadders();
    if (flipBookTrigger) flipBookTrigger->Reset();
}

void MyClubPanel::SetLadders() {
    constexpr std::array names{929085, 929086}, explained{929057, 929058};
    for (size_t i = 0; i < ladderUIs.size() && i < names.size(); ++i) {
        ladderUIs[i]->Apply(names[i], explained[i]);
        ladderUIs[i]->onAction = Bind(this, [this, i](int) { ShowRankers(int(i)); });
    }
}

void MyClubPanel::ShowRankers(int tab) {
    if (!modeInfoUI) return;
    auto& club = *DataCenter::Inst::myClubMgr;
    MainMenuModeInfoUI::MainMenuInfo info{.myActionRank = club.versus.action.curRank.rank,
                                          .myHighlightRank = club.versus.highlight.curRank.rank,
                                          .myOverall = club.mainRosterOverall(),
                                          .isMyClubCreate = club.isCreate()};
    auto list = [&](int tabNo, const std::vector<Net::MyClubBriefVersusInfo::RankInfo>& best) {
        for (auto& each : best)
            info.rankers.Add(tabNo, {each.gameIndex, each.userName, each.emblemTID, each.versusRank, each.point});
        if (best.empty()) info.rankers.Add(tabNo, {});
    };
    list(0, club.briefVersusInfo.lstActionRankInfo);
    list(1, club.briefVersusInfo.lstHighlightRankInfo);
    info.rankers.Sort();
    modeInfoUI->SetActive(true);
    modeInfoUI->SetContentsNo(Contents::MyClub);
    modeInfoUI->onEnter = [](Contents contents) { MainMenuFunction::EnterContents(contents, 0); };
    modeInfoUI->ApplyMainInfo(std::move(info));
    modeInfoUI->OnRankTabChange(tab);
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
    SetOverall(club.mainRosterOverall(), *pictures);
}

void MyClubPanel::Skin::SetOverall(int overall, const TeamResourceData& pictures) {
    for (auto& digit : image_Dight) UIUtil::SetActive(digit, overall > 0);
    if (overall < 1) return;
    auto digits = Manage::Utility::GetTeamOverallNumber(pictures.mainMenu_Overall);
    for (size_t place = 0; place < image_Dight.size() && !digits.empty(); ++place, overall /= 10)
        UIUtil::SetImage(image_Dight[place], digits[size_t(overall % 10)]);
}

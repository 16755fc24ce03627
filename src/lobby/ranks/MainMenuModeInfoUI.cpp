#include "lobby/ranks/MainMenuModeInfoUI.h"

#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "lobby/account/SkinUtility.h"
#include "protocol/club/Versus.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(MainMenuModeInfoUI)
RECORD(MainMenuModeInfoUI::DataItemUI)
RECORD(MainMenuModeInfoUI::RankItmeUI)
RECORD(MainMenuModeInfoUI::RankTabItemUI)

using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

namespace {
constexpr int none = 929040, rank = 929043;

std::string TeamName(int teamTID) {
    return teamTID < 1 ? GetString(none) : Manage::Utility::GetTeamName(teamTID, false, false);
}
std::string RankText(int value) { return value < 1 ? GetString(none) : GetStringFormat(rank, value); }
}  // namespace

void MainMenuModeInfoUI::DataItemUI::Set(int title, std::string_view mainDesc, std::string_view subDesc) {
    UIUtil::SetText(text_Title, title);
    UIUtil::SetText(text_MainDesc, mainDesc);
    UIUtil::SetActive(text_SubDesc, !subDesc.empty());
    UIUtil::SetText(text_SubDesc, subDesc);
}

void MainMenuModeInfoUI::RankItmeUI::Set(std::string_view name, int ranking) {
    constexpr int number = 930274;
    UIUtil::SetText(text_AccountName, name);
    for (size_t i = 0; i < go_RankingGroups.size(); ++i) UIUtil::SetActive(go_RankingGroups[i], int(i) + 1 == ranking);
    UIUtil::SetActive(text_Ranking, ranking > int(go_RankingGroups.size()));
    UIUtil::SetText(text_Ranking, number, ranking);
}

void MainMenuModeInfoUI::RankTabItemUI::Set(int name) {
    UIUtil::SetActive(button_Object, name > 0);
    if (name > 0) UIUtil::SetText(text_Name, name);
}

void MainMenuModeInfoUI::RankTabItemUI::Select(bool isSelected) {
    UIUtil::SetButtonEnabled(button_Object, !isSelected);
    UIUtil::SetActive(go_Line, isSelected);
}

void MainMenuModeInfoUI::ApplyMainInfo(MainMenuInfo info) {
    mainMenuInfo = std::move(info);
    ApplyBackground();
    ApplyData();
    ApplyTabNames();
    OnRankTabChange(0);
    if (!unit_Tweener) return;
    unit_Tweener->SetBeginState();
    unit_Tweener->PlayForward();
}

void MainMenuModeInfoUI::ApplyBackground() {
    auto picture = [this] {
        switch (contentsNo) {
            case Contents::QuickMatch: return SkinType::MainSub_QuickMatch;
            case Contents::MyClub: return SkinType::MainSub_MyClub;
            case Contents::League: return SkinType::MainSub_League;
            case Contents::EventMatch: return SkinType::MainSub_Event;
            case Contents::Challenge: return SkinType::MainSub_Challenge;
            default: return SkinType::Max;
        }
    };
    if (auto sprite = Manage::Skin::Utility::GetResource(picture())) UIUtil::SetImage(image_Background, sprite);
}

void MainMenuModeInfoUI::ApplyData() {
    constexpr int later = 929054;
    auto allLater = [this](std::initializer_list<int> titles) {
        size_t line = 0;
        for (int title : titles)
            if (line < dataItemUIs.size()) dataItemUIs[line++].Set(title, GetString(later));
    };
    switch (contentsNo) {
        case Contents::QuickMatch: return ApplyQuickMatch();
        case Contents::MyClub: return ApplyMyClub();
        case Contents::League: return allLater({929035, 929036, 929037});
        case Contents::EventMatch: return allLater({929038, 929039});
        default: return;
    }
}

void MainMenuModeInfoUI::ApplyQuickMatch() {
    constexpr int mostPlayed = 929029, bestWinner = 929030, bestPitching = 929031, games = 929041, winRate = 929042;
    auto& info = mainMenuInfo;
    if (dataItemUIs.size() < 3) return;
    dataItemUIs[0].Set(mostPlayed, TeamName(info.mostTeamTID), GetStringFormat(games, info.mostCount));
    dataItemUIs[1].Set(bestWinner, TeamName(info.bestWinTeamTID), GetStringFormat(winRate, info.bestWinRate));
    dataItemUIs[2].Set(bestPitching, TeamName(info.bestERATeamTID), Format("{0:0.00}", info.bestERA));
}

void MainMenuModeInfoUI::ApplyMyClub() {
    constexpr int action = 929032, highlight = 929033, overall = 929034, noOverall = 929055;
    UIUtil::SetActive(go_BeforeCreate, !mainMenuInfo.isMyClubCreate);
    UIUtil::SetActive(go_AfterCreate, mainMenuInfo.isMyClubCreate);
    if (!mainMenuInfo.isMyClubCreate || dataItemUIs.size() < 3) return;
    dataItemUIs[0].Set(action, RankText(mainMenuInfo.myActionRank));
    dataItemUIs[1].Set(highlight, RankText(mainMenuInfo.myHighlightRank));
    dataItemUIs[2].Set(overall,
                       mainMenuInfo.myOverall < 1 ? GetString(noOverall) : std::to_string(mainMenuInfo.myOverall));
}

void MainMenuModeInfoUI::ApplyTabNames() {
    auto names = [this]() -> std::array<int, 2> {
        switch (contentsNo) {
            case Contents::MyClub: return {929048, 929049};
            case Contents::League: return {929050, 929051};
            case Contents::EventMatch: return {929052, 929053};
            case Contents::Challenge: return {960002};
            default: return {};
        }
    }();
    for (size_t i = 0; i < rankTabUIs.size() && i < names.size(); ++i) rankTabUIs[i].Set(names[i]);
}

void MainMenuModeInfoUI::OnRankTabChange(int tabID) {
    curTab = tabID;
    for (size_t i = 0; i < rankTabUIs.size(); ++i) rankTabUIs[i].Select(int(i) == curTab);
    RefreshRank();
}

// A place without a ranker is open.
void MainMenuModeInfoUI::RefreshRank() {
    constexpr int open = 929056;
    auto* rankers = mainMenuInfo.rankers.Get(curTab);
    UIUtil::SetActive(go_RankingGroup, contentsNo != Contents::MyClub || rankers);
    for (size_t i = 0; i < rankItmeUIs.size(); ++i) {
        bool isTaken = rankers && i < rankers->size() && (*rankers)[i].isValid();
        if (isTaken)
            rankItmeUIs[i].Set((*rankers)[i].accountName, (*rankers)[i].ranking);
        else
            rankItmeUIs[i].Set(GetString(open), int(i) + 1);
    }
}

void MainMenuModeInfoUI::OnRankerDetail(int index) {
    auto* rankers = mainMenuInfo.rankers.Get(curTab);
    if (rankers && size_t(index) < rankers->size() && (*rankers)[size_t(index)].isValid())
        Net::GProtocol::OnSend_R_VERSUS_USER_LINEUP((*rankers)[size_t(index)].accountID);
}

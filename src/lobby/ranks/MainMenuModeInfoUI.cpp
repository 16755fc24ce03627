#include "lobby/ranks/MainMenuModeInfoUI.h"

#include "account/SkinManager.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "club/lineup/LineupView.h"
#include "facts/club/MyClubManager.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/Lobby.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/pictures/SkinUtility.h"
#include "ui/style/ColorSetter.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(MainMenuModeInfoUI)
COMPONENT(MainMenuModeInfoUI::DataItemUI)
COMPONENT(MainMenuModeInfoUI::RankItmeUI)
COMPONENT(MainMenuModeInfoUI::RankTabItemUI)

using Contents = MainMenuModeInfoUI::Contents;
using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

namespace {
struct Look {
    int title = 0;
    SkinType background = SkinType::Max;
    std::array<int, 2> tabs{};
};
Look LookOf(Contents content) {
    switch (content) {
        case Contents::QuickMatch: return {Texts::quickMatch, SkinType::MainSub_QuickMatch};
        case Contents::MyClub:
            return {Texts::yourClub, SkinType::MainSub_MyClub, {Texts::ladderAction, Texts::ladderHighlight}};
        case Contents::League:
            return {Texts::menuLeague, SkinType::MainSub_League, {Texts::bestTeams, Texts::bestPlayers}};
        case Contents::EventMatch: return {Texts::cups, SkinType::MainSub_Event, {Texts::official, Texts::custom}};
        case Contents::Challenge: return {Texts::rankChallenge, SkinType::MainSub_Challenge, {Texts::todaysRanker}};
        default: return {};
    }
}

struct Fact {
    int title;
    std::string mainDesc, subDesc;
};

std::vector<Fact> FactsOf(const QuickMatch::MainMenuInfo& info) {
    auto name = [](int team) {
        return team < 1 ? GetString(Texts::nothingKnown) : Manage::Utility::GetTeamName(team, false, false);
    };
    const int played = info.mostCount == 1 ? Texts::gamePlayedBy : Texts::gamesPlayedBy;
    return {{Texts::playedMost, name(info.mostTeamTID), GetStringFormat(played, info.mostCount)},
            {Texts::winningMost, name(info.bestWinTeamTID), GetStringFormat(Texts::winRateOf, info.bestWinRate / 100)},
            {Texts::bestERA, name(info.bestERATeamTID), Format("{0:0.00}", info.bestERA)}};
}

std::vector<Fact> FactsOf(const MyClubManager& club) {
    auto rank = [](int value) {
        return value < 1 ? GetString(Texts::nothingKnown) : GetStringFormat(Texts::placeOfTeam, value);
    };
    const int overall = club.mainRosterOverall();
    return {{Texts::actionLadder, rank(club.mainMenuInfo.myActionRank)},
            {Texts::highlightLadder, rank(club.mainMenuInfo.myHighlightRank)},
            {Texts::teamOverall, overall < 1 ? GetString(Texts::noOverallYet) : ToText(overall)}};
}

std::vector<Fact> FactsOf(Contents content) {
    auto nothing = GetString(Texts::noFigureYet);
    switch (content) {
        case Contents::QuickMatch: return FactsOf(DataCenter::Inst::quickMatchMgr->mainMenuInfo);
        case Contents::MyClub: return FactsOf(*DataCenter::Inst::myClubMgr);
        case Contents::League:
            return {{Texts::yourPlaceInLeague, nothing}, {Texts::nextGame, nothing}, {Texts::bestStreak, nothing}};
        case Contents::EventMatch: return {{Texts::nextCup, nothing}, {Texts::yourBestCup, nothing}};
        default: return {};
    }
}

// Only the club has lists, once the service has told them.
const std::vector<MainMenu::Ranker>* RankersOf(Contents content, int tab) {
    return content == Contents::MyClub ? DataCenter::Inst::myClubMgr->mainMenuInfo.rankers.Get(tab) : nullptr;
}
}  // namespace

void MainMenuModeInfoUI::DataItemUI::Set(int title, std::string_view mainDesc, std::string_view subDesc) {
    UIUtil::SetText(text_Title, title);
    UIUtil::SetText(text_MainDesc, mainDesc);
    UIUtil::SetActive(text_SubDesc, !subDesc.empty());
    UIUtil::SetText(text_SubDesc, subDesc);
}

void MainMenuModeInfoUI::RankItmeUI::Set(const MainMenu::Ranker* ranker, int place) {
    int ranking = ranker ? ranker->ranking : place;
    UIUtil::SetText(text_AccountName, ranker ? ranker->accountName : GetString(Texts::openPlace));
    if (text_AccountName)
        text_AccountName->SetColorOption(ranker ? ColorUnit::State::Normal : ColorUnit::State::Custom0);
    for (size_t i = 0; i < go_RankingGroups.size(); ++i) UIUtil::SetActive(go_RankingGroups[i], int(i) + 1 == ranking);
    UIUtil::SetActive(text_Ranking, ranking > int(go_RankingGroups.size()));
    UIUtil::SetText(text_Ranking, Texts::rankNumber, ranking);
}

void MainMenuModeInfoUI::RankTabItemUI::Set(int name) {
    object().SetActive(name > 0);
    if (name > 0) UIUtil::SetText(text_Name, name);
}

void MainMenuModeInfoUI::RankTabItemUI::Select(bool isSelected) {
    UIUtil::SetButtonEnabled(button_Object, !isSelected);
    ColorSetter::SetColor(&object(), isSelected ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
}

void MainMenuModeInfoUI::Init() {
    Follow(this, &MainMenuModeInfoUI::Refresh, MyClubManager::changed, User::SkinManager::changed);
}

void MainMenuModeInfoUI::Refresh() {
    ApplyBackground();
    ApplyData();
    RefreshRank();
}

void MainMenuModeInfoUI::ApplyMainInfo() {
    if (frameUI) frameUI->SetTitle(LookOf(contentsNo).title);
    ApplyBackground();
    ApplyGroup(contentsNo != Contents::MyClub || DataCenter::Inst::myClubMgr->isCreate());
    ApplyData();
    ApplyTabNames();
    OnRankTabChange(0);
    if (!unit_Tweener) return;
    unit_Tweener->SetBeginState();
    unit_Tweener->PlayForward();
}

void MainMenuModeInfoUI::ApplyBackground() {
    auto sprite = Manage::Skin::Utility::GetResource(LookOf(contentsNo).background);
    UIUtil::SetActive(image_Background, bool(sprite));
    UIUtil::SetImage(image_Background, sprite);
}

void MainMenuModeInfoUI::ApplyGroup(bool isCreate) {
    UIUtil::SetActive(go_BeforeCreate, !isCreate);
    UIUtil::SetActive(go_AfterCreate, isCreate);
}

void MainMenuModeInfoUI::ApplyData() {
    auto facts = FactsOf(contentsNo);
    for (size_t i = 0; i < dataItemUIs.size(); ++i) {
        UIUtil::SetActive(dataItemUIs[i], i < facts.size());
        if (i < facts.size()) dataItemUIs[i]->Set(facts[i].title, facts[i].mainDesc, facts[i].subDesc);
    }
}

void MainMenuModeInfoUI::ApplyTabNames() {
    auto names = LookOf(contentsNo).tabs;
    for (size_t i = 0; i < rankTabUIs.size(); ++i) rankTabUIs[i]->Set(i < names.size() ? names[i] : 0);
}

void MainMenuModeInfoUI::OnRankTabChange(int tabID) {
    curTab = tabID;
    AdjustTab();
    RefreshRank();
}

void MainMenuModeInfoUI::AdjustTab() {
    for (size_t i = 0; i < rankTabUIs.size(); ++i) rankTabUIs[i]->Select(int(i) == curTab);
}

void MainMenuModeInfoUI::RefreshRank() {
    bool hasList =
        contentsNo == Contents::MyClub ? bool(RankersOf(contentsNo, curTab)) : LookOf(contentsNo).tabs[0] > 0;
    UIUtil::SetActive(go_RankingGroup, hasList);
    for (int i = 0; i < int(rankItmeUIs.size()); ++i) rankItmeUIs[size_t(i)]->Set(RankerAt(i), i + 1);
}

const MainMenu::Ranker* MainMenuModeInfoUI::RankerAt(int index) const {
    auto* rankers = RankersOf(contentsNo, curTab);
    auto* ranker = rankers && size_t(index) < rankers->size() ? &(*rankers)[size_t(index)] : nullptr;
    return ranker && ranker->isValid() ? ranker : nullptr;
}

void MainMenuModeInfoUI::OnRankerDetail(int index) {
    if (auto* ranker = RankerAt(index)) MyClub::ViewLineup(ranker->accountID);
}

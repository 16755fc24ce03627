#include "lobby/panels/TodayPanel.h"

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/utility/TeamUtility.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/panels/MainMenuStadiumSlotUI.h"
#include "lobby/panels/MainMenuTodayPageUI.h"
#include "lobby/panels/MainMenuTodayUI.h"
#include "runtime/base/Clock.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

using TodayPanel = MainMenuPanelUI::TodayPanel;

COMPONENT(MainMenuPanelUI::TodayPanel)

namespace {
TodayPanel::PageData PageOf(const Today::MatchInfo& match, const Shared<Sprite>& background) {
    auto sideOf = [](const Today::TeamInfo& team) -> TodayPanel::PageData::Team {
        return {team.teamGroupID, team.startPitcherTID, team.score};
    };
    return {.leftTeam = sideOf(match.away),
            .rightTeam = sideOf(match.home),
            .round = match.matchNumber,
            .startTime = match.matchStartTime,
            .stadiumTID = match.stadiumTID(),
            .isCanceled = match.IsMatchCancel(),
            .isOnAir = match.matchStartTime <= Clock::Now() && !match.isMatchEnd,
            .isEnd = match.isMatchEnd,
            .sprite_Bg = background};
}

// It is too late to call them.
bool haveGamesBegun(const DataCenter::TodayModeManager& today) {
    return today.state.currState == Today::LiveMatchStatus::MatchProgress ||
           today.state.currState == Today::LiveMatchStatus::Settlement;
}

bool HasWon(const Today::MatchInfo& match, int teamTID) {
    if (match.IsMatchCancel() || match.home.score == match.away.score) return false;
    return (match.home.score > match.away.score ? match.home : match.away).teamTID == teamTID;
}
}  // namespace

void TodayPanel::Set(Action<> onClick) {
    Panel::Set(onClick);
    Refresh();
    if (!picksUI) return;
    picksUI->Init();
    picksUI->Apply();
}

void TodayPanel::Refresh() {
    auto& today = *DataCenter::Inst::todayMgr;
    const size_t shownGames = pages.size();
    SetLive(today);
    SetPick();
    SetPredictions(today);
    bool isValid = today.state.seasonStatus == Today::SeasonStatus::Start && !today.live.matchMgr.isEmpty();
    UIUtil::SetActive(group_Valid, isValid);
    UIUtil::SetActive(group_Empty, !isValid);
    if (flipBookTrigger && pages.size() != shownGames) flipBookTrigger->Reset();
}

// The pages stay and are filled anew: the lobby stands before the day's scores have come.
void TodayPanel::SetLive(const DataCenter::TodayModeManager& today) {
    auto& games = today.live.matchMgr.dic;
    if (pages.size() != games.size()) {
        UIUtil::DestroyChildren(group_FlipBook);
        pages.assign(games.size(), {});
    }
    size_t index = 0;
    for (auto& [key, match] : games) {
        auto& page = pages[index];
        if (!page) page = UIBase::MakeUIWithPrefab<MainMenuTodayPageUI>(group_FlipBook, pageUIPrefab);
        if (page) page->Apply(PageOf(match, sprite_Bgs.empty() ? nullptr : sprite_Bgs[index % sprite_Bgs.size()]));
        ++index;
    }
}

void TodayPanel::SetPick() {
    auto& today = *DataCenter::Inst::todayMgr;
    auto card =
        today.common.todayChoice.cardTID > 0 ? PlayerFactory::BuildNewCard(today.common.todayChoice.cardTID) : nullptr;
    if (!card) return UIUtil::SetText(text_Pick, Texts::pickPlayerOfTheDay);
    const bool isSettled = today.state.currState == Today::LiveMatchStatus::Settlement;
    auto team = Manage::Utility::GetTeamGroupName(card->teamGroupTID(), false, true);
    UIUtil::SetText(text_Pick, isSettled ? Texts::yourPickAndYourWeek : Texts::yourPickOfToday, team, card->name(),
                    today.pick.userPoint);
}

void TodayPanel::SetPredictions(const DataCenter::TodayModeManager& today) {
    auto& predictions = today.live.matchPredictMgr.dic;
    UIUtil::SetActive(group_Predictions, !predictions.empty());
    UIUtil::SetActive(text_NoPredictions, predictions.empty());
    UIUtil::SetText(text_NoPredictions, haveGamesBegun(today) ? Texts::youCalledNoGame : Texts::whoWinsCallGames);
    auto& games = today.live.matchMgr.dic;
    auto game = games.begin();
    for (auto& slot : predictionUIs) {
        UIUtil::SetActive(slot, game != games.end());
        if (game == games.end()) continue;
        auto& [key, match] = *game++;
        int teamTID = predictions.contains(key) ? predictions.at(key).predictTeamID : 0;
        slot->Apply(today.state.currState, match.stadiumTID(), teamTID, HasWon(match, teamTID));
    }
}

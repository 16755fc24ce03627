#include "lobby/panels/TodayPanel.h"

#include "cards/PlayerBase.h"
#include "cards/PlayerFactory.h"
#include "cards/utility/TeamUtility.h"
#include "foundation/app/DataCenter.h"
#include "lobby/panels/MainMenuStadiumSlotUI.h"
#include "lobby/panels/MainMenuTodayPageUI.h"
#include "lobby/panels/MainMenuTodayUI.h"
#include "modes/today/TodayModeManager.h"
#include "runtime/base/Clock.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/motion/FlipBookTrigger.h"

using TodayPanel = MainMenuPanelUI::TodayPanel;

COMPONENT(MainMenuPanelUI::TodayPanel)

void TodayPanel::Set(Action<> onClick) {
    Panel::Set(onClick);
    auto& today = *DataCenter::Inst::todayMgr;
    SetLive(today);
    SetPick(today);
    SetPredictions(today);
    bool isValid = today.state.seasonStatus == Today::SeasonStatus::Start && !today.live.matchMgr.isEmpty();
    UIUtil::SetActive(group_Valid, isValid);
    UIUtil::SetActive(group_Empty, !isValid);
    if (flipBookTrigger) flipBookTrigger->Reset();
    if (!picksUI) return;
    picksUI->Init();
    picksUI->Apply();
}

void TodayPanel::SetLive(const DataCenter::TodayModeManager& today) {
    if (!group_FlipBook || group_FlipBook->childCount()) return;
    auto sideOf = [](const Today::TeamInfo& team) -> PageData::Team {
        return {team.teamGroupID, team.startPitcherTID, team.score};
    };
    size_t index = 0;
    for (auto& [key, match] : today.live.matchMgr.dic) {
        CreatePage({.leftTeam = sideOf(match.away),
                    .rightTeam = sideOf(match.home),
                    .round = match.matchNumber,
                    .startTime = match.matchStartTime,
                    .statdiumTID = match.stadiumTID(),
                    .isCanceled = match.IsMatchCnacel(),
                    .isOnAir = match.matchStartTime <= Clock::Now() && !match.isMatchEnd,
                    .isEnd = match.isMatchEnd,
                    .sprite_Bg = sprite_Bgs.empty() ? Shared<Sprite>() : sprite_Bgs[index % sprite_Bgs.size()]});
        ++index;
    }
}

void TodayPanel::CreatePage(const PageData& pageData) {
    if (auto page = UIBase::MakeUIWithPrefab<MainMenuTodayPageUI>(group_FlipBook, pageUIPrefab)) page->Apply(pageData);
}

void TodayPanel::SetPick(const DataCenter::TodayModeManager& today) {
    constexpr int nobodyYet = 929065, picked = 929095, pickedWithPoints = 929074;
    auto card = today.todayChoice.cardTID > 0 ? PlayerFactory::BuildNewCard(today.todayChoice.cardTID) : nullptr;
    if (!card) return UIUtil::SetText(text_Pick, nobodyYet);
    auto team = Manage::Utility::GetTeamGroupName(card->teamGroupTID(), false, true);
    if (today.state.currState == Today::LiveMatchStatus::Settlement)
        UIUtil::SetText(text_Pick, pickedWithPoints, team, card->name(), today.pick.data.currPoint);
    else
        UIUtil::SetText(text_Pick, picked, team, card->name());
}

void TodayPanel::SetPredictions(const DataCenter::TodayModeManager& today) {
    auto& predictions = today.live.matchPredictMgr.dic;
    size_t place = 0;
    for (auto& [key, match] : today.live.matchMgr.dic) {
        if (place == predictionUIs.size()) break;
        auto prediction = predictions.find(key);
        int teamTID = prediction == predictions.end() ? 0 : prediction->second.predictTeamID;
        auto& winner = match.home.score > match.away.score ? match.home : match.away;
        if (auto ui = predictionUIs[place++])
            ui->Apply(today.state.currState, match.stadiumTID(), teamTID, winner.teamTID == teamTID);
    }
}

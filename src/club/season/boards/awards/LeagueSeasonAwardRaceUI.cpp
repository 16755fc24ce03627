#include "club/season/boards/awards/LeagueSeasonAwardRaceUI.h"

#include "cards/items/ItemRules.h"
#include "club/season/boards/awards/LeaderListUI.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(LeagueSeasonPlayerRankRewardUI)
COMPONENT(LeagueSeasonAwardRaceUI)

namespace AwardRace = MyClub::Season::AwardRace;
using MyClub::Season::AwardPage;

void LeagueSeasonPlayerRankRewardUI::Apply(MyClub::Season::ScheduleManager& league, AwardPage page) {
    constexpr int titlesLed = 939063, titlesWon = 939067, count = 939027, noReward = 939062;
    auto awards = AwardRace::HeldByClub(league, page);
    UIUtil::SetText(text_Caption, league.scheduleInfo.isPennantRace() ? titlesLed : titlesWon);
    UIUtil::SetText(text_Count, count, int(awards.size()));
    if (ItemUnit reward = AwardRace::RewardOf(league.level(), awards); reward.itemTID)
        UIUtil::SetText(text_Reward, Items::Utility::GetItemNameWithCount(reward.itemTID, reward.itemCount));
    else
        UIUtil::SetText(text_Reward, noReward);
}

void LeagueSeasonAwardRaceUI::Init() {
    for (int tab = 0; tab < int(tabItems.size()); ++tab)
        tabItems[size_t(tab)]->onChange.Add(Bind(this, [this, tab](bool isOn) {
            if (isOn && tab != curPageNo) OnClickStep(tab - curPageNo);
        }));
}

void LeagueSeasonAwardRaceUI::Apply(MyClub::Season::ScheduleManager& league, AwardPage page) {
    constexpr int titles[] = {932052, 932053, 932054};
    scheduleMgr = &league, pageType = page;
    UIUtil::SetText(text_Title, titles[+page]);
    for (int tab = 0; auto& item : tabItems) {
        bool isUsed = tab < AwardRace::BoardCount(page);
        UIUtil::SetActive(item, isUsed);
        if (isUsed) UIUtil::SetButtonName(item, AwardRace::BoardName(page, tab++));
    }
    OnTabChange(0);
    rewardUI->Apply(league, page);
}

void LeagueSeasonAwardRaceUI::OnTabChange(int tab) {
    constexpr int record = 939023, points = 939069;
    int last = AwardRace::BoardCount(pageType) - 1;
    curPageNo = std::clamp(tab, 0, last);
    tabItems[size_t(curPageNo)]->SetOn(true);
    UIUtil::SetButtonEnabled(button_Prev, curPageNo > 0);
    UIUtil::SetButtonEnabled(button_Next, curPageNo < last);
    rankUI->Apply(AwardRace::Leaders(*scheduleMgr, pageType, curPageNo),
                  pageType == AwardPage::GoldenGloves ? points : record);
}

void LeagueSeasonAwardRaceUI::OnClickStep(int step) {
    AppSound::PlayUISound(UIEffectSound::Select);
    OnTabChange(curPageNo + step);
}

#include "club/season/boards/awards/LeagueSeasonAwardRaceUI.h"

#include "cards/items/ItemRules.h"
#include "club/season/boards/awards/LeaderListUI.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"

COMPONENT(LeagueSeasonPlayerRankRewardUI)
COMPONENT(LeagueSeasonAwardRaceUI)

namespace AwardRace = MyClub::Season::AwardRace;
using MyClub::Season::AwardPage;

void LeagueSeasonPlayerRankRewardUI::Apply(MyClub::Season::ScheduleManager& league, AwardPage page) {
    auto awards = AwardRace::HeldByClub(league, page);
    UIUtil::SetText(text_Caption,
                    league.scheduleInfo.isPennantRace() ? Texts::titlesYourPlayersLead : Texts::titlesYourPlayersWon);
    UIUtil::SetText(text_Count, Texts::countOfAwards, int(awards.size()));
    if (ItemUnit reward = AwardRace::RewardOf(league.level(), awards); reward.itemTID)
        UIUtil::SetText(text_Reward, Items::Utility::GetItemNameWithCount(reward.itemTID, reward.itemCount));
    else
        UIUtil::SetText(text_Reward, Texts::noAwardYet);
}

void LeagueSeasonAwardRaceUI::Init() {
    for (int tab = 0; tab < int(tabItems.size()); ++tab)
        tabItems[size_t(tab)]->onChange.Add(Bind(this, [this, tab](bool isOn) {
            if (isOn && tab != curPageNo) OnClickStep(tab - curPageNo);
        }));
}

void LeagueSeasonAwardRaceUI::Apply(MyClub::Season::ScheduleManager& league, AwardPage page) {
    constexpr int titles[] = {Texts::pitchingLeaders, Texts::battingLeaders, Texts::awardGoldenGloves};
    scheduleMgr = &league;
    pageType = page;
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
    int last = AwardRace::BoardCount(pageType) - 1;
    curPageNo = std::clamp(tab, 0, last);
    tabItems[size_t(curPageNo)]->SetOn(true);
    UIUtil::SetButtonEnabled(button_Prev, curPageNo > 0);
    UIUtil::SetButtonEnabled(button_Next, curPageNo < last);
    rankUI->Apply(AwardRace::Leaders(*scheduleMgr, pageType, curPageNo),
                  pageType == AwardPage::GoldenGloves ? Texts::pointsOfPlayer : Texts::wordRecord);
}

void LeagueSeasonAwardRaceUI::OnClickStep(int step) {
    AppSound::PlayUISound(UIEffectSound::Select);
    OnTabChange(curPageNo + step);
}

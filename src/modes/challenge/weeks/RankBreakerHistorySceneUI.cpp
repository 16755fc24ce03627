#include "modes/challenge/weeks/RankBreakerHistorySceneUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(RankBreakerHistoryRankerListItemUI)
COMPONENT(RankBreakerHistoryPanelUI)
COMPONENT(RankBreakerHistoryBestRankerListItemUI)
COMPONENT(RankBreakerHistoryBestPanelUI)
COMPONENT(RankBreakerHistorySceneUI)

using Page = PastWeek::Page;

void RankBreakerHistoryRankerListItemUI::Apply(int index, const Page::Ranker& ranker) {
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetText(label_Day, Challenge::GetWeekDayShortNameID(Challenge::WeekDay(ranker.weekDay)));
    UIUtil::SetText(label_RankerName, ranker.user.accountName);
    UIUtil::SetText(label_Rank, Challenge::GetRankerRankString(ranker.user.rankType, ranker.user.rankValue));
}

void RankBreakerHistoryPanelUI::Apply(const PastWeek* week, int lastSeasonNo) {
    constexpr const char* date = "yyyy-MM-dd";
    SetActive(bool(week));
    if (!week) return;
    const auto& season = week->season;
    desc = season.desc;
    UIUtil::SetText(label_Week, Texts::numberOfWeek, season.seasonNo);
    UIUtil::SetText(label_Period, Texts::weekFromTo, season.seasonNo, season.start.Text(date),
                    (season.end - TimeSpan::FromDays(1)).Text(date));
    UIUtil::SetButtonEnabled(btn_Prev, season.seasonNo > 1);
    UIUtil::SetButtonEnabled(btn_Next, season.seasonNo < lastSeasonNo);
    unit_scrollRect->RemoveAll();
    for (int index = 0; auto& ranker : week->rankers)
        unit_scrollRect->AddItem<RankBreakerHistoryRankerListItemUI>()->Apply(index++, ranker);
}

void RankBreakerHistoryPanelUI::OnClickDesc() {
    MessageBoxUI::Open(MsgType::Ok, Manage::Utility::GetStringFormat(Texts::aboutRanker, desc));
}

void RankBreakerHistoryBestRankerListItemUI::Apply(const Page::TopRanker& ranker) {
    constexpr int medals = 3, firstGround = 4, firstFlag = 7;
    UIUtil::SetText(label_RankerName, ranker.accountName);
    UIUtil::SetText(label_inviteCount, Texts::weeksAsRanker, Manage::Utility::GetNumberString(ranker.inviteCount));
    if (ranker.rankNo < 1 || ranker.rankNo > medals) return;
    const auto pictures = UIUtil::GetAtlas("Challenge");
    UIUtil::SetImage(Img_BG, pictures, Format("CM_IMG_{0:D3}", firstGround + ranker.rankNo - 1));
    UIUtil::SetImage(Img_Flag, pictures, Format("CM_IMG_{0:D3}", firstFlag + ranker.rankNo - 1));
}

void RankBreakerHistoryBestPanelUI::Apply(std::vector<Page::TopRanker> topRankers) {
    std::ranges::sort(topRankers, {}, &Page::TopRanker::rankNo);
    UIUtil::SetActive(go_Empty, topRankers.empty());
    for (size_t i = 0; i < itemUI.size(); ++i) {
        UIUtil::SetActive(itemUI[i], i < topRankers.size());
        if (i < topRankers.size()) itemUI[i]->Apply(topRankers[i]);
    }
}

void RankBreakerHistorySceneUI::Init() {
    ui_RightPanel->onChangeSeason = Bind(this, [this](int step) { onChangeSeason(step); });
}

void RankBreakerHistorySceneUI::Apply(const std::vector<Page::TopRanker>& topRankers) {
    ui_LeftPanel->Apply(topRankers);
}

void RankBreakerHistorySceneUI::Apply(const PastWeek* week, int selSeasonNo, int lastSeasonNo) {
    const bool hasPast = selSeasonNo > 0;
    UIUtil::SetActive(ui_EmptyPanel, !hasPast);
    UIUtil::SetActive(ui_LeftPanel, hasPast);
    ui_RightPanel->Apply(week, lastSeasonNo);
}

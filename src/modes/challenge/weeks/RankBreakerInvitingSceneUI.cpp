#include "modes/challenge/weeks/RankBreakerInvitingSceneUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(RankBreakerRankerInfoItemUI)
COMPONENT(RankBreakerInvitingRankerItemUI)
COMPONENT(RankBreakerInvitingThisWeekUI)
COMPONENT(RankBreakerInvitingNextWeekUI)
COMPONENT(RankBreakerInvitingSceneUI)

using Challenge::GetRankerRankString;
using Challenge::InviteState;
using Invited = Net::A_RANKBREAKER_INVITE;
using LabelState = ColorUnit::State;

// Whose day it is.
static const Invited::ThisWeek* TodayOf(const Invited& invited) {
    if (invited.state != +InviteState::Playing) return nullptr;
    auto today = std::ranges::find_if(invited.thisWeek, [](auto& ranker) { return ranker.day.remainSeconds > 0; });
    return today == invited.thisWeek.end() ? nullptr : &*today;
}

void RankBreakerRankerInfoItemUI::Apply(const Invited& invited, int index) {
    const auto& ranker = invited.thisWeek[size_t(index)];
    rankerUID = ranker.rankerUID;
    rosterUID = ranker.rosterUID;
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetText(label_day, Challenge::GetWeekDayShortNameID(Challenge::WeekDay(ranker.day.weekDay)));
    UIUtil::SetText(label_name, ranker.user.accountName);
    UIUtil::SetText(label_rank, GetRankerRankString(ranker.user.rankType, ranker.user.rankValue));
    ShowDay(invited, ranker.day);
}

void RankBreakerRankerInfoItemUI::ShowDay(const Invited& invited, const Net::RANKBREAKER_DAY& day) {
    const auto today = TodayOf(invited);
    const bool isToday = today && today->day.weekDay == day.weekDay;
    const bool isKnown = invited.state == +InviteState::Empty || (today && day.weekDay <= today->day.weekDay);
    const bool isClear = isKnown && day.totalPoint >= day.clearPoint;
    UIUtil::SetActive(go_border, isToday);
    UIUtil::SetActive(go_clear, isClear);
    UIUtil::SetActive(label_clear, isKnown);
    ShowEnd(isClear, isToday);
}

void RankBreakerRankerInfoItemUI::ShowEnd(bool isClear, bool isToday) {
    UIUtil::SetText(label_clear, isClear ? Texts::goalReached : isToday ? Texts::beingPlayed : Texts::goalMissed);
    label_clear->SetColorOption(isClear ? LabelState::Custom0 : isToday ? LabelState::Custom2 : LabelState::Custom1);
}

void RankBreakerRankerInfoItemUI::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewLineUp(rankerUID, rosterUID);
}

void RankBreakerInvitingThisWeekUI::Apply(const Invited& invited) {
    ShowHead(invited);
    unit_Pools->ClearItem();
    for (int index = 0; index < int(invited.thisWeek.size()); ++index) {
        auto row = unit_Pools->AddItem<RankBreakerRankerInfoItemUI>();
        row->onViewLineUp = onViewLineUp;
        row->Apply(invited, index);
    }
}

void RankBreakerInvitingThisWeekUI::ShowHead(const Invited& invited) {
    const bool isPlaying = invited.state == +InviteState::Playing;
    const auto today = TodayOf(invited);
    UIUtil::SetActive(go_RankerBG, bool(today));
    UIUtil::SetActive(label_todayRanker, bool(today));
    UIUtil::SetActive(label_sub, !isPlaying);
    UIUtil::SetText(label_sub, invited.state == +InviteState::Ready ? Texts::weekIsAboutToBegin : Texts::weekIsOver,
                    invited.thisSeasonNo);
    if (today) {
        UIUtil::SetText(label_play, GetRankerRankString(today->user.rankType, today->user.rankValue));
        UIUtil::SetText(label_todayRanker, today->user.accountName);
    } else {
        UIUtil::SetText(label_play, invited.thisDesc);
    }
}

void RankBreakerInvitingRankerItemUI::Apply(int index, const Net::RANKBREAKER_USER& ranker) {
    accountID = ranker.accountID;
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetText(label_index, ToText(index + 1));
    UIUtil::SetText(label_name, ranker.accountName);
    UIUtil::SetText(label_rank, GetRankerRankString(ranker.rankType, ranker.rankValue));
}

void RankBreakerInvitingRankerItemUI::OnClickLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewLineUp(accountID);
}

void RankBreakerInvitingNextWeekUI::Apply(const Invited& invited) {
    UIUtil::SetText(label_sub, invited.nextDesc);
    UIUtil::SetActive(go_List, !invited.nextWeek.empty());
    UIUtil::SetActive(go_Empty, invited.nextWeek.empty());
    unit_Pools->ClearItem();
    for (int index = 0; auto& ranker : invited.nextWeek) {
        auto row = unit_Pools->AddItem<RankBreakerInvitingRankerItemUI>();
        row->onViewLineUp = onViewLineUp;
        row->Apply(index++, ranker.user);
    }
}

void RankBreakerInvitingSceneUI::Init() {
    uiThisWeek->onViewLineUp =
        Bind(this, [this](int rankerUID, int rosterUID) { onViewThisWeekRankerLineup(rankerUID, rosterUID); });
    uiNextWeek->onViewLineUp = Bind(this, [this](int accountID) { onViewNextWeekRankerLineup(accountID); });
}

void RankBreakerInvitingSceneUI::Apply(Invited invited) {
    std::ranges::stable_sort(invited.thisWeek, {}, [](auto& ranker) { return ranker.day.weekDay; });
    uiThisWeek->Apply(invited);
    uiNextWeek->Apply(invited);
}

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
using InviteState = Challenge::Weeks::Invite::State;
using LabelState = ColorUnit::State;

void RankBreakerRankerInfoItemUI::Apply(const Challenge::Weeks& weeks, int index) {
    const auto& ranker = *weeks.invite.thisSeason.lstRanker[size_t(index)];
    rankerUID = ranker.uID;
    UIUtil::SetActive(go_Stripe, index % 2 == 1);
    UIUtil::SetText(label_day, Challenge::GetWeekDayShortNameID(ranker.weekDay));
    UIUtil::SetText(label_name, ranker.accountName);
    UIUtil::SetText(label_rank, GetRankerRankString(ranker.rankType, ranker.rankValue));
    ShowDay(weeks, ranker);
}

void RankBreakerRankerInfoItemUI::ShowDay(const Challenge::Weeks& weeks, const Challenge::Ranker& ranker) {
    const auto today = weeks.invite.todayRanker();
    const bool isToday = today && today->uID == ranker.uID;
    const bool isKnown = weeks.invite.state == InviteState::Empty || (today && ranker.weekDay <= today->weekDay);
    auto mission = weeks.invite.thisSeason.GetMission(ranker.uID);
    const bool isClear = isKnown && mission && mission->isClear();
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
    onViewLineUp(rankerUID);
}

void RankBreakerInvitingThisWeekUI::Apply(const Challenge::Weeks& weeks) {
    ShowHead(weeks);
    unit_Pools->ClearItem();
    for (int index = 0; index < int(weeks.invite.thisSeason.lstRanker.size()); ++index) {
        auto row = unit_Pools->AddItem<RankBreakerRankerInfoItemUI>();
        row->onViewLineUp = onViewLineUp;
        row->Apply(weeks, index);
    }
}

void RankBreakerInvitingThisWeekUI::ShowHead(const Challenge::Weeks& weeks) {
    const auto& season = weeks.invite.thisSeason;
    const bool isPlaying = weeks.invite.state == InviteState::Playing;
    auto today = weeks.invite.todayRanker();
    UIUtil::SetActive(go_RankerBG, bool(today));
    UIUtil::SetActive(label_todayRanker, bool(today));
    UIUtil::SetActive(label_sub, !isPlaying);
    UIUtil::SetText(label_sub, weeks.invite.state == InviteState::Ready ? Texts::weekIsAboutToBegin : Texts::weekIsOver,
                    season.no);
    if (today) {
        UIUtil::SetText(label_play, GetRankerRankString(today->rankType, today->rankValue));
        UIUtil::SetText(label_todayRanker, today->accountName);
    } else {
        UIUtil::SetText(label_play, season.desc);
    }
}

void RankBreakerInvitingRankerItemUI::Apply(int index, const Challenge::Ranker& ranker) {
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

void RankBreakerInvitingNextWeekUI::Apply(const Challenge::Weeks& weeks) {
    const auto& season = weeks.invite.nextSeason;
    UIUtil::SetText(label_sub, season.desc);
    UIUtil::SetActive(go_List, !season.lstRanker.empty());
    UIUtil::SetActive(go_Empty, season.lstRanker.empty());
    unit_Pools->ClearItem();
    for (int index = 0; auto& ranker : season.lstRanker) {
        auto row = unit_Pools->AddItem<RankBreakerInvitingRankerItemUI>();
        row->onViewLineUp = onViewLineUp;
        row->Apply(index++, *ranker);
    }
}

void RankBreakerInvitingSceneUI::Init() {
    uiThisWeek->onViewLineUp = Bind(this, [this](int rankerUID) { onViewThisWeekRankerLineup(rankerUID); });
    uiNextWeek->onViewLineUp = Bind(this, [this](int accountID) { onViewNextWeekRankerLineup(accountID); });
}

void RankBreakerInvitingSceneUI::Apply(const Challenge::Weeks& weeks) {
    uiThisWeek->Apply(weeks);
    uiNextWeek->Apply(weeks);
}

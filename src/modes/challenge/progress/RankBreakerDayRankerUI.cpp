#include "modes/challenge/progress/RankBreakerDayRankerUI.h"

#include "cards/tables/TeamListTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/RankBreakerUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/style/UILabel.h"

COMPONENT(RankBreakerDayRankerUI)

using State = ColorUnit::State;

void RankBreakerDayRankerUI::Apply(const Challenge::RankBreaker& rankBreaker, int index) {
    scrollIndex = index;
    const auto& ranker = *rankBreaker.season.lstRanker[size_t(index)];
    rankerUID = ranker.uID;
    auto pictures = TeamResourceTBL::GetData(ranker.teamTID);
    UIUtil::SetImage(sprite_TeamEmblem,
                     Manage::Utility::GetSpriteTeamMark430(pictures ? pictures->emblem_430 : "S_T_001"));
    UIUtil::SetText(label_day, Challenge::GetWeekDayFullNameID(ranker.weekDay));
    UIUtil::SetText(label_name, ranker.accountName);
    UIUtil::SetText(label_desc, Challenge::GetRankerRankString(ranker.rankType, ranker.rankValue));
    UIUtil::SetActive(sprite_Bonus, ranker.weekDay == rankBreaker.todayWeekDay);
    SetCount(rankBreaker);
}

void RankBreakerDayRankerUI::SetCount(const Challenge::RankBreaker& rankBreaker) {
    constexpr int playOn = 960223, free = 960207, tickets = 960208, noTicket = 960209;
    const int64_t ticketCount = rankBreaker.ticketCount();
    const bool isOpen = rankBreaker.matchRankerUID == rankerUID;
    if (isOpen)
        UIUtil::SetText(label_challenge, playOn);
    else if (rankBreaker.freeCount > 0)
        UIUtil::SetText(label_challenge, free, rankBreaker.freeCount, rankBreaker.maxFreeCount());
    else
        UIUtil::SetText(label_challenge, ticketCount > 0 ? tickets : noTicket,
                        Manage::Utility::GetNumberString(ticketCount));
    label_btn->SetColorOption(isOpen || rankBreaker.freeCount > 0 || ticketCount > 0 ? State::Custom0 : State::Custom1);
}

void RankBreakerDayRankerUI::SetFocus(bool isFocused) {
    label_day->SetColorOption(isFocused ? State::Custom1 : State::Custom0);
    UIUtil::SetActive(go_Disable, !isFocused);
    UIUtil::SetActive(go_selEffect, isFocused);
}

void RankBreakerDayRankerUI::OnClickChallenge() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onStartChallenge(rankerUID);
}

void RankBreakerDayRankerUI::OnClickRankerLineup() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onViewRankerLineup(rankerUID);
}

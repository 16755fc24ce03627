#include "modes/challenge/progress/RankBreakerDayRankerUI.h"

#include "account/UserInfo.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/utility/TextUtility.h"
#include "facts/challenge/ChallengeUtility.h"
#include "facts/club/coach/CoachTables.h"
#include "foundation/resources/AssetManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/ChallengeWeeks.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/style/UILabel.h"

COMPONENT(RankBreakerDayRankerUI)

using State = ColorUnit::State;

void RankBreakerDayRankerUI::Apply(const Challenge::Weeks& weeks, int index) {
    scrollIndex = index;
    const auto& ranker = *weeks.season.lstRanker[size_t(index)];
    rankerUID = ranker.uID;
    auto pictures = TeamResourceTBL::GetData(ranker.teamTID);
    UIUtil::SetImage(sprite_TeamEmblem,
                     Manage::Utility::GetSpriteTeamMark430(pictures ? pictures->emblem_430 : "S_T_001"));
    UIUtil::SetText(label_day, Challenge::GetWeekDayFullNameID(ranker.weekDay));
    UIUtil::SetText(label_name, ranker.accountName);
    UIUtil::SetText(label_desc, Challenge::GetRankerRankString(ranker.rankType, ranker.rankValue));
    const bool isToday = ranker.weekDay == weeks.todayWeekDay;
    UIUtil::SetActive(sprite_Bonus, isToday);
    UIUtil::SetActive(button_Play, ranker.accountID != UserInfo::Inst().accountID());  // nobody plays himself
    ShowManager(ranker);
    SetCount(weeks);
}

// Who leads a club wears its colours, and always has the same face.
void RankBreakerDayRankerUI::ShowManager(const Challenge::Ranker& ranker) {
    auto club = TeamListTBL::GetData(ranker.teamTID);
    std::vector<const MyClubHeadCoachKindData*> faces;
    for (auto& coach : MyClubHeadCoachKindTBL::GetDatas())
        if (club && coach.teamGroupTID == club->teamGroupTID) faces.push_back(&coach);
    if (faces.empty()) return;
    const auto& face = *faces[size_t(ranker.accountID) % faces.size()];
    UIUtil::SetImage(image_Ground, UIUtil::GetAtlas("HeadCoachCard"), face.imageTeamBg);
    UIUtil::SetRawImage(rawImage_Manager,
                        AssetManager::LoadAssetRes<Texture>("Coach/" + face.imageHeadCoachPath, face.imageHeadCoach));
}

void RankBreakerDayRankerUI::SetCount(const Challenge::Weeks& weeks) {
    const int64_t ticketCount = weeks.ticketCount();
    const bool isOpen = weeks.matchRankerUID == rankerUID;
    if (isOpen)
        UIUtil::SetText(label_challenge, Texts::goOnWithYourGame);
    else if (weeks.freeCount > 0)
        UIUtil::SetText(label_challenge, Texts::freeGamesToday, weeks.freeCount, weeks.maxFreeCount());
    else
        UIUtil::SetText(label_challenge, ticketCount > 0 ? Texts::challengeTickets : Texts::noTicketLeft,
                        Manage::Utility::GetNumberString(ticketCount));
    label_btn->SetColorOption(isOpen || weeks.freeCount > 0 || ticketCount > 0 ? State::Custom0 : State::Custom1);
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

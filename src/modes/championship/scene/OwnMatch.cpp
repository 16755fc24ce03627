#include "modes/championship/scene/OwnMatch.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "foundation/settings/GameSetting.h"
#include "protocol/championship/Matches.h"
#include "texts/ChampionshipRooms.h"
#include "texts/UIString.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Championship::OwnMatch {
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;

namespace {
ChampionshipManager& Cup() { return ChampionshipManager::Inst(); }

std::string NameOf(int roundNo) {
    const RoomInfo& room = *Cup().roomInfo;
    return Utility::GetRoundMatchName(Utility::GetCurrRoundof(roundNo, room.totalRoundNo), room.isDivision());
}

void AskToGoOn() {
    MessageBoxUI::Ask(Texts::askToGoBackToMatch, Net::GProtocol::OnSend_R_CHAMP_MATCH_CONTINUE, Texts::yourMatchWaits);
}

// The settings that remember what he was told, of each kind of championship.
struct News {
    bool isNewRound, knowsOfWalkover;
    SettingType newRound, walkover;
    ChampionshipDefineData skipsInterval;
};
News NewsNow() {
    using enum ChampionshipDefineData;
    if (Cup().isOfficialJoin())
        return {GameSetting::isOfficialUpdate, GameSetting::isOfficialUnearnedWin, SettingType::OfficialUpdate,
                SettingType::OfficialUnearnedWin, IntervalTimeSkipOfficial};
    return {GameSetting::isChampRoundUpdate, GameSetting::isChampUnearnedWin, SettingType::ChampRoundUpdate,
            SettingType::ChampUnearnedWin, ChampionshipIntervalTimeSkip};
}

void TellOfWalkover(const News& news) {
    const auto own = Find();
    if (Cup().roomInfo->roundNo > 1 || news.knowsOfWalkover || !own || !own->isMatchEnd() ||
        Cup().memberList.FindBySeedNo(own->botSeedNo))
        return;
    GameSetting::UpdateSetting(news.walkover, true);
    const DateTime next = Cup().roomInfo->remainTimer.expireTime();
    const bool isSoon = ChampionshipDefineTBL::GetData(news.skipsInterval) > 0;
    MessageBoxUI::Open(MsgType::Ok,
                       GetStringFormat(isSoon ? Texts::throughWithoutOpponentSoon : Texts::throughWithoutOpponent,
                                       NameOf(1), NameOf(2), next.hour(), next.minute()));
}
}  // namespace

Shared<RoundMatch> Find() { return Cup().schedule.FindUserMatch(Cup().userInfo->seedNo, Cup().roomInfo->roundNo); }

bool IsOut() {
    const auto own = Find();
    return !own || (own->isMatchEnd() && own->winSeedNo != Cup().userInfo->seedNo);
}

Caption CaptionNow() {
    const auto own = Find();
    if (!own || own->isMatchEnd()) return {Texts::matchPlayed, false};
    if (own->matchState == MatchState::Playing) return {Texts::backToMatch, true};
    if (Cup().roomInfo->roomState == RoomState::PlaySingle) return {Texts::beginMatch, true};
    if (Cup().roomInfo->roomState != RoomState::PlayReady) return {Texts::tooLateToBegin, false};
    return Cup().userInfo->isReady ? Caption{Texts::waitingForOpponentInCup, false} : Caption{Texts::sayImReady, true};
}

void Play() {
    if (!Cup().teamInfo->teamRoster->IsAvailableLineup())
        return void(MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsNotReady));
    const auto own = Find();
    if (!own) return;
    switch (own->matchState) {
        case MatchState::Wait: Net::GProtocol::OnSend_R_CHAMP_MATCH_START(true); break;
        case MatchState::Playing: AskToGoOn(); break;
        case MatchState::End: MessageBoxUI::Open(MsgType::Ok, Texts::matchOfRoundPlayed); break;
    }
}

// A round that he hasn't been told of is forgotten with its cup: the next one would begin with it.
void TellNews() {
    if (!Cup().isJoinRoom()) return;
    const News news = NewsNow();
    if (news.isNewRound) GameSetting::UpdateSetting(news.newRound, false);
    if (Cup().roomInfo->champState != ChampState::Tournament) return;
    if (!news.isNewRound) return TellOfWalkover(news);
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(Texts::newRoundHasBegun, NameOf(Cup().roomInfo->roundNo)));
}
}  // namespace Championship::OwnMatch

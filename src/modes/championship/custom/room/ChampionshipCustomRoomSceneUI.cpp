#include "modes/championship/custom/room/ChampionshipCustomRoomSceneUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/settings/GameSetting.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/championship/ChampionshipUtility.h"
#include "modes/championship/boxes/ChampionshipRoomResultPageUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomUI.h"
#include "modes/championship/custom/room/ChampionshipCustomUserPageUI.h"
#include "modes/championship/custom/room/ChampionshipRoomRoundPageUI.h"
#include "modes/championship/tables/ChampionshipDefineTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(ChampionshipCustomRoomSceneUI)

using Championship::ChampState;
using Championship::MatchState;
using Championship::RoomState;
using Championship::Utility::GetRoundMatchName;
using Manage::Utility::GetStringFormat;

namespace {
ChampionshipManager& ShownCup() { return ChampionshipManager::Inst(); }
const Championship::RoomInfo& ShownRoom() { return *ShownCup().roomInfo; }

std::string CurrentRound() { return GetRoundMatchName(ShownRoom().roundOf, ShownRoom().isDivision()); }

Shared<Championship::RoundMatch> OwnMatch() {
    return ShownCup().schedule.FindUserMatch(ShownCup().userInfo->seedNo, ShownRoom().roundNo);
}

// He was drawn against nobody.
bool IsBye(const Championship::RoundMatch& match) {
    return match.isMatchEnd() && !ShownCup().memberList.FindBySeedNo(match.botSeedNo);
}
}  // namespace

void ChampionshipCustomRoomSceneUI::Init() {
    auto onDetail = Bind(this, [this](int accountID) { onUserDetail(accountID); });
    ui_UserPage->onUserDetail = onDetail;
    ui_UserPage->Init();
    for (auto& page : {ui_RoundPage, ui_FinalPage}) {
        page->onUserDetail = onDetail;
        page->Init();
    }
}

void ChampionshipCustomRoomSceneUI::Apply(bool isNew) {
    ui_RoomInfo->Apply(ShownCup().roomInfo);
    ApplyPages(isNew);
    RefreshMenuButtons();
    RefreshGameButtons();
    ApplyNotices();
}

void ChampionshipCustomRoomSceneUI::ApplyPages(bool isNew) {
    constexpr int mostOfFinals = 2;
    const ChampState state = ShownRoom().champState;
    const auto round = ShownCup().schedule.Find(ShownRoom().roundNo);
    const bool isFinal = !round || round->Count() <= mostOfFinals, isRound = state == ChampState::Tournament;
    UIUtil::SetActive(ui_UserPage, state == ChampState::Wait);
    UIUtil::SetActive(ui_RoundPage, isRound && !isFinal);
    UIUtil::SetActive(ui_FinalPage, isRound && isFinal);
    UIUtil::SetActive(ui_ResultPage, state == ChampState::Reward);
    if (state == ChampState::Wait) ui_UserPage->Apply(ShownCup().memberList, isNew);
    if (isRound) (isFinal ? ui_FinalPage : ui_RoundPage)->Apply(ShownCup().memberList, round, isNew);
    if (state == ChampState::Reward) ui_ResultPage->Apply(ShownRoom(), *ShownCup().userInfo);
}

void ChampionshipCustomRoomSceneUI::ApplyNotices() {
    constexpr int newRound = 950113, byeUntil = 950102, bye = 950615;
    if (!ShownCup().isCustomJoin()) return;
    if (GameSetting::isChampRoundUpdate) {
        GameSetting::UpdateSetting(SettingType::ChampRoundUpdate, false);
        return void(MessageBoxUI::Open(MsgType::Ok, GetStringFormat(newRound, CurrentRound())));
    }
    const auto own = OwnMatch();
    if (ShownRoom().roundNo > 1 || GameSetting::isChampUnearnedWin || !own || !IsBye(*own)) return;
    GameSetting::UpdateSetting(SettingType::ChampUnearnedWin, true);
    const bool isSoon = ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipIntervalTimeSkip) > 0;
    const int nextRoundOf = Championship::Utility::GetCurrRoundof(2, ShownRoom().totalRoundNo);
    const DateTime next = ShownRoom().remainTimer.expireTime();
    MessageBoxUI::Open(MsgType::Ok, GetStringFormat(isSoon ? bye : byeUntil, CurrentRound(),
                                                    GetRoundMatchName(nextRoundOf, ShownRoom().isDivision()),
                                                    next.hour(), next.minute()));
}

void ChampionshipCustomRoomSceneUI::RefreshMenuButtons() {
    const bool isIn = ShownCup().isCustomJoin(), hasBegun = isIn && !ShownRoom().isWaiting();
    UIUtil::SetButtonEnabled(button_Lineup, isIn);
    UIUtil::SetButtonEnabled(button_Schedule, hasBegun);
    UIUtil::SetButtonEnabled(button_Reward, hasBegun);
    UIUtil::SetActive(button_CheatTool, false);  // developers open it
}

void ChampionshipCustomRoomSceneUI::RefreshGameButtons() {
    constexpr int seeResult = 951240;
    const RoomState state = ShownRoom().roomState;
    for (auto& button : {button_ForceStart, button_RoomReadyExit, button_MatchStart, button_RoomExit})
        UIUtil::SetActive(button, false);
    if (ShownRoom().isWaiting()) RefreshWaiting();
    if (ShownRoom().isPlaying()) RefreshPlaying();
    if (state == RoomState::Reward) ShowMainButton(seeResult, true);
}

// The host stays with his guests, and nobody leaves shortly before the start.
void ChampionshipCustomRoomSceneUI::RefreshWaiting() {
    const Championship::RoomInfo& room = ShownRoom();
    const bool isHost = ShownCup().userInfo->isManager, isRecruiting = room.roomState == RoomState::Recruit;
    const int lastCall =
        ChampionshipDefineTBL::GetData(ChampionshipDefineData::RoomOutPossibleTime) + room.startReadyTerm;
    UIUtil::SetActive(button_ForceStart, true);
    UIUtil::SetActive(button_RoomReadyExit, true);
    UIUtil::SetButtonEnabled(button_ForceStart, isRecruiting && isHost && room.memberCount >= room.minMemberCount);
    UIUtil::SetButtonEnabled(button_RoomReadyExit,
                             isRecruiting && (isHost ? room.memberCount < 2 : room.remainSec() > lastCall));
}

void ChampionshipCustomRoomSceneUI::RefreshPlaying() {
    constexpr int getReady = 950069, isReady = 950107, begin = 950032, tooLate = 950067, goOn = 950033, isOver = 950045;
    const auto own = OwnMatch();
    const bool isOut = !own || (own->isMatchEnd() && own->winSeedNo != ShownCup().userInfo->seedNo);
    if (isOut) return UIUtil::SetActive(button_RoomExit, true);
    if (own->isMatchEnd()) return ShowMainButton(isOver, false);
    if (own->matchState == MatchState::Playing) return ShowMainButton(goOn, true);
    const bool isWaiting = ShownCup().userInfo->isReady;
    switch (ShownRoom().roomState) {
        case RoomState::PlayReady: return ShowMainButton(isWaiting ? isReady : getReady, !isWaiting);
        case RoomState::PlaySingle: return ShowMainButton(begin, true);
        default: return ShowMainButton(tooLate, false);
    }
}

void ChampionshipCustomRoomSceneUI::ShowMainButton(int captionID, bool isEnabled) {
    UIUtil::SetActive(button_MatchStart, true);
    UIUtil::SetButtonEnabled(button_MatchStart, isEnabled);
    UIUtil::SetText(label_MatchStart, captionID, CurrentRound());
}

void ChampionshipCustomRoomSceneUI::OnClickMatchStart() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onMatchStart(!ShownCup().userInfo->isReady);
}

void ChampionshipCustomRoomSceneUI::Clicked(const Action<>& action) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    action();
}

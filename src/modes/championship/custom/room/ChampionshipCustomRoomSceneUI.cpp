#include "modes/championship/custom/room/ChampionshipCustomRoomSceneUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "modes/championship/boxes/ChampionshipRoomResultPageUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomUI.h"
#include "modes/championship/custom/room/ChampionshipCustomUserPageUI.h"
#include "modes/championship/custom/room/ChampionshipRoomRoundPageUI.h"
#include "modes/championship/scene/OwnMatch.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/ScreenToolTip.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomRoomSceneUI)

using Championship::ChampState;
using Championship::RoomState;

namespace {
ChampionshipManager& ShownCup() { return ChampionshipManager::Inst(); }
const Championship::RoomInfo& ShownRoom() { return *ShownCup().roomInfo; }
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
    Championship::OwnMatch::TellNews();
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
    if (state == ChampState::Wait) ui_UserPage->Apply(ShownCup().memberList, ShownRoom().maxMemberCount, isNew);
    if (isRound) (isFinal ? ui_FinalPage : ui_RoundPage)->Apply(ShownCup().memberList, round, isNew);
    if (state == ChampState::Reward) ui_ResultPage->Apply(ShownRoom(), *ShownCup().userInfo);
}

void ChampionshipCustomRoomSceneUI::RefreshMenuButtons() {
    const bool isIn = ShownCup().isCustomJoin(), hasBegun = isIn && !ShownRoom().isWaiting();
    UIUtil::SetButtonEnabled(button_Lineup, isIn);
    UIUtil::SetButtonEnabled(button_Schedule, hasBegun);
    UIUtil::SetButtonEnabled(button_Reward, hasBegun);
    UIUtil::SetActive(button_CheatTool, false);  // developers open it
}

void ChampionshipCustomRoomSceneUI::RefreshGameButtons() {
    const RoomState state = ShownRoom().roomState;
    for (auto& button : {button_ForceStart, button_RoomReadyExit, button_MatchStart, button_RoomExit})
        UIUtil::SetActive(button, false);
    if (ShownRoom().isWaiting()) RefreshWaiting();
    if (ShownRoom().isPlaying()) RefreshPlaying();
    if (state == RoomState::Reward) ShowMainButton(Texts::howDidItEnd, true);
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
    const bool mayLeave = isRecruiting && (isHost ? room.memberCount < 2 : room.remainSec() > lastCall);
    UIUtil::SetButtonEnabled(button_RoomReadyExit, mayLeave);
    tip_Leave->SetEnabled(!mayLeave);
    tip_Leave->stringTID = isHost ? Texts::hostStaysWithGuests : Texts::cupBeginsTooSoon;
}

void ChampionshipCustomRoomSceneUI::RefreshPlaying() {
    if (Championship::OwnMatch::IsOut()) return UIUtil::SetActive(button_RoomExit, true);
    const auto caption = Championship::OwnMatch::CaptionNow();
    ShowMainButton(caption.stringID, caption.isEnabled);
}

void ChampionshipCustomRoomSceneUI::ShowMainButton(int captionID, bool isEnabled) {
    UIUtil::SetActive(button_MatchStart, true);
    UIUtil::SetButtonEnabled(button_MatchStart, isEnabled);
    UIUtil::SetText(label_MatchStart, captionID,
                    Championship::Utility::GetRoundMatchName(ShownRoom().roundOf, ShownRoom().isDivision()));
}

void ChampionshipCustomRoomSceneUI::Clicked(const Action<>& action) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    action();
}

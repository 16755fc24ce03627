#include "modes/today/pick/lobby/Today1PickLobbySceneItemUI.h"

#include "cardviews/card/PlayerCard.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/pick/PickTexts.h"
#include "modes/today/pick/players/Today1PickPlayerDetailUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/OnePick.h"
#include "ui/UIUtil.h"

COMPONENT(Today1PickLobbySceneItemUI)

using enum Today1PickState;
using Today::LiveMatchStatus;

namespace {
const Today::StateData& TodayState() { return DataCenter::Inst::todayMgr->state; }

// What a day says about itself; nothing while it is still to come.
int PickStateText(Today1PickState state) {
    switch (state) {
        case Rest: return Texts::restDay;
        case Past_Unselect: return Texts::noPick;
        case Current_Early_Unselect: return Texts::picksOpenSoon;
        case Current_Timely_Unselect: return Texts::yourPickOpen;
        case Past_Select:
        case Current_Timely_Select:
        case Current_Timeout_Select: return Texts::yourPickMade;
        case Current_Timeout_Unselect: return Texts::tooLate;
        case Future_Unselect: break;
    }
    return 0;
}
}  // namespace

void Today1PickLobbySceneItemUI::Init() {
    uiCard->onLongPress.Set([](const Shared<PlayerBase>& card) { Today1PickPlayerDetailUI::Open(card->playerTID()); });
}

Today1PickState Today1PickLobbySceneItemUI::StateOf(const Today::PickPlayerData& choice) {
    const auto& today = TodayState();
    const bool isPicked = choice.cardTID > 0;
    if (!choice.isMatchProgress) return Rest;
    if (!today.IsToday(choice.pickDate)) {
        if (choice.pickDate > today.serverTime) return Future_Unselect;
        return isPicked ? Past_Select : Past_Unselect;
    }
    switch (today.currState) {
        case LiveMatchStatus::Predictable: return isPicked ? Current_Timely_Select : Current_Timely_Unselect;
        case LiveMatchStatus::MatchProgress: return isPicked ? Current_Timeout_Select : Current_Timeout_Unselect;
        default: return Current_Early_Unselect;
    }
}

void Today1PickLobbySceneItemUI::Apply(const Today::PickPlayerData& choice) {
    const auto state = StateOf(choice);
    const bool isToday = TodayState().IsToday(choice.pickDate);
    UIUtil::SetText(txt_date, NameOf(Today::ConvertDayofWeek(choice.pickDate.dayOfWeek())));
    UIUtil::SetText(txt_day, "{0}", choice.pickDate.day());
    UIUtil::SetActive(go_Today, isToday);
    UIUtil::SetActive(go_Rest, state == Rest);
    UIUtil::SetActive(go_Last, state == Past_Unselect || state == Current_Timeout_Unselect);
    UIUtil::SetActive(go_TodaySelectWait, state == Current_Early_Unselect);
    UIUtil::SetActive(go_TodayEnableSelect, state == Current_Timely_Unselect);
    UIUtil::SetActive(go_InActive, state == Future_Unselect);
    UIUtil::SetActive(button_Select, state == Current_Timely_Unselect || state == Current_Timely_Select);
    UIUtil::SetButtonName(button_Select, state == Current_Timely_Select ? Texts::changePick : Texts::pick);

    const int text = PickStateText(state);
    UIUtil::SetActive(txt_state, text > 0);
    UIUtil::SetText(txt_state, text);
    ShowPick(choice);
}

// His points come once the day is settled.
void Today1PickLobbySceneItemUI::ShowPick(const Today::PickPlayerData& choice) {
    const auto& today = TodayState();
    const bool isYesterday = choice.pickDate.date() == today.serverTime.date() - TimeSpan::FromDays(1);
    const bool isCounted =
        StateOf(choice) == Past_Select && !(isYesterday && today.currState == LiveMatchStatus::Settlement);
    UIUtil::SetActive(cardRoot, choice.cardTID > 0);
    if (choice.cardTID > 0) uiCard->SetPlayer(choice.cardTID);
    UIUtil::SetActive(txt_point, isCounted);
    if (!isCounted) return;
    Today::Pick::SetGain(txt_point, choice.point);
    UIUtil::SetActive(txt_state, false);
}

void Today1PickLobbySceneItemUI::OnClickSelect() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onOpenSelectUI();
}

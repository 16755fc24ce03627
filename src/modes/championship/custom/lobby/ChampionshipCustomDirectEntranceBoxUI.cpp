#include "modes/championship/custom/lobby/ChampionshipCustomDirectEntranceBoxUI.h"

#include "modes/championship/custom/lobby/ChampionshipCustomEnterBoxUI.h"
#include "modes/championship/custom/lobby/Pin.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Selectable.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomDirectEntranceBoxUI)
POPUP(ChampionshipCustomDirectEntranceBoxUI, 124, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomDirectEntranceBoxUI"))

void ChampionshipCustomDirectEntranceBoxUI::Open() {
    auto box = MainUI::Open<ChampionshipCustomDirectEntranceBoxUI>(UI::ChampionshipCustomDirectEntranceBoxUI);
    if (!box) return;
    box->inputField_RoomNumber->SetText("");
    box->OnChangeRoomNumber("");
    box->inputField_RoomNumber->Focus();
}

void ChampionshipCustomDirectEntranceBoxUI::OnChangeRoomNumber(std::string typed) {
    Championship::KeepDigits(*inputField_RoomNumber, typed);
    UIUtil::SetButtonEnabled(button_Entry, Championship::ReadNumber(inputField_RoomNumber->GetText()) > 0);
}

void ChampionshipCustomDirectEntranceBoxUI::OnClickEntry() {
    const int roomID = Championship::ReadNumber(inputField_RoomNumber->GetText());
    if (roomID < 1) return;  // the Enter key
    AppSound::PlayUISound(UIEffectSound::Ok);
    OnClickClose();
    ChampionshipCustomEnterBoxUI::Open(roomID);
}

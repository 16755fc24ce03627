#include "modes/championship/custom/lobby/ChampionshipCustomRoomPasswordInputBoxUI.h"

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "modes/championship/custom/lobby/Pin.h"
#include "net/Request.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomRoomPasswordInputBoxUI)
POPUP(ChampionshipCustomRoomPasswordInputBoxUI, 125, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomRoomPasswordInputBoxUI"))

void ChampionshipCustomRoomPasswordInputBoxUI::Open(int roomID, Action<int> onComplete) {
    auto box = MainUI::Open<ChampionshipCustomRoomPasswordInputBoxUI>(UI::ChampionshipCustomRoomPasswordInputBoxUI);
    if (!box) return;
    box->roomID = roomID;
    box->onComplete = std::move(onComplete);
    box->inputField_Password->SetText("");
    box->OnPasswordChanged("");
    box->inputField_Password->Focus();
}

void ChampionshipCustomRoomPasswordInputBoxUI::Init() {
    UIUtil::SetText(text_Rule, Texts::digits, ChampionshipDefineTBL::GetData(ChampionshipDefineData::RoomPinLimit));
}

void ChampionshipCustomRoomPasswordInputBoxUI::OnPasswordChanged(std::string typed) {
    Championship::KeepDigits(*inputField_Password, typed);
    UIUtil::SetButtonEnabled(button_Entry, !inputField_Password->GetText().empty());
}

// He types it anew if it was wrong.
void ChampionshipCustomRoomPasswordInputBoxUI::OnClickEntry() {
    const std::string typed = inputField_Password->GetText();
    if (typed.empty()) return;
    inputField_Password->SetText("");
    Net::Ask<Net::A_CHAMP_PASSWORD_CHECK>(this, Net::R_CHAMP_PASSWORD_CHECK{roomID, Championship::ReadNumber(typed)},
                                          [this](auto& right) {
                                              OnClickClose();
                                              onComplete.Take()(right.password);
                                          });
}

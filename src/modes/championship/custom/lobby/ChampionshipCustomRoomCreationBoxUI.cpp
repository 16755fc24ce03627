#include "modes/championship/custom/lobby/ChampionshipCustomRoomCreationBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "facts/championship/RoomNameRules.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "modes/championship/custom/lobby/EntryTeam.h"
#include "modes/championship/custom/lobby/Pin.h"
#include "presentation/sound/AppSound.h"
#include "protocol/championship/Rooms.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "texts/Profile.h"
#include "texts/UIString.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/pictures/CardImages.h"

OTHER_POPUPS(ChampionshipLineupSettingBoxUI)

COMPONENT(ChampionshipCustomRoomCreationBoxUI)
POPUP(ChampionshipCustomRoomCreationBoxUI, 123, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomRoomCreationBoxUI"))

using enum ChampionshipDefineData;
using Manage::Utility::GetString;
using Manage::Utility::GetStringFormat;
using Kind = ChampionshipCustomRoomTypeSelectorUI::ScrollKind;

namespace {
Ref<ChampionshipCustomRoomCreationBoxUI> MakeCreationBox(bool isShown) {
    return MainUI::Open<ChampionshipCustomRoomCreationBoxUI>(UI::ChampionshipCustomRoomCreationBoxUI, isShown);
}

bool Refuse(const std::string& why) {
    MessageBoxUI::Open(MsgType::Ok, why);
    return false;
}

// A Hangul syllable counts twice, so both lengths are told.
std::string NameLengths(int textID) {
    const int shortest = ChampionshipDefineTBL::GetData(RoomNameCountMin),
              longest = ChampionshipDefineTBL::GetData(RoomNameCountMax);
    return GetStringFormat(textID, shortest / 2, longest / 2, shortest, longest);
}

bool IsName(const std::string& name) {
    using enum Championship::NameFault;
    switch (Championship::FaultOfRoomName(name)) {
        case None: return true;
        case IsMissing: return Refuse(GetString(Texts::giveCupAName));
        case HasWrongLength: return Refuse(NameLengths(Texts::nameHasWrongLength));
        case HasWrongLetters: return Refuse(GetString(Texts::nameHasWrongLetters));
        case IsRude: return Refuse(GetString(Texts::nameHoldsRudeWord));
    }
    return false;
}

bool CanPay(const ChampionshipCostOptionData& cost) {
    if (UserInfo::Inst().accountMoney.GetValue(cost.guestCostType) >= cost.guestCost) return true;
    return Refuse(GetStringFormat(Texts::notEnoughOf, Manage::Utility::GetMoneyString(cost.guestCostType)));
}
}  // namespace

void ChampionshipCustomRoomCreationBoxUI::Open() {
    if (auto box = MakeCreationBox(true)) box->Apply();
}
void ChampionshipCustomRoomCreationBoxUI::Prepare() { MakeCreationBox(false); }

void ChampionshipCustomRoomCreationBoxUI::Init() {
    UIUtil::SetText(text_NameRule, NameLengths(Texts::ruleForNames));
    UIUtil::SetText(text_PinRule, Texts::ruleForPins, ChampionshipDefineTBL::GetData(RoomPinLimit));
    selectorUI->onChanged = Bind(this, &ChampionshipCustomRoomCreationBoxUI::ShowCost);
}

void ChampionshipCustomRoomCreationBoxUI::Apply() {
    inputField_Title->SetText("");
    inputField_Password->SetText("");
    selectorUI->Apply(ChampionshipCustomRoomTypeSelectorUI::DefaultOptions());
    ShowCost();
}

void ChampionshipCustomRoomCreationBoxUI::ShowCost() {
    auto cost = ChampionshipCostOptionTBL::GetData(selectorUI->Chosen(Kind::Cost));
    UIUtil::SetActive(group_CostOfButton, cost && cost->guestCost);
    UIUtil::SetActive(text_Shares, cost && cost->guestCost);
    if (!cost) return;
    const auto [winner, second] = Championship::Utility::SharesOfFees(cost->TID);
    UIUtil::SetText(text_Shares, Texts::sharesOfAllFees, winner, second);
    UIUtil::SetText(text_Cost, Manage::Utility::GetNumberString(cost->guestCost));
    Manage::Utility::SetMoneyIcon(image_CostIcon, cost->guestCostType);
}

void ChampionshipCustomRoomCreationBoxUI::OnPasswordChanged(std::string typed) {
    Championship::KeepDigits(*inputField_Password, typed);
}

bool ChampionshipCustomRoomCreationBoxUI::ReadWishes() {
    roomSetInfo = {.roomName = inputField_Title->GetText(),
                   .playerTypeTID = selectorUI->Chosen(Kind::PlayerType),
                   .inningOptionTID = selectorUI->Chosen(Kind::Inning),
                   .entryOptionTID = selectorUI->Chosen(Kind::Entry),
                   .costOptionTID = selectorUI->Chosen(Kind::Cost)};
    auto players = ChampionshipPlayerTypeOptionTBL::GetData(roomSetInfo.playerTypeTID);
    auto cost = ChampionshipCostOptionTBL::GetData(roomSetInfo.costOptionTID);
    if (!players || !cost) return false;
    if (Championship::LacksClub(players->rosterType)) return Refuse(GetString(Texts::openingCupNeedsClub));
    if (!IsName(roomSetInfo.roomName)) return false;
    const std::string& pin = inputField_Password->GetText();
    if (!pin.empty() && !Championship::ReadPin(pin, roomSetInfo.password))
        return Refuse(GetStringFormat(Texts::pinHasWrongDigits, ChampionshipDefineTBL::GetData(RoomPinLimit)));
    return CanPay(*cost);
}

void ChampionshipCustomRoomCreationBoxUI::OnClickCreate() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!ReadWishes()) return;
    Championship::ChooseTeam(*ChampionshipPlayerTypeOptionTBL::GetData(roomSetInfo.playerTypeTID), {},
                             Bind(this, &ChampionshipCustomRoomCreationBoxUI::OnTeamChosen));
}

std::string ChampionshipCustomRoomCreationBoxUI::AskAgain() const {
    auto inning = ChampionshipInningOptionTBL::GetData(roomSetInfo.inningOptionTID);
    auto entry = ChampionshipEntryOptionTBL::GetData(roomSetInfo.entryOptionTID);
    auto cost = ChampionshipCostOptionTBL::GetData(roomSetInfo.costOptionTID);
    auto players = ChampionshipPlayerTypeOptionTBL::GetData(roomSetInfo.playerTypeTID);
    const std::string size = GetStringFormat(Texts::upTo, entry->entryMax), length = GetString(inning->inningStringID),
                      teams = GetString(players->nameStringID),
                      price = cost->guestCost ? Manage::Utility::GetMoneyValue(cost->guestCostType, cost->guestCost)
                                              : GetString(Texts::freeEntry);
    if (!roomSetInfo.password)
        return GetStringFormat(Texts::askToOpenCup, roomSetInfo.roomName, -1, length, size, price, 0, 0, teams);
    return GetStringFormat(Texts::askToOpenCupWithPin, roomSetInfo.roomName, -1, length, size, price, 0, 0,
                           inputField_Password->GetText(), teams);
}

void ChampionshipCustomRoomCreationBoxUI::OnTeamChosen(int teamTID, Shared<Roster> roster) {
    MessageBoxUI::Ask(AskAgain(), Bind(this, [this, teamTID, roster] {
                          Net::GProtocol::OnSend_R_CHAMP_CREATE(roomSetInfo, teamTID, roster);
                      }));
}

// The team that he sets up for it lies over it.
bool ChampionshipCustomRoomCreationBoxUI::Shuts() {
    if (MainUI::IsActiveUI(UI::ChampionshipLineupSettingBoxUI)) return false;
    OnClickClose();
    return true;
}

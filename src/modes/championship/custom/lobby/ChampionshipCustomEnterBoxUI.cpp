#include "modes/championship/custom/lobby/ChampionshipCustomEnterBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/ChampionshipUtility.h"
#include "match/scene/GamePlayScene.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomPasswordInputBoxUI.h"
#include "modes/championship/custom/lobby/EntryTeam.h"
#include "modes/championship/custom/room/ChampionshipCustomMemberItemUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomInfoUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomRewardUI.h"
#include "modes/championship/team/ChampionshipLineupBoxUI.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/championship/Rooms.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Answers.h"
#include "texts/ChampionshipRooms.h"
#include "texts/MatchScene.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/pictures/CardImages.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ChampionshipCustomEnterBoxUI)
POPUP(ChampionshipCustomEnterBoxUI, 134, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomEnterBoxUI"))

// The text that says why nobody can join it; 0 when he can.
static int WhyClosed(const Championship::RoomInfo& room) {
    if (room.roomState == Championship::RoomState::StartWait) return Texts::cupStartsInAMoment;
    if (room.roomState != Championship::RoomState::Recruit) return Texts::cupIsBeingPlayed;
    return room.memberCount < room.maxMemberCount ? 0 : Texts::cupIsFull;
}

RECEIVE(A_CHAMP_JOININFO) {
    constexpr int notFound = 60002;
    const auto result = Net::Answer(packet);
    if (result.server() != notFound) return DataGlobalProtocol::OrShowFailure(result);
    MessageBoxUI::Open(MsgType::Ok, Texts::cupIsGone);
    return result;
}

void ChampionshipCustomEnterBoxUI::Open(int roomID) {
    Net::Ask<Net::A_CHAMP_JOININFO>(Net::R_CHAMP_JOININFO{roomID}, [](auto& told) {
        auto room = MakeShared<Championship::RoomInfo>(Net::GProtocol::ToRoom(told.room));
        const auto& invited = *ChampionshipManager::Inst().invitedRoom;  // who was invited knows the PIN
        if (!room->password && room->roomID == invited.roomID) room->password = invited.password;
        Open(room, Net::GProtocol::ToMembers(told));
    });
}

void ChampionshipCustomEnterBoxUI::Open(Shared<Championship::RoomInfo> room, const Championship::UserList& members) {
    auto box = MainUI::Open<ChampionshipCustomEnterBoxUI>(UI::ChampionshipCustomEnterBoxUI);
    if (!box) return;
    box->roomInfo = std::move(room);
    box->Apply(members);
}

void ChampionshipCustomEnterBoxUI::Apply(const Championship::UserList& members) {
    ui_Frame->SetTitle(Manage::Utility::GetStringFormat(Texts::numberAndCup, roomInfo->roomID, roomInfo->roomName));
    ui_RoomInfo->Apply(roomInfo);
    ui_RoomReward->Apply(*roomInfo);
    constexpr int secondsOfMinute = 60;
    UIUtil::SetText(text_HowLong, Texts::howLongCustomCupTakes, roomInfo->totalRoundNo,
                    Manage::Utility::GetStringMinuteToHour(roomInfo->roundTime / secondsOfMinute));
    ApplyEntry();
    ApplyPrizes();
    ApplyMembers(members);
    tabs[0]->SetOn(true);
    OnTabChange(true);
}

// What joining costs, or why he can only look on.
void ChampionshipCustomEnterBoxUI::ApplyEntry() {
    const int closed = WhyClosed(*roomInfo);
    const int64_t owned = UserInfo::Inst().accountMoney.GetValue(roomInfo->joinFeeType);
    const bool canPay = owned >= roomInfo->joinFee;
    UIUtil::SetButtonEnabled(button_Join, !closed && canPay);
    UIUtil::SetActive(text_Closed, closed || !canPay);
    if (closed)
        UIUtil::SetText(text_Closed, closed);
    else
        UIUtil::SetText(text_Closed, Texts::feeAndWhatYouHave,
                        Manage::Utility::GetMoneyValue(roomInfo->joinFeeType, roomInfo->joinFee), owned);
    UIUtil::SetActive(go_Fee, !closed && canPay && roomInfo->joinFee > 0);
    UIUtil::SetText(label_FeeValue, Manage::Utility::GetNumberString(roomInfo->joinFee));
    Manage::Utility::SetMoneyIcon(sprite_FeeType, roomInfo->joinFeeType);
}

// What there is to win once all places are taken.
void ChampionshipCustomEnterBoxUI::ApplyPrizes() {
    constexpr int whole = 100;
    UIUtil::SetActive(text_Prizes, roomInfo->joinFee > 0);
    if (roomInfo->joinFee < 1) return;
    const int64_t pot = int64_t(roomInfo->joinFee) * roomInfo->maxMemberCount;
    const auto [winner, second] = Championship::Utility::SharesOfFees(roomInfo->costData->TID);
    auto prize = [&](int percent) {
        return Manage::Utility::GetMoneyValue(roomInfo->joinFeeType, pot * percent / whole);
    };
    UIUtil::SetText(text_Prizes, Texts::prizesOfFullCup, roomInfo->maxMemberCount, prize(winner), prize(second));
}

// Two side by side; the last place may be empty.
void ChampionshipCustomEnterBoxUI::ApplyMembers(const Championship::UserList& members) {
    unit_MemberScroll->RemoveAll();
    for (int i = 0; i < (members.Count() + 1) / 2 * 2; ++i) {
        auto item = unit_MemberScroll->AddItem<ChampionshipCustomMemberItemUI>();
        item->Apply(members.Get(i));
        item->onDetailUser = [room = roomInfo](int accountID) { ChampionshipLineupBoxUI::OpenFor(accountID, room); };
    }
    unit_MemberScroll->ResetPosition();
}

void ChampionshipCustomEnterBoxUI::OnTabChange(bool isOn) {
    if (!isOn) return;  // the other one tells
    for (size_t i = 0; i < tabs.size(); ++i) UIUtil::SetActive(pages[i], tabs[i]->isOn());
}

// A friend may have invited him in the middle of a match.
void ChampionshipCustomEnterBoxUI::OnClickJoin() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    const auto match = AppScene::scene<GamePlayScene>();
    const std::string cost = match ? match->CostOfLeaving() : "";
    if (cost.empty()) return Join();
    MessageBoxUI::Ask(cost, Bind(this, &ChampionshipCustomEnterBoxUI::Join), AppString::GetString(Texts::leaveMatch));
}

void ChampionshipCustomEnterBoxUI::Join() {
    if (Championship::LacksClub(roomInfo->useRoster))
        return void(MessageBoxUI::Open(MsgType::Ok, Texts::joiningCupNeedsClub));
    if (roomInfo->password > 0 || !roomInfo->isSecret) return OnOpenLineupSetting(roomInfo->password);
    ChampionshipCustomRoomPasswordInputBoxUI::Open(roomInfo->roomID,
                                                   Bind(this, &ChampionshipCustomEnterBoxUI::OnOpenLineupSetting));
}

void ChampionshipCustomEnterBoxUI::OnOpenLineupSetting(int pin) {
    Championship::ChooseTeam(*roomInfo->rosterData, roomInfo,
                             [roomID = roomInfo->roomID, pin](int teamTID, const Shared<Roster>& roster) {
                                 Net::GProtocol::OnSend_R_CHAMP_JOIN(roomID, pin, teamTID, roster);
                             });
}

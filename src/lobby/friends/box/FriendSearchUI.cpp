#include "lobby/friends/box/FriendSearchUI.h"

#include "account/UserInfo.h"
#include "cards/rules/NameRules.h"
#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "lobby/friends/entries/FriendSearchItemUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/friends/Friends.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(FriendSearchUI)

namespace {
// The text that says why nobody is looked for by that name; 0 when it will do.
int FaultOfSearch(const std::string& name) {
    constexpr int ownName = 991064, strangeLetters = 991084, wrongLength = 991083;
    constexpr int shortest = 4, longest = 16;
    if (name == UserInfo::Inst().accountName()) return ownName;
    if (Manage::Utility::IsCheckSpecialText(name)) return strangeLetters;
    return Manage::Utility::IsCheckTextLength(name, shortest, longest) ? wrongLength : 0;
}
}  // namespace

void FriendSearchUI::Init() {
    input_Search->onChange.Add(Bind(this, [this](const std::string&) { ApplySearchButton(); }));
    input_Search->onSubmit.Add(Bind(this, [this](const std::string&) {
        if (button_Search->Interactable()) OnClickSearch();
    }));
}

void FriendSearchUI::Apply(const Shared<FriendBox::SetInfo>& info) {
    FriendTabUI::Apply(info);
    input_Search->SetText("");
    Refresh();
}

void FriendSearchUI::Refresh() {
    constexpr int recommended = 991029, found = 843002;
    auto& friends = FriendsManager::Inst();
    auto players = friends.GetRecommandList(FriendDefineTBL::GetData(FriendDefineData::RecomMax));
    UIUtil::SetText(text_Heading, friends.isSearch ? found : recommended);
    BeginList(players.empty());
    for (auto& player : players) {
        auto row = unit_Scroll->AddItem<FriendSearchItemUI>();
        row->onAction = OnRequest;
        row->onDetailBox = OnDetailBox;
        row->Apply(player);
    }
    ApplySearchButton();
}

void FriendSearchUI::ApplySearchButton() { UIUtil::SetButtonEnabled(button_Search, !input_Search->GetText().empty()); }

void FriendSearchUI::OnFrame() {
    constexpr int showOthers = 991031, inSeconds = 991032;
    bool isLocked = setInfo && !setInfo->timer.isExpire();
    if (!isLocked && !isRefresh) return;
    isRefresh = isLocked;
    UIUtil::SetText(text_Refresh, isLocked ? inSeconds : showOthers, setInfo->timer.seconds() + 1);
    UIUtil::SetButtonEnabled(button_Refresh, !isLocked);
}

void FriendSearchUI::OnRequest(int accountID) {
    constexpr int title = 991052, question = 991053;
    auto* player = FriendsManager::Inst().searchList.Find(accountID);
    if (!player) player = FriendsManager::Inst().recommendList.Find(accountID);
    if (!player) return;
    Confirm(title, Manage::Utility::GetStringFormat(question, player->accountName()),
            [accountID, division = player->division] {
                Net::GProtocol::OnSend_R_FRIEND_REQUEST_SEND(accountID, division);
            });
}

void FriendSearchUI::OnClickRefresh() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!setInfo->timer.isExpire()) return;
    unit_Scroll->ResetPosition();
    FriendsManager::Inst().isSearch = false;
    setInfo->timer.Active(FriendDefineTBL::GetData(FriendDefineData::RecomRefreshDelay));
    Refresh();
}

void FriendSearchUI::OnClickSearch() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (int fault = FaultOfSearch(input_Search->GetText())) {
        MessageBoxUI::Open(MsgType::Ok, fault);
        return;
    }
    unit_Scroll->ResetPosition();
    Net::GProtocol::OnSend_R_FRIEND_SEARCH(input_Search->GetText());
}

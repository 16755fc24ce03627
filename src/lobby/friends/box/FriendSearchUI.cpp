#include "lobby/friends/box/FriendSearchUI.h"

#include "account/UserInfo.h"
#include "cards/rules/NameRules.h"
#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "foundation/AppString.h"
#include "foundation/config/AppConfig.h"
#include "lobby/friends/entries/FriendSearchItemUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/friends/Friends.h"
#include "runtime/driver/App.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/socket/OwnAddress.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(FriendSearchUI)

namespace {
int Shown() { return FriendDefineTBL::GetData(FriendDefineData::RecomMax); }

// The text that says why nobody is looked for by that name; 0 when it will do.
int FaultOfSearch(const std::string& name) {
    constexpr int shortest = 4, longest = 16;
    if (name == UserInfo::Inst().accountName()) return Texts::yourOwnName;
    if (Manage::Utility::IsCheckSpecialText(name)) return Texts::nameLettersOfFriends;
    return Manage::Utility::IsCheckTextLength(name, shortest, longest) ? Texts::nameLengthOfFriends : 0;
}

// Where this game can be reached, and how a friend comes here.
std::string HowToMeet() {
    using Manage::Utility::GetString, Manage::Utility::GetStringFormat;
    const Options& options = App::options();
    if (!options.join.empty()) return GetString(Texts::youPlayAtFriends);
    const bool isOpen = !options.listen.empty();
    const std::string address = isOpen ? options.listen : OwnAddress();
    if (address.empty()) return GetString(Texts::notInNetwork);
    return GetStringFormat(isOpen ? Texts::friendsCanJoinAt : Texts::howFriendsJoin, address, AppConfig::dataPath());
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
    auto& friends = FriendsManager::Inst();
    auto players = friends.GetRecommendList(Shown());
    UIUtil::SetText(text_Heading, friends.isSearch ? Texts::foundByName : Texts::playersYouMayLike);
    if (friends.isSearch && !players.empty()) found = players.front();
    const bool isHeAsked = friends.isSearch && friends.reqSendList.Find(found.accountID());
    UIUtil::SetText(text_Empty, isHeAsked ? Texts::requestIsWithHim : Texts::nobodyFound, found.accountName());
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
    bool isLocked = setInfo && !setInfo->timer.isExpire();
    if (!isLocked && !isRefresh) return;
    isRefresh = isLocked;
    UIUtil::SetText(text_Refresh, isLocked ? Texts::othersInSeconds : Texts::showOthers, setInfo->timer.seconds() + 1);
    UIUtil::SetButtonEnabled(button_Refresh, !isLocked);
}

void FriendSearchUI::OnRequest(int accountID) {
    auto* player = FriendsManager::Inst().searchList.Find(accountID);
    if (!player) player = FriendsManager::Inst().recommendList.Find(accountID);
    if (!player) return;
    Confirm(Texts::addFriend, Manage::Utility::GetStringFormat(Texts::askToAddFriend, player->accountName()),
            [accountID, division = player->division] {
                Net::GProtocol::OnSend_R_FRIEND_REQUEST_SEND(accountID, division);
            });
}

void FriendSearchUI::OnClickRefresh() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!setInfo->timer.isExpire()) return;
    unit_Scroll->ResetPosition();
    FriendsManager::Inst().isSearch = false;
    FriendsManager::Inst().RecommendOthers(Shown());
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
    found = {};
    Net::GProtocol::OnSend_R_FRIEND_SEARCH(input_Search->GetText());
}

void FriendSearchUI::OnClickNetwork() {
    AppSound::PlayUISound(UIEffectSound::Select);
    MessageBoxUI::Open(
        {.msgType = MsgType::Ok, .msg = HowToMeet(), .title = AppString::GetString(Texts::friendsOverNetwork)});
}

#include "lobby/friends/box/FriendBoxUI.h"

#include "facts/friends/FriendsManager.h"
#include "lobby/friends/box/FriendRequestUI.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/friends/Friends.h"
#include "protocol/packets/InvitationPackets.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/Friends.h"
#include "ui/MainUI.h"
#include "ui/app/AppMove.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(FriendBoxUI)
POPUP(FriendBoxUI, 74, Popup::Page, 920, UIResc(3000))

namespace {
using FriendBox::MainTab, FriendBox::ReqSubTab;
using InviteType = FriendInviteBoxUI::InviteType;

Ref<FriendBoxUI> TheBox() { return MainUI::GetUI<FriendBoxUI>(UI::FriendBoxUI); }

const bool friendMoves = AppMove::AddPopup(UI::FriendBoxUI, [](int tab, int subTab) {
    FriendBoxUI::Open({.curMainTab = MainTab(tab), .curReqTab = ReqSubTab(subTab)});
});

void ShowWhoAsked() {
    auto type = InviteType(FriendsManager::Inst().popupType);
    type == InviteType::None ? FriendBoxUI::Active() : FriendInviteBoxUI::Active(type);
    HomeMenuBoxUI::Close();
}

bool ListenForFriends() {
    using namespace Net;
    auto after = [](uint16_t answer, void (*show)()) {
        DataGlobalProtocol::Received(answer).Add([show](const Net::Result& result) {
            if (result.isOK()) show();
        });
    };
    // A match comes first.
    for (auto news :
         {A_QUICKMATCH_EXERCISE_ANSWER::id, E_QUICKMATCH_EXERCISE_ANSWER::id, E_QUICKMATCH_EXERCISE_INVITE_DENY::id})
        DataGlobalProtocol::Received(news).Add([](const Net::Result&) { FriendBoxUI::Close(); });
    DataGlobalProtocol::Received(A_QUICKMATCH_EXERCISE_INVITE::id).Add([](const Net::Result& result) {
        if (!result.isOK()) FriendBoxUI::Close();
    });
    after(A_FRIEND_INFO::id, ShowWhoAsked);
    for (auto answer :
         {A_FRIEND_LIST::id, A_FRIEND_SEARCH::id, A_FRIEND_REQUEST_RECV_LIST::id, A_FRIEND_REQUEST_SEND_LIST::id,
          A_FRIEND_REQUEST_RECV_CONFIRM::id, A_FRIEND_REQUEST_RECV_DENY::id, A_FRIEND_REQUEST_SEND::id,
          A_FRIEND_REQUEST_SEND_CANCEL::id, A_FRIEND_GIFT_RECV_REWARD::id, A_FRIEND_REMOVE::id})
        after(answer, FriendBoxUI::Refresh);
    after(A_FRIEND_LIST::id, [] { FriendInviteBoxUI::Active(FriendInviteBoxUI::openType()); });
    return true;
}
const bool friendListens = ListenForFriends();
const bool followsRequests = FollowAlways(FriendBoxUI::OnNews, Notification::Instance::changed);
}  // namespace

void FriendBoxUI::Open(const FriendBox::SetInfo& info) {
    auto box = MainUI::Open<FriendBoxUI>(UI::FriendBoxUI, false);
    if (!box) return;
    box->setInfo = MakeShared<FriendBox::SetInfo>(info);
    Net::GProtocol::OnSend_R_FRIEND_INFO(+InviteType::None);
}

void FriendBoxUI::Active() {
    auto box = TheBox();
    if (!box) return;
    box->SetActive(true);
    box->object().SetLast();
    box->tabFrameUI->SelectTab(+box->setInfo->curMainTab, +box->setInfo->curReqTab);
}

void FriendBoxUI::Refresh() {
    auto box = TheBox();
    if (!box || !box->isActive()) return;
    for (auto& page : box->tabUIs)
        if (page->isActive()) page->Refresh();
    box->tabFrameUI->Refresh();
}

void FriendBoxUI::OnNews() {
    if (auto box = TheBox(); box && box->isActive()) box->friendRequestUI->OnNews();
}

void FriendBoxUI::Close() {
    if (auto box = TheBox(); box && box->isActive()) box->ClosePopup();
}

void FriendBoxUI::Init() {
    using enum Notification::Type;
    for (auto& page : tabUIs) page->Init();
    Action<int> onMain = Bind(this, &FriendBoxUI::OnSelectMainTab),
                onSub = Bind(this, &FriendBoxUI::OnSelectRequestTab);
    auto tab = [](auto which, int title, const Action<int>& onClick, std::vector<Notification::Type> news = {}) {
        return TabFrameUI::SubTabUI{
            .titleStringTID = title, .index = +which, .notiTypes = news, .onClickIndex = onClick};
    };
    tabFrameUI->Init();
    tabFrameUI->SetTab(+MainTab::Friend, tab(MainTab::Friend, Texts::friends, onMain, {FriendReward}));
    tabFrameUI->SetTab(+MainTab::Request, tab(MainTab::Request, Texts::requests, onMain, {FriendRequestRecv}));
    tabFrameUI->SetTab(+MainTab::Request, +ReqSubTab::Recv,
                       tab(ReqSubTab::Recv, Texts::received, onSub, {FriendRequestRecv}));
    tabFrameUI->SetTab(+MainTab::Request, +ReqSubTab::Send, tab(ReqSubTab::Send, Texts::sent, onSub));
    tabFrameUI->SetTab(+MainTab::Search, tab(MainTab::Search, Texts::search, onMain));
    tabFrameUI->Apply();
}

void FriendBoxUI::OnSelectMainTab(int tab) {
    setInfo->curMainTab = MainTab(tab);
    setInfo->curReqTab = ReqSubTab(std::max(tabFrameUI->currSubTab(), 0));
    FriendsManager::Inst().isSearch = false;
    for (auto& page : tabUIs) {
        page->SetActive(page->mainTabType == setInfo->curMainTab);
        if (page->isActive()) page->Apply(setInfo);
    }
    tabFrameUI->Refresh();
}

void FriendBoxUI::OnSelectRequestTab(int subTab) {
    if (ReqSubTab(subTab) != setInfo->curReqTab) friendRequestUI->OnSelectTab(ReqSubTab(subTab));
    tabFrameUI->Refresh();
}

bool FriendBoxUI::Shuts() {
    ClosePopup();
    return true;
}

// An invitation box below has to show what was changed here.
void FriendBoxUI::ClosePopup() {
    SetActive(false);
    if (auto below = FriendInviteBoxUI::openType(); below != InviteType::None)
        Net::GProtocol::OnSend_R_FRIEND_INFO(+below);
}

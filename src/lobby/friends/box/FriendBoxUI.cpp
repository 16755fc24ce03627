#include "lobby/friends/box/FriendBoxUI.h"

#include "facts/friends/FriendsManager.h"
#include "lobby/friends/box/FriendRequestUI.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "protocol/friends/Friends.h"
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
    for (auto& page : tabUIs)
        if (page->isActive()) page->Refresh();
    tabFrameUI->Refresh();
}

void FriendBoxUI::Close() {
    if (auto box = TheBox(); box && box->isActive()) box->ClosePopup();
}

void FriendBoxUI::Init() {
    using enum Notification::Type;
    Follow(this, &FriendBoxUI::Refresh, FriendsManager::changed);
    Follow(
        this, [this] { friendRequestUI->OnNews(); }, Notification::Instance::changed);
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

// An invitation box below has to show what was changed here.
void FriendBoxUI::ClosePopup() {
    SetActive(false);
    if (auto below = FriendInviteBoxUI::openType(); below != InviteType::None)
        Net::GProtocol::OnSend_R_FRIEND_INFO(+below);
}

#include "facts/friends/FriendsManager.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "protocol/friends/Friends.h"
#include "tests/protocol/Fresh.h"

namespace {
struct LobbyFresh : Fresh<> {
    void SetUp() override {
        Fresh::SetUp();
        FriendsManager::Inst().CleanUp();
        ASSERT_TRUE(Enter());
        MainUI::SettingUI();
    }
    void TearDown() override {
        Stage::Clear();
        Fresh::TearDown();
    }
};
}  // namespace

TEST_F(LobbyFresh, FriendsAreSeenAtOnce) {
    using FriendBox::MainTab;
    using namespace Net::GProtocol;
    auto openAt = [](MainTab tab) { return [tab] { FriendBoxUI::Open({.curMainTab = tab}); }; };
    auto asker = [] { return FriendsManager::Inst().reqRecvList.at(0).accountID(); };
    const Case cases[] = {
        {"somebody is accepted", "RequestPage", openAt(MainTab::Request), FriendBoxUI::Close,
         [&] { OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(asker(), 0); }},
        {"a list comes that nobody waits for", "FriendPage", openAt(MainTab::Friend), FriendBoxUI::Close,
         [&] { store.Run("UPDATE friendship SET gifts = 7"), OnSend_R_FRIEND_LIST(false); }},
    };
    for (auto& each : cases) Check(each);
}

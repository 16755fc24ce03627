/*
 * Registers four gallery entries that show the invite box, or a single line of it, without a
 * service. ShowInviteBox puts made-up friends into the shared FriendsManager, opens the box, and
 * then raises the change signal itself, which makes the box draw them.
 */
#include "lobby/friends/invite/FriendGallery.h"

#include "facts/friends/FriendsManager.h"
#include "lobby/friends/invite/FriendInviteItemUI.h"
#include "net/Request.h"
#include "ui/gallery/ClubGallery.h"

namespace {
void MakeUpFriends() {
    using enum FriendBase::ConnectState;
    constexpr int someRoom = 7;
    auto& friends = FriendsManager::Inst().friendList;
    friends = {};
    friends.Add({{.accountInfo = {2, "DugoutDan", 12000}, .emblemTID = 3, .loginState = GamePlaying}});
    friends.Add({{.accountInfo = {3, "Marigold", 400}, .emblemTID = 2, .loginState = Connect}});
    friends.Add({{.accountInfo = {4, "NadiaF", 2600}, .emblemTID = 4, .loginState = Connect}});
    friends.Add({{.accountInfo = {5, "OldGlove", 30000}, .emblemTID = 5, .loginState = Disconnect}});
    // A room above 0 makes an invitation to a championship end in a message instead of a request,
    // so that case can be seen too.
    friends[0].champIndex = someRoom;
}

// The values are not read. The array exists so that its initializers run at start-up and register
// the entries.
const bool areInvitationsShown[] = {
    ClubGallery::Add("InviteToMatch",
                     [](auto&) { FriendGallery::ShowInviteBox(FriendInviteBoxUI::InviteType::QuickMatch); }),
    ClubGallery::Add("InviteToRoom",
                     [](auto&) { FriendGallery::ShowInviteBox(FriendInviteBoxUI::InviteType::Championship); }),
    ClubGallery::Add("InviteNobody",
                     [](auto&) {
                         FriendGallery::ShowInviteBox(FriendInviteBoxUI::InviteType::QuickMatch);
                         FriendsManager::Inst().friendList.clear();
                     }),
    ClubGallery::Add("InviteLine", [](const Ref<SceneObject>& stage) {
        UIBase::MakeUI<FriendInviteItemUI>(stage, UIResc("Friend", "FriendInviteItemUI"))
            ->SetItem({3, "Marigold"}, true);
    })};
}  // namespace

void FriendGallery::ShowInviteBox(FriendInviteBoxUI::InviteType type) {
    MakeUpFriends();
    FriendInviteBoxUI::Open(type);
    Net::ShowWaiting(false);  // no service will answer
    // This has to come after Open: the box follows the signal from its Init on, and choosing its
    // tab empties the list.
    FriendsManager::changed.Raise();
}

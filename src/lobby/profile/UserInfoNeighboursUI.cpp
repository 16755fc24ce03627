#include "lobby/profile/UserInfoNeighboursUI.h"

#include "cards/utility/LevelUtility.h"
#include "cards/utility/TextUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/friends/FriendsManager.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "lobby/profile/UserInfoGroupUI.h"
#include "lobby/profile/UserRankListItemUI.h"
#include "protocol/friends/Friends.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(UserInfoNeighboursUI)

namespace {
// The most experienced first.
FriendList<FriendBase> Ranking() {
    auto& user = UserInfo::Inst();
    auto& friends = FriendsManager::Inst();
    FriendList<FriendBase> all;
    auto add = [&](const auto& list) {
        for (const FriendBase& account : list) all.Add(account);
    };
    all.Add({.accountInfo = user.account, .emblemTID = user.emblemMgr.GetCurrentTID()});
    add(friends.friendList);
    add(friends.reqRecvList);
    add(friends.reqSendList);
    add(friends.recommendList);
    std::ranges::stable_sort(all, std::greater(), [](auto& account) { return account.accountInfo.accountExp; });
    return all;
}
}  // namespace

void UserInfoNeighboursUI::Init() { scrollRectUI->Init(); }

void UserInfoNeighboursUI::Apply() {
    constexpr int levelText = 929304;
    if (!std::exchange(isValid, true)) Net::GProtocol::OnSend_R_FRIEND_INFO(0);
    auto ranking = Ranking();
    scrollRectUI->RemoveAll();
    for (int place = 1; auto& account : ranking) {
        bool isMine = account.accountID() == UserInfo::Inst().accountID();
        if (isMine) ApplyOwn(place, int(ranking.size()));
        auto row = scrollRectUI->AddItem<UserRankListItemUI>();
        row->object().name = Format("Place{0}", place);
        row->onClickLineup = [](int accountID) { UserInfoBoxUI::Open(accountID); };
        row->Apply(place, {.gameIndex = account.accountID(),
                           .emblemTID = account.emblemTID,
                           .name = account.accountName(),
                           .nameColorState = isMine ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0,
                           .value = Manage::Utility::GetStringFormat(levelText, account.accountInfo.accountLevel()),
                           .rank = place});
        ++place;
    }
    scrollRectUI->ResetPosition();
}

void UserInfoNeighboursUI::ApplyOwn(int place, int ofAll) {
    constexpr int placeOfAll = 983001;
    auto& account = UserInfo::Inst().account;
    Row<UserLevelData> level;
    int64_t gained = Manage::Utility::GetCurrLevelExp(account.accountExp, level);
    if (level) ownUI->Apply({place - 1, level->level, account.accountName, gained, level->exp});
    UIUtil::SetText(text_Place, placeOfAll, place, ofAll);
}

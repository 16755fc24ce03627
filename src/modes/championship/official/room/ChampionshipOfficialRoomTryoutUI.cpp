#include "modes/championship/official/room/ChampionshipOfficialRoomTryoutUI.h"

#include "modes/championship/official/room/ChampionshipOfficialMemberItemUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/scroll/InfiniteScrollRect.h"

COMPONENT(ChampionshipOfficialRoomTryoutUI)

void ChampionshipOfficialRoomTryoutUI::Apply(const Championship::UserList& users) {
    isTop = false;
    toggle_My->SetOn(true);
    Refresh(users);
}

void ChampionshipOfficialRoomTryoutUI::Refresh(const Championship::UserList& users) {
    userList = users;
    UIUtil::SetActive(go_EmptyGroup, users.Count() == 0);
    unit_Scroll->ShowList<ChampionshipOfficialMemberItemUI>(users.Count(),
                                                            Bind(this, &ChampionshipOfficialRoomTryoutUI::FillRow));
    const auto own = std::ranges::find_if(users.users, [](auto& user) { return user->isUser(); });
    auto list = unit_Scroll->scrollRect()->object().Get<InfiniteScrollRect>();
    if (!isTop && own != users.users.end()) list->ShowEntry(int(own - users.users.begin()));
}

void ChampionshipOfficialRoomTryoutUI::FillRow(ChampionshipOfficialMemberItemUI& row, int index) {
    row.ApplyRank(userList.Get(index));
    row.onDetailUser = Bind(this, [this](int accountID) { onUserDetail(accountID); });
}

void ChampionshipOfficialRoomTryoutUI::OnValueChangeMy(bool isOn) {
    if (!isOn || !isTop) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    isTop = false;
    onReqMyRankList();
}

void ChampionshipOfficialRoomTryoutUI::OnValueChangeTop(bool isOn) {
    if (!isOn || isTop) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    isTop = true;
    onReqTopRankList();
}

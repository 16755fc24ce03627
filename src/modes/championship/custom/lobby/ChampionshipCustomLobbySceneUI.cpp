#include "modes/championship/custom/lobby/ChampionshipCustomLobbySceneUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomItemUI.h"
#include "modes/championship/scene/LastCup.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomLobbySceneUI)

void ChampionshipCustomLobbySceneUI::Init() {
    for (auto& row : ui_Rooms) row->onEnterRoom = Bind(this, [this](int roomID) { onEnterRoom(roomID); });
    ShowRefresh(0);
    Clear();
}

void ChampionshipCustomLobbySceneUI::Clear() {
    for (auto& row : ui_Rooms) row->Apply({});
    UIUtil::SetActive(go_EmptyGroup, false);
    UIUtil::SetActive(go_Pages, false);
}

void ChampionshipCustomLobbySceneUI::Apply() {
    const auto& list = ChampionshipManager::Inst().roomList;
    for (size_t row = 0; row < ui_Rooms.size(); ++row) ui_Rooms[row]->Apply(list.Get(int(row)));
    UIUtil::SetActive(go_EmptyGroup, list.Count() == 0);
    UIUtil::SetActive(go_Pages, true);
    UIUtil::SetText(text_LastCup, Championship::LastCup());
    const int perPage = pageItemCount();
    curPage = list.startIndex < 1 ? 0 : list.startIndex / perPage + 1;
    maxPage = std::max((list.maxCount + perPage - 1) / perPage, 1);
    UIUtil::SetText(text_Page, "{0}/{1}", curPage, maxPage);
    UIUtil::SetButtonEnabled(button_Prev, curPage > 1);
    UIUtil::SetButtonEnabled(button_Next, curPage < maxPage);
}

void ChampionshipCustomLobbySceneUI::RequestPage(int page) {
    AppSound::PlayUISound(UIEffectSound::CommonSide);
    onReqPage(pageItemCount() * (std::clamp(page, 1, maxPage) - 1) + 1, pageItemCount());
}

void ChampionshipCustomLobbySceneUI::OnClickRefresh() {
    constexpr int pause = 5;
    onReqPage(1, pageItemCount());
    refreshTimer.Active(pause);
    ShowRefresh(pause);
}

void ChampionshipCustomLobbySceneUI::OnFrame() {
    if (!shownSeconds) return;
    const int left = refreshTimer.isExpire() ? 0 : int(refreshTimer.totalSeconds()) + 1;
    if (left < shownSeconds) ShowRefresh(left);
}

void ChampionshipCustomLobbySceneUI::ShowRefresh(int secondsLeft) {
    shownSeconds = secondsLeft;
    UIUtil::SetButtonEnabled(button_Refresh, !secondsLeft);
    if (secondsLeft)
        UIUtil::SetText(text_Refresh, Texts::refreshInSeconds, secondsLeft);
    else
        UIUtil::SetText(text_Refresh, Texts::refreshCups);
}

void ChampionshipCustomLobbySceneUI::Chosen(const Action<>& action) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    action();
}

#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class ChampionshipCustomRoomItemUI;
class Text;

// Pages through the rooms that players have opened.
class ChampionshipCustomLobbySceneUI : public UIBase {
public:
    void Init() override;
    void Clear() override;  // until the first page is there
    void Apply();           // the page that the manager has
    int pageItemCount() const { return int(ui_Rooms.size()); }

    Action<int, int> onReqPage;  // the first room, counted from 1, and how many
    Action<> onCreateRoom, onSearchRoom, onInputRoomNo;
    Action<int> onEnterRoom;

protected:
    void OnFrame() override;

private:
    void RequestPage(int page);
    void ShowRefresh(int secondsLeft);
    void OnClickNextPage() { RequestPage(curPage + 1); }
    void OnClickPrevPage() { RequestPage(curPage - 1); }
    void OnClickRefresh();
    void OnClickCreate() { Chosen(onCreateRoom); }
    void OnClickSearch() { Chosen(onSearchRoom); }
    void OnClickInputRoomNo() { Chosen(onInputRoomNo); }
    static void Chosen(const Action<>& action);

    std::vector<Ref<ChampionshipCustomRoomItemUI>> ui_Rooms;
    Ref<SceneObject> go_EmptyGroup, go_Pages;
    Ref<Text> text_Page, text_Refresh, text_LastCup;
    Ref<Button> button_Prev, button_Next, button_Refresh;
    int curPage = 1, maxPage = 1;
    ExpireTimer refreshTimer;  // he can't ask all the time
    int shownSeconds = 0;

    FIELDS(UIBase, ui_Rooms, go_EmptyGroup, go_Pages, text_Page, text_Refresh, text_LastCup, button_Prev, button_Next,
           button_Refresh)
    METHODS(OnClickNextPage, OnClickPrevPage, OnClickRefresh, OnClickCreate, OnClickSearch, OnClickInputRoomNo)
};

#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipCustomRoomTypeSelectorUI;

// Looks for rooms of a kind. It stays until some were found.
class ChampionshipCustomRoomSearchBoxUI : public UIBase {
public:
    static void Open(Action<const Championship::RoomSearchInfo&> onSearch);

    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickSearch();
    void OnClickClose() { SetActive(false); }

    Ref<ChampionshipCustomRoomTypeSelectorUI> typeSelectorUI;
    Action<const Championship::RoomSearchInfo&> onSearch;

    FIELDS(UIBase, typeSelectorUI)
    METHODS(OnClickSearch, OnClickClose)
};

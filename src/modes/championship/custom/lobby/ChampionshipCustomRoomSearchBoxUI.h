#pragma once
#include "protocol/packets/ChampionshipPackets.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipCustomRoomTypeSelectorUI;

// Looks for rooms of a kind. It stays until some were found.
class ChampionshipCustomRoomSearchBoxUI : public UIBase {
public:
    static void Open(Action<Net::R_CHAMP_SEARCH> onSearch);

    void OnBackKey() override { OnClickClose(); }

private:
    void OnClickSearch();
    void OnClickClose() { SetActive(false); }

    Ref<ChampionshipCustomRoomTypeSelectorUI> typeSelectorUI;
    Action<Net::R_CHAMP_SEARCH> onSearch;

    FIELDS(UIBase, typeSelectorUI)
    METHODS(OnClickSearch, OnClickClose)
};

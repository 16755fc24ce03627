#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class PageSnap;
class PaginationParentUI;
class UnitScrollRectUI;

// The pages of the official championships. They are swiped, or turned with the buttons at their sides.
class ChampionshipOfficialLobbyListUI : public UIBase {
public:
    void Init() override;
    void Apply(const Championship::RoomList& rooms, bool isNew);
    int page() const;

    Action<int> onSelectItem;

private:
    void ShowMarks(int pages);
    void OnPageSelect(int page);
    void OnClickPrev();
    void OnClickNext();

    std::vector<int> officialIDs;  // of the pages
    Ref<UnitScrollRectUI> unit_RoomList;
    Ref<PageSnap> ui_ScrollSnap;
    Ref<PaginationParentUI> marksTemplate, unit_Pool;  // the second one is made from the first
    Ref<SceneObject> go_Marks;
    Ref<Button> button_Prev, button_Next;

    FIELDS(UIBase, unit_RoomList, ui_ScrollSnap, marksTemplate, go_Marks, button_Prev, button_Next)
    METHODS(OnPageSelect, OnClickPrev, OnClickNext)
};

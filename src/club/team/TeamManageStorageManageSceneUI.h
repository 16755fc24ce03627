#pragma once
#include "cardviews/lineup/inven/InvenLineupUI.h"
#include "runtime/object/Record.h"

class Button;
class Text;

// Farm and inventory side by side, and the coach who works with the farm.
class TeamManageStorageManageSceneUI : public UIBase {
public:
    // One of the two lists with its buttons.
    class Side : public Record {
    public:
        void Apply(RosterType list);
        void Refresh();

        Shared<InvenLineupUI::SetInfo> setInfo;

    private:
        void ShowButtons();
        void ShowSelection();

        Ref<InvenLineupUI> listUI;
        Ref<Button> button_Move, button_Extend;
        Ref<Text> text_Selected;

        FIELDS(Record, listUI, button_Move, button_Extend, text_Selected)
    };

    void Init() override;
    void Apply();     // with nothing selected or filtered
    void ClearSel();  // shown with the next change
    int selectedInvenCount() const { return int(inven.setInfo->selectedList.size()); }

    Action<RosterType> onClickExtend;
    Action<const InvenLineupUI::SetInfo&> onClickMoveInven, onClickMoveSecond;

protected:
    void OnFrame() override;

private:
    void Refresh();  // as he left it
    void SetStaff();
    void OnClickExtend(RosterType list);
    void OnClickMoveInven();
    void OnClickMoveSecond();

    Side second, inven;
    Ref<Text> text_Staff;
    Ref<SceneObject> go_StaffLight;
    int shownSecond = -1;  // of the coach's time

    FIELDS(UIBase, second, inven, text_Staff, go_StaffLight)
    METHODS(OnClickExtend, OnClickMoveInven, OnClickMoveSecond)
};

#pragma once
#include "ui/widgets/UnitTabUI.h"

// A row of tabs, of which one looks chosen.
class UnitTabListUI : public UIBase {
public:
    using UIBase::Init;
    void Init(int count, const std::vector<UnitTabUI::SetInfo>& setInfos);  // makes the tabs, once
    void SetData(const std::vector<UnitTabUI::SetInfo>& setInfos);          // tabs without a record are hidden
    virtual void Apply();                                                   // the first one looks chosen
    void Adjust(int index);                                                 // another one does
    void Select(int index);                                                 // as if touched
    void SelectByIndex(int index);                                          // the same, by the screen's own number
    void Reset();

    Ref<UnitTabUI> GetTab(int index) const {
        return size_t(index) < tabUIs.size() ? tabUIs[size_t(index)] : Ref<UnitTabUI>();
    }
    int selected() const { return selectedSlot; }  // the last one that Adjust chose

    Action<int> onSelect;  // another tab looks chosen

protected:
    void MakeTabs(int count);

    int displayCount = 5;
    std::vector<Ref<UnitTabUI>> tabUIs;

private:
    Ref<UnitTabUI> tabUITemplate;
    Ref<UnitTabUI> prevTabUI;  // the chosen one
    int selectedSlot = 0;

    FIELDS(UIBase, tabUITemplate, displayCount)
};

#pragma once
#include "ui/widgets/UnitTabUI.h"

// A row of tabs, of which one looks chosen.
class UnitTabListUI : public UIBase {
public:
    using UIBase::Init;
    void Init(int displayCount, const std::vector<UnitTabUI::SetInfo>& setInfos);  // makes the tabs, once
    void SetData(const std::vector<UnitTabUI::SetInfo>& setInfos);                 // tabs without a record are hidden
    void Apply();                                                                  // the first one looks chosen
    void Adjust(int index);                                                        // another one does
    void Select(int index);                                                        // as if touched
    void SelectByIndex(int index);  // the same, by the screen's own number
    void Reset();

    Action<int> onSelect;  // another tab looks chosen

private:
    Ref<UnitTabUI> tabUITemplate;
    std::vector<Ref<UnitTabUI>> tabUIs;
    Ref<UnitTabUI> prevTabUI;  // the chosen one

    FIELDS(UIBase, tabUITemplate)
};

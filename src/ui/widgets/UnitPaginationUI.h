#pragma once
#include "ui/UIBase.h"

class ColorSetter;
class Toggle;

// One mark of a row that tells which page is seen.
class UnitPaginationUI : public UIBase {
public:
    void SetSelect(bool value);
    void SetToggleSelect(bool);  // its colours follow its toggle, whatever is passed
    // In the colours of a club.
    void Apply(uint8_t teamGroupTID, int teamListTID);
    void Apply(int teamTID);

private:
    Ref<ColorSetter> colorSetter;
    Ref<Toggle> toggle;

    FIELDS(UIBase, colorSetter, toggle)
};

#include "ui/ToolTipUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(ToolTipUI)

void ToolTipUI::OnCreated() {
    if (awakeInit) Init();
}

void ToolTipUI::Init() {
    if (!rc) rc = UIBase::MakeUI<ToolTipRC>(&object(), UIResc(1040));
    Apply(stringTID, pivot);
}

void ToolTipUI::Apply(int tID, Pivot newPivot) {
    SetString(tID);
    SetPivot(newPivot);
}

void ToolTipUI::SetString(std::string_view text) {
    if (rc) rc->SetDesc(text);
}

void ToolTipUI::SetPivot(Pivot newPivot) {
    if (rc) rc->SetPivot(newPivot);
}

void ToolTipUI::OnPointerEnter(const Pointer&) {
    if (rc) rc->OnPressedToolTip();
}

void ToolTipUI::OnHidden() {
    if (rc) rc->OnReleaseToolTip();
}

#include "lobby/options/OptionPageUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(OptionItemUI)
COMPONENT(OptionPageUI)

void OptionPageUI::Apply() {
    for (auto& item : object().GetAllBelow<OptionItemUI>()) item->Apply();
    Refresh();
}

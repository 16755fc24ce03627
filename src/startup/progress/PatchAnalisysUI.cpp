#include "startup/progress/PatchAnalisysUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PatchAnalisysUI)

void PatchAnalisysUI::SetStateText(std::string_view text) { UIUtil::SetText(text_State, text); }

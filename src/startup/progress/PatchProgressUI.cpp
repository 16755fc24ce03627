#include "startup/progress/PatchProgressUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

RECORD(PatchProgressUI)

void PatchProgressUI::SetActive(bool value) { UIUtil::SetActive(root, value); }

void PatchProgressUI::Set(float value, std::string_view text) {
    UIUtil::SetSlider(slider, value);
    UIUtil::SetText(text_State, text);
}

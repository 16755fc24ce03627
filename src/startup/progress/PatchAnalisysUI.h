#pragma once
#include "startup/progress/PatchProgressUI.h"
#include "ui/UIBase.h"

// What the login is busy with, before and between the downloads.
class PatchAnalisysUI : public UIBase {
public:
    void SetStateText(std::string_view text);
    void SetActiveProgressBar(bool value) { progress_Top.SetActive(value); }

    PatchProgressUI progress_Top;

private:
    Ref<Text> text_State;

    FIELDS(UIBase, text_State, progress_Top)
};

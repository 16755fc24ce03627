#pragma once
#include "startup/progress/PatchProgressUI.h"
#include "ui/UIBase.h"

// How far a download is.
class PatchStateUI : public UIBase {
public:
    void SetDownLoadPhase(int stringID);
    void SetDownloadedBytes(std::string_view text);  // without a text the counter hides

    PatchProgressUI progress_Top;

private:
    Ref<Text> text_DownLoadPhase, text_DownloadedBytes;

    FIELDS(UIBase, text_DownLoadPhase, text_DownloadedBytes, progress_Top)
};

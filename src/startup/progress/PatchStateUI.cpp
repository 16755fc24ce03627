#include "startup/progress/PatchStateUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PatchStateUI)

void PatchStateUI::SetDownLoadPhase(int stringID) { UIUtil::SetText(text_DownLoadPhase, stringID); }

void PatchStateUI::SetDownloadedBytes(std::string_view text) {
    UIUtil::SetActive(text_DownloadedBytes, !text.empty());
    UIUtil::SetText(text_DownloadedBytes, text);
}

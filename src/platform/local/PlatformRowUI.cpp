#include "platform/local/PlatformRowUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PlatformRowUI)

void PlatformRowUI::Apply(const PlatformRow& row) {
    UIUtil::SetText(text_Title, row.title);
    UIUtil::SetText(text_Body, row.text);
    UIUtil::SetActive(go_Earned, row.isEarned);
    UIUtil::SetActive(go_Open, !row.isEarned);
}

#include "startup/login/LoginSceneDownloadPageUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(LoginSceneDownloadPageUI)

void LoginSceneDownloadPageUI::SetExitPatchBtn(bool value) {
    UIUtil::SetActive(txtTip, !value);
    UIUtil::SetActive(btnExitPatch, value);
}

#include "lobby/quickmenu/QuickMenuButtonUI.h"

#include "lobby/notification/GameNotiIconUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(QuickMenuButtonUI)

void QuickMenuButtonUI::Apply(const MainMenuQuickMenuUI::QuickButton& button) {
    object().name = NameOf(button.contentsType);
    UIUtil::SetImage(image_Icon, button.iconSprite);
    UIUtil::SetImage(image_Bg, button.iconBG);
    UIUtil::SetText(text_Name, button.nameTID);
    if (button_Area) button_Area->onClick = button.onClick;
    if (ui_Notification)
        for (auto type : button.notificationType) ui_Notification->AddType(type);
}

void QuickMenuButtonUI::PointerDown() {
    if (group_ScaleTarget) group_ScaleTarget->SetScale(Vec3(touchScaleRate));
}

void QuickMenuButtonUI::PointerUp() {
    if (group_ScaleTarget) group_ScaleTarget->SetScale(Vec3(1));
    AppSound::PlayUISound(UIEffectSound::Select);
}

#include "lobby/ranks/MainMenuModeBtnUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"
#include "ui/widgets/RollingScrollTrigger.h"

COMPONENT(MainMenuModeBtnUI)

void MainMenuModeBtnUI::Apply(int korNameID, int engNameID) {
    UIUtil::SetText(text_NameKOR, korNameID);
    UIUtil::SetText(text_NameENG, engNameID);
    if (rollingPageUI) rollingPageUI->Apply();
}

void MainMenuModeBtnUI::ApplySkinImage(const Shared<Sprite>& skin) {
    UIUtil::SetActive(image_SkinImage, bool(skin));
    UIUtil::SetImage(image_SkinImage, skin);
}

void MainMenuModeBtnUI::OnClickMenu() { onAction(rollingPageUI ? rollingPageUI->currIndex() : 0); }
void MainMenuModeBtnUI::OnOKSound() { AppSound::PlayUISound(UIEffectSound::Ok); }

void MainMenuModeBtnUI::EnableColor() {
    for (auto& part : childColorSetters) part->SetColor(ColorSetter::State::Press);
}

void MainMenuModeBtnUI::OnPointerUp() {
    CancelCall(&MainMenuModeBtnUI::EnableColor);
    for (auto& part : childColorSetters) part->SetColor(ColorSetter::State::Normal);
}

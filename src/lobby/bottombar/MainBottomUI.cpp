#include "lobby/bottombar/MainBottomUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMaster.h"

COMPONENT(MainBottomUI)

void MainBottomUI::Active(Action<> leftBtnAction, Action<> rightBtnAction) {
    if (!main) return;
    main->SetActive(true);
    main->LeftBtnAction = leftBtnAction;
    main->RightBtnAction = rightBtnAction;
}

void MainBottomUI::InActive() { UIUtil::SetActive(main, false); }
void MainBottomUI::SetLeftBtnText(std::string_view text) {
    if (main) UIUtil::SetButtonName(main->leftBtn, text);
}
void MainBottomUI::SetRightBtnText(std::string_view text) {
    if (main) UIUtil::SetButtonName(main->rightBtn, text);
}
void MainBottomUI::SetActiveLeftBtn(bool isActive) {
    if (main) UIUtil::SetActive(main->leftBtn, isActive);
}
void MainBottomUI::SetActiveRightBtn(bool isActive) {
    if (main) UIUtil::SetActive(main->rightBtn, isActive);
}

void MainBottomUI::OnLeftClick() {
    if (LeftBtnAction)
        LeftBtnAction();
    else
        AppMaster::OnBack();
}

void MainBottomUI::OnRightClick() {
    RightBtnAction();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

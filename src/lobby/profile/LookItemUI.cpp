#include "lobby/profile/LookItemUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(LookItemUI)

void LookItemUI::Apply(const Shared<Sprite>& icon, bool isOwned, bool isWorn, Action<> onClick) {
    UIUtil::SetImage(image, icon);
    UIUtil::SetActive(lockGroup, !isOwned);
    UIUtil::SetActive(equipGroup, isWorn);
    onClickItem = std::move(onClick);
}

void LookItemUI::ShowChosen(bool isChosen) { UIUtil::SetActive(chosenMark, isChosen); }

void LookItemUI::OnClick() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickItem();
}

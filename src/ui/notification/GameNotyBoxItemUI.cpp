#include "ui/notification/GameNotyBoxItemUI.h"

#include "runtime/object/Reflect.h"
#include "ui/style/UISprite.h"

COMPONENT(GameNotyBoxItemUI)

void GameNotyBoxItemUI::Apply(const Notification::Data& notification, int position) {
    GameNotiMessageItemUI::Apply(notification);
    if (img_bg) img_bg->SetColorOption(position % 2 ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
}

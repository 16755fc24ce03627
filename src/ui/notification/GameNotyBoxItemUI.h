#pragma once
#include "ui/notification/GameNotiMessageItemUI.h"

class UISprite;

// The same in a list whose every second row is darker.
class GameNotyBoxItemUI : public GameNotiMessageItemUI {
public:
    void Apply(const Notification::Data& notification, int position);  // the first is 1

private:
    Ref<UISprite> img_bg;

    FIELDS(GameNotiMessageItemUI, img_bg)
};

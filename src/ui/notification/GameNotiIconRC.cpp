#include "ui/notification/GameNotiIconRC.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(GameNotiIconRC)

void GameNotiIconRC::Apply(int count) {
    constexpr int most = 99;
    if (count > shownCount) object().Get<ClipAnimation>()->Play();
    shownCount = count;
    UIUtil::SetActive(image_Dot, count == 1);
    UIUtil::SetActive(image_Count, count > 1);
    if (count > 1) UIUtil::SetText(text_Count, count > most ? "{0}+" : "{0}", std::min(count, most));
}

#include "platform/local/PlatformToastUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(PlatformToastUI)

void PlatformToastUI::Show(const std::string& message, std::string_view iconName) {
    constexpr int depth = 1100;
    constexpr float seconds = 3.5f;
    if (shown) shown->Hide();
    shown = MakeUI<PlatformToastUI>(&MainUI::Layer(depth), UIResc("Platform", "ToastUI"));
    if (!shown) return;
    UIUtil::SetImage(shown->image_Icon, UIUtil::GetAtlas("Icons"), iconName);
    UIUtil::SetText(shown->text_Message, message);
    shown->CallLater(&PlatformToastUI::Hide, seconds);
}

#pragma once
#include "ui/UIBase.h"

class Image;
class Text;

// A line of the platform at the top of the screen. It is in nobody's way, and goes by itself.
class PlatformToastUI : public UIBase {
public:
    static void Show(const std::string& message, std::string_view iconName);  // in place of the one before

private:
    void Hide() { DestroyObject(&object()); }

    static inline Ref<PlatformToastUI> shown;
    Ref<Image> image_Icon;
    Ref<Text> text_Message;

    FIELDS(UIBase, image_Icon, text_Message)
};

#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
class RawImage;
class Text;
struct Sprite;

// What a popup's frame looks like: its head with title, sign, club mark and close button. PopupFrameUI makes it.
class PopupFrameRC : public UIBase {
public:
    void SetTitle(std::string_view title);
    void SetIcon(const Shared<Sprite>& icon);
    void SetCloseButton(bool value);

    Event<> onClickClose;

private:
    void OnClickClose();

    Ref<RawImage> rawImage_TeamLogo;
    Ref<Text> text_Title;
    Ref<SceneObject> go_CloseButton;
    Ref<Image> image_Icon;
    Ref<SceneObject> go_Dummy;

    FIELDS(UIBase, rawImage_TeamLogo, text_Title, go_CloseButton, image_Icon, go_Dummy)
    METHODS(OnClickClose)
};

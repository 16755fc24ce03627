#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
class RawImage;
class Text;
struct Sprite;
struct TeamListData;

// How a popup looks: its panel, and its head with a title, a sign, a club's mark and the close button.
class PopupFrameRC : public UIBase {
public:
    void SetTitle(std::string_view title);
    void SetIcon(const Shared<Sprite>& icon);
    void SetTeamLogo(const TeamListData* data);  // hidden when there is none, or no picture of it
    void SetCloseButton(bool value);

    Event<> onClickClose;

private:
    void OnClickClose();

    Ref<RawImage> rawImage_TeamLogo;
    Ref<Text> text_Title;
    Ref<SceneObject> go_CloseButton;
    Ref<Image> image_Icon;
    Ref<SceneObject> go_Dummy;  // in place of a missing sign

    FIELDS(UIBase, rawImage_TeamLogo, text_Title, go_CloseButton, image_Icon, go_Dummy)
    METHODS(OnClickClose)
};

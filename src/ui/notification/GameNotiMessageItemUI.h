#pragma once
#include "facts/notification/Notification.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
class Text;
struct CommonMessageData;

// One piece of news under its sign. A touch leads to where it happened.
class GameNotiMessageItemUI : public UIBase {
public:
    void Apply(const Notification::Data& notification);  // blank when there is nothing to say about it

    Action<> onAction;  // before the player is led there

private:
    void OnClickMove();

    Ref<Image> Image_Icon;
    Ref<Text> text_Title, text_Desc;
    Row<CommonMessageData> tblData;

    FIELDS(UIBase, Image_Icon, text_Title, text_Desc)
    METHODS(OnClickMove)
};

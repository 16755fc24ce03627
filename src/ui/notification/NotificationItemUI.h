#pragma once
#include "facts/notification/Notification.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Text;
class UIColorGroup;
class UnitStringUI;
struct CommonMessageData;

// One piece of news and the way to it.
class NotificationItemUI : public UIBase {
public:
    void Init() override;
    bool Apply(int index, const Notification::Data& gameNoti);  // false when there is nothing to say about it

    Action<> onAction;  // before the player is led there

private:
    void OnClickMove();
    void OnSoundOK();

    Ref<UnitStringUI> unit_Strings;
    Ref<Text> label_Title, label_Desc;
    Ref<UIColorGroup> cg_BGColor;
    Row<CommonMessageData> tblData;

    FIELDS(UIBase, unit_Strings, label_Title, label_Desc, cg_BGColor)
    METHODS(OnClickMove, OnSoundOK)
};

#pragma once
#include "lobby/notification/Notification.h"
#include "runtime/object/Event.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class QuickMenuButtonUI;
struct Sprite;

// The row of shortcuts below the lobby's panels. The template describes its buttons.
class MainMenuQuickMenuUI : public UIBase {
public:
    NESTED_ENUM(ContentsType, Pratice, Option, Friend, Alarm, Mission, Mail, Inventory, Exchange)

    class QuickButton : public Record {
    public:
        std::vector<Notification::Type> notificationType;  // what puts a dot on it
        ContentsType contentsType = ContentsType::Pratice;
        int nameTID = 0;
        Shared<Sprite> iconSprite, iconBG;
        Event<> onClick;

        FIELDS(Record, notificationType, contentsType, nameTID, iconSprite, iconBG, onClick)
    };

    void Init() override;
    void Refresh();

private:
    void OnClickOption();
    void OnClickAlarm();
    void OnClickDashBoard();

    std::vector<QuickButton> quickButtons;
    Ref<SceneObject> group_Buttons, quickMenuButtonUIPrefab;
    std::vector<Ref<QuickMenuButtonUI>> quickMenuButtonUIs;

    FIELDS(UIBase, quickButtons, group_Buttons, quickMenuButtonUIPrefab)
    METHODS(OnClickOption, OnClickAlarm, OnClickDashBoard)
};

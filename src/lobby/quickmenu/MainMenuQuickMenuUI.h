#pragma once
#include "facts/notification/Notification.h"
#include "runtime/object/Event.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class QuickMenuButtonUI;
class Text;
struct Sprite;

// The row of shortcuts below the lobby's panels. Its template describes the buttons.
class MainMenuQuickMenuUI : public UIBase {
public:
    NESTED_ENUM(ContentsType, Pratice, Option, Friend, Alarm, Mission, Mail, Inventory, Exchange)

    class QuickButton : public Record {
    public:
        std::vector<Notification::Type> notificationType;  // what its dot tells
        ContentsType contentsType = ContentsType::Pratice;
        int nameTID = 0;
        Shared<Sprite> iconSprite;
        Event<> onClick;

        FIELDS(Record, notificationType, contentsType, nameTID, iconSprite, onClick)
    };

    // The season ticket: how far it is, or where to get one.
    class VIPButtons : public Record {
    public:
        void Refresh();

    private:
        Ref<Button> button_Buy, button_View;
        Ref<Text> label_Progress;

        FIELDS(Record, button_Buy, button_View, label_Progress)
    };

    // Leads to the platform's board of events.
    class EventButton : public Record {
    public:
        void Init();
        void SetActive(bool isActive);

    private:
        static void OnClickEventBoard();

        Ref<SceneObject> obj_Root;
        Ref<Button> button_Event;

        FIELDS(Record, obj_Root, button_Event)
    };

    void Init() override;
    void Refresh();

private:
    void ShowButtons();
    void ShowVIP() { vipButtons.Refresh(); }
    void OnClickPratice();
    void OnClickOption();
    void OnClickFriend();
    void OnClickAlarm();
    void OnClickMission();
    void OnClickMail();
    void OnClickInventory();
    void OnClickExchange();
    void OnClickVIP();
    void OnClickDashBoard();

    std::vector<QuickButton> quickButtons;
    Ref<SceneObject> group_Buttons, quickMenuButtonUIPrefab;
    std::vector<Ref<QuickMenuButtonUI>> quickMenuButtonUIs;
    VIPButtons vipButtons;
    EventButton eventButton;

    FIELDS(UIBase, quickButtons, group_Buttons, quickMenuButtonUIPrefab, vipButtons, eventButton)
    METHODS(OnClickPratice, OnClickOption, OnClickFriend, OnClickAlarm, OnClickMission, OnClickMail, OnClickInventory,
            OnClickExchange, OnClickVIP, OnClickDashBoard)
};

#pragma once
#include "facts/notification/Notification.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class ContentsLockUI;
class GameNotiIconUI;
class Toggle;
struct Sprite;

// One tab of a row. Touched, it calls what its record says; the row then tells it to look chosen.
class UnitTabUI : public UIBase {
public:
    class SetInfo : public Record {
    public:
        int titleStringTID = 0;  // or, without one:
        std::string title;
        Shared<Sprite> icon;
        int index = 0;                              // the screen's own number for it
        int contentsID = 0;                         // what may still be locked
        std::vector<Notification::Type> notiTypes;  // the news behind it
        bool active = true;
        bool buttonEnabled = true;
        bool isSilent = false;  // the screen has a sound of its own for it
        // Whichever of them is there, in this order.
        Event<> onClickEvent;
        Action<> onClickAction;
        Action<int> onClickIndex;  // gets the index

        // Set by the row that shows it.
        int order = 0;
        bool isViewDivision = false;  // a line parts it from the next one
        Action<int> onSelect;         // before it is clicked; gets the order

        void Click() const;

        FIELDS(Record, titleStringTID, title, icon, index, contentsID, notiTypes, active, buttonEnabled, onClickEvent)
    };

    void Apply(const SetInfo& newInfo);
    void Adjust(bool select);  // only how it looks
    void Select();             // as if touched; nothing when it is chosen already
    void UnSelect() { isSelected = false; }
    void Reset();
    void SetActiveNotiForce(bool enable);  // from now on its badge no longer follows the news
    void OnPlaySideTapSound();
    void OnPlayBottomTapSound();
    int index() const { return hasInfo ? setInfo.index : -1; }

private:
    void ShowName(const SetInfo& info);
    void WatchNews();
    void OnChange(bool on);

    Ref<Toggle> button;
    Ref<SceneObject> image_Division;
    Ref<GameNotiIconUI> ui_Notification;
    Ref<ContentsLockUI> contentsLockUI;
    Event<> onTouched;  // by the player, and it wasn't chosen
    SetInfo setInfo;
    bool hasInfo = false, isSelected = false;

    FIELDS(UIBase, button, image_Division, ui_Notification, contentsLockUI, onTouched)
    METHODS(OnChange, OnPlaySideTapSound, OnPlayBottomTapSound)
};

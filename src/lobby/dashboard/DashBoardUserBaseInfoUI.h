#pragma once
#include "facts/lobby/DashBoardManager.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Slider;
class Text;
struct Sprite;

// The level of an account, and what it wears. Only the player himself sees for how long, and can change it.
class DashBoardUserBaseInfoUI : public UIBase {
public:
    class UserBaseUI : public Record {
    public:
        void Apply(int64_t accountExp) const;

    private:
        Ref<Text> label_Level, label_EXP;
        Ref<Slider> slider_EXP;

        FIELDS(Record, label_Level, label_EXP, slider_EXP)
    };
    // An emblem, or a lobby skin
    class EquipUI : public Record {
    public:
        void Apply(const Shared<Sprite>& icon, std::string_view name, bool isMy) const;
        template <class T>
        void ShowRemainTime(const T* equip) const;

    private:
        Ref<Image> sprite_Icon;
        Ref<Text> label_Name, label_RemainTime;
        Ref<Button> button_Change;

        FIELDS(Record, sprite_Icon, label_Name, label_RemainTime, button_Change)
    };

    void Apply(const DashBoardManager::Account& account, bool isMy);

protected:
    void OnHidden() override { CancelCall(&DashBoardUserBaseInfoUI::ShowRemainTimes); }

private:
    void ShowRemainTimes();

    UserBaseUI baseUI;
    EquipUI emblemUI, skinUI;

    FIELDS(UIBase, baseUI, emblemUI, skinUI)
};

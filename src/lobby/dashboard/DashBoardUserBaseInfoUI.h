#pragma once
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/controls/PageTrigger.h"

class Button;
class Image;
class Slider;
class Text;
struct Sprite;

// The level of an account, and what it wears. Only the player himself sees for how long, and can change it.
class DashBoardUserBaseInfoUI : public PageUnit {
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

    using PageUnit::Apply;
    void Apply() override;

protected:
    void OnShown() override { ShowRemainTimes(); }
    void OnHidden() override { CancelCall(&DashBoardUserBaseInfoUI::ShowRemainTimes); }

private:
    void ShowRemainTimes();

    UserBaseUI baseUI;
    EquipUI emblemUI, skinUI;

    FIELDS(PageUnit, baseUI, emblemUI, skinUI)
};

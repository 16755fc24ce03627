#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"
#include "ui/style/ColorUnit.h"

class Roster;
class Text;
class ToolTipUI;
class UIColorGroup;

// What a room demands of a roster, and whether one keeps it.
class ChampionshipMyClubLimitUI : public UIBase {
public:
    class LimitUI : public Record {
    public:
        void ShowLimit(Championship::Limit::Type type, int conditionTID) const;
        void ShowStanding(std::string_view text, ColorUnit::State colour) const;

        Ref<UIColorGroup> ui_ColorGroup;
        Ref<Text> label_Name, label_Desc;

        FIELDS(Record, ui_ColorGroup, label_Name, label_Desc)
    };

    void Apply(const Championship::Limit& limits, const Shared<Roster>& roster);
    void ApplyLimits(const Championship::Limit& limits);  // of a room, before there is a team

private:
    void ApplyToolTip(const Championship::Limit& limits);

    std::array<LimitUI, 3> ui_LimitUI;  // by Limit::Type
    Ref<ToolTipUI> ui_ToolTip;

    FIELDS(UIBase, ui_LimitUI, ui_ToolTip)
};
